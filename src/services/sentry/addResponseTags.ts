import type { ErrorEvent } from '@sentry/react';

/** Puts on the report of a failed request what the service's own logs can be searched by. */
export function addResponseTags(event: ErrorEvent): ErrorEvent {
  const mechanism = event.exception?.values?.[0]?.mechanism?.type;
  const response = event.contexts?.response;
  if (!response || !mechanism?.startsWith('auto.http.client')) return event;

  const sequence = Object.entries(response.headers ?? {}).find(([name]) => name.toLowerCase() === 'zelvo-sequence');
  return {
    ...event,
    tags: {
      ...event.tags,
      responseStatus: response.status_code,
      ...(sequence && { sequenceNumber: sequence[1] }),
    },
  };
}
