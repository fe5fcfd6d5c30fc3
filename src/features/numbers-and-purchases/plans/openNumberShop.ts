import { EXTERNAL_URLS } from '#core/settings.ts';

/** New numbers are sold on the service's web site, which opens outside the app. */
export function openNumberShop(): void {
  window.open(EXTERNAL_URLS.WEBSITE_DEZ, '_blank', 'noreferrer');
}
