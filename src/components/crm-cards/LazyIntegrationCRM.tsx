import { type ComponentProps, lazy, Suspense } from 'react';
import { LoadingSkeleton } from '../loading-skeleton/LoadingSkeleton.tsx';

const IntegrationCRM = lazy(() =>
  import('./IntegrationCRM.tsx').then(({ IntegrationCRM }) => ({ default: IntegrationCRM })),
);

/** Loads the cards when they are first shown. They bring the contact form along, which is too heavy for the call screen. */
export const LazyIntegrationCRM = (props: ComponentProps<typeof IntegrationCRM>) => (
  <Suspense fallback={<LoadingSkeleton />}>
    <IntegrationCRM {...props} />
  </Suspense>
);
