import { Component, type ReactNode } from 'react';
import { sentryService } from '#services/sentry/sentryService.ts';
import { ErrorBoundary } from './ErrorBoundary.tsx';

type Props = { children: ReactNode };

/** Shows an error page in place of an empty window after a render error. */
export class RootErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    // The user lost the page, so it does not count as handled.
    sentryService.captureException({ error, mechanism: { type: 'react', handled: false } });
  }

  override render() {
    return this.state.hasFailed ? <ErrorBoundary /> : this.props.children;
  }
}
