import { ANALYTICS_SETTINGS } from '../settings.ts';
import type { AnalyticsEvent } from './events.ts';

declare global {
  /** The queue that the tag scripts read. It exists once they have been started. */
  var dataLayer: unknown[] | undefined;
  var gtag: ((...command: unknown[]) => void) | undefined;
}

const SITE_TAG_ELEMENT_ID = 'WEBAPP-SCRIPT-GTM';
const CLIENT_ID_TIMEOUT_MS = 2000;

function appendTagScript(address: string, id: string): HTMLScriptElement {
  const script = document.createElement('script');
  const url = new URL(address);
  url.searchParams.set('id', id);
  script.src = url.href;
  script.async = true;
  document.head.append(script);
  return script;
}

export const analyticsService = {
  /** Starts the tag scripts, once in a page. Without their settings there is no data layer, and every event is dropped. */
  init(): void {
    const { SITE_TAG_SCRIPT_URL, MEASUREMENT_ID, TAG_MANAGER_SCRIPT_URL, CONTAINER_ID } = ANALYTICS_SETTINGS;
    if (!SITE_TAG_SCRIPT_URL || !TAG_MANAGER_SCRIPT_URL || document.getElementById(SITE_TAG_ELEMENT_ID)) return;

    appendTagScript(SITE_TAG_SCRIPT_URL, MEASUREMENT_ID).id = SITE_TAG_ELEMENT_ID;
    globalThis.dataLayer ??= [];
    const { dataLayer } = globalThis;
    globalThis.gtag = function gtag() {
      // biome-ignore lint/complexity/noArguments: the site tag recognises a command by its being an `arguments` object, and ignores arrays.
      dataLayer.push(arguments);
    };
    globalThis.gtag('js', new Date());
    globalThis.gtag('config', MEASUREMENT_ID);

    dataLayer.push({ 'gtm.start': Date.now(), event: 'gtm.js' });
    appendTagScript(TAG_MANAGER_SCRIPT_URL, CONTAINER_ID);
  },

  /** The id by which analytics know this installation, or nothing when they do not answer in time. */
  fetchGoogleTagManagerClientId(): Promise<string | undefined> {
    const { gtag } = globalThis;
    if (!gtag) return Promise.resolve(undefined);
    return new Promise((resolve) => {
      setTimeout(() => resolve(undefined), CLIENT_ID_TIMEOUT_MS);
      gtag('get', ANALYTICS_SETTINGS.MEASUREMENT_ID, 'client_id', resolve);
    });
  },

  pushToDataLayer({ event, variables }: { event: AnalyticsEvent; variables?: object }): void {
    globalThis.dataLayer?.push({ event, ...variables });
  },
};
