import { Component, type ReactNode } from 'react';
import { handleApiError } from '../http/handleApiError.ts';

type Props = { onError: () => void; children: ReactNode };

/** Closes a dialog that fails to load or render, and tells the user. The page behind it and its calls go on. */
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
