import { type ComponentProps, lazy, Suspense } from 'react';
import { FormattedMessage } from 'react-intl';
import { LoadingSkeleton } from '../loading-skeleton/LoadingSkeleton.tsx';

const IntegrationCRM = lazy(async () => {
  try {
    return { default: (await import('./IntegrationCRM.tsx')).IntegrationCRM };
  } catch {
    // A script can be missing after an update, and the error page would end the call.
    return { default: () => <FormattedMessage id="Errors.oops" /> };
  }
});

/** Loads the cards when they are first shown. They bring the contact form along, which is too heavy for the call screen. */
export const LazyIntegrationCRM = (props: ComponentProps<typeof IntegrationCRM>) => (
  <Suspense fallback={<LoadingSkeleton />}>
    <IntegrationCRM {...props} />
  </Suspense>
);
