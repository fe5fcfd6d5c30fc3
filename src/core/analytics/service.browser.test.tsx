import { expect, test, vi } from 'vitest';
import { ANALYTICS_SETTINGS } from '../settings.ts';
import { AnalyticsEvent } from './events.ts';
import { analyticsService } from './service.ts';

const tagScripts = () =>
  [...document.querySelectorAll<HTMLScriptElement>('script[src^="http://127.0.0.1:9/"]')].map(({ src }) => src);

test('events reach the tag manager from its start on, and nothing waits for its scripts', async () => {
  analyticsService.init();
  analyticsService.pushToDataLayer({ event: AnalyticsEvent.SURVEY_DISPLAY });
  expect(tagScripts()).toEqual([]);
  expect(globalThis.dataLayer).toBeUndefined();
  expect(await analyticsService.fetchGoogleTagManagerClientId()).toBeUndefined();

  Object.assign(ANALYTICS_SETTINGS, {
    SITE_TAG_SCRIPT_URL: 'http://127.0.0.1:9/tag',
    MEASUREMENT_ID: 'M-1',
    TAG_MANAGER_SCRIPT_URL: 'http://127.0.0.1:9/manager?v=2',
    CONTAINER_ID: 'C-1',
  });
  analyticsService.init();
  analyticsService.init();
  analyticsService.pushToDataLayer({
    event: AnalyticsEvent.ADD_CREDIT_CARD_SUCCESS,
    variables: { payment_method: 'GOOGLE' },
  });
  expect(tagScripts()).toEqual(['http://127.0.0.1:9/tag?id=M-1', 'http://127.0.0.1:9/manager?v=2&id=C-1']);
  const entries = globalThis.dataLayer ?? [];
  expect([...(entries[1] as ArrayLike<unknown> & Iterable<unknown>)]).toEqual(['config', 'M-1']);
  expect(entries.slice(2)).toEqual([
    { 'gtm.start': expect.any(Number), event: 'gtm.js' },
    { event: 'add_cc_success', payment_method: 'GOOGLE' },
  ]);

  vi.useFakeTimers();
  const clientId = analyticsService.fetchGoogleTagManagerClientId();
  vi.advanceTimersByTime(2000);
  expect(await clientId).toBeUndefined();
  vi.useRealTimers();
});
