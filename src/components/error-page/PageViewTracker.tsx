import { useEffect } from 'react';
import { useLocation } from 'react-router';
import { AnalyticsEvent } from '#core/analytics/events.ts';
import { buildDataLayerVariables } from '#core/analytics/pageVariables.ts';
import { analyticsService } from '#core/analytics/service.ts';

type Props = { customEvent?: AnalyticsEvent; customVariables?: Record<string, unknown> };

/** Reports a page to the analytics once for each path at which it is shown. */
export function PageViewTracker({ customEvent = AnalyticsEvent.FUNNEL_ANALYTICS_PAGE_VIEW, customVariables }: Props) {
  const { pathname } = useLocation();
  // The variables are compared as JSON, since each render of the parent passes a new object.
  const variablesText = JSON.stringify(customVariables ?? {});

  useEffect(() => {
    const variables = buildDataLayerVariables({ pathname, customVariables: JSON.parse(variablesText) });
    analyticsService.pushToDataLayer({ event: customEvent, variables });
  }, [pathname, customEvent, variablesText]);

  return null;
}
