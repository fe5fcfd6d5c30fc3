import { PageViewTracker } from '#components/error-page/PageViewTracker.tsx';
import { AnalyticsPage } from '#core/analytics/pageVariables.ts';
import { ErrorBoundary } from './ErrorBoundary.tsx';

const PAGE_VARIABLES = { envTemplate: AnalyticsPage.ERROR_SERVER };

/** Takes the place of the program when the user's data did not load. */
export function ServerErrorPage() {
  return (
    <>
      <PageViewTracker customVariables={PAGE_VARIABLES} />
      <ErrorBoundary />
    </>
  );
}
