import { ErrorBoundary as ReportingBoundary, type Scope } from '@sentry/react';
import type { ReactNode } from 'react';
import { ErrorBoundary } from './ErrorBoundary.tsx';

/** The user lost the page, so the report must not count the error as handled. */
const markAsUnhandled = (scope: Scope) =>
  scope.addEventProcessor((event) => {
    const mechanism = event.exception?.values?.[0]?.mechanism;
    if (mechanism) mechanism.handled = false;
    return event;
  });

export function RootErrorBoundary({ children }: { children: ReactNode }) {
  return (
    <ReportingBoundary fallback={<ErrorBoundary />} beforeCapture={markAsUnhandled}>
      {children}
    </ReportingBoundary>
  );
}
