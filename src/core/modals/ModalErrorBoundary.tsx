import { Component, type ReactNode } from 'react';
import { handleApiError } from '../http/handleApiError.ts';

type Props = { onError: () => void; children: ReactNode };

/** A dialog that cannot be loaded or drawn closes, with a word to the user; the page behind it, and its calls, go on. */
export class ModalErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    handleApiError({ error, reportToSentry: true });
    this.props.onError();
  }

  override render() {
    return !this.state.hasFailed && this.props.children;
  }
}
