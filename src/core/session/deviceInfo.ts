/*
 * Builds the device record that goes along with a login, taking language and location from the
 * store and the rest from the user agent and the stored device id.
 */
import { getMobileToken } from '../ids.ts';
import { parseUserAgent } from '../interface/browser.ts';
import type { RootState } from '../store/rootReducer.ts';
import { selectUserLanguage } from '../user/selectors.ts';
import { selectUserGeoInfo } from '../user/user-geo-info/selectors.ts';
import type { LoginDeviceInfo } from './types.ts';

/** Describes this device and its location for the account's list of devices. */
export function createLoginDeviceInfo(state: RootState, timeZoneWhenUnknown = 'Europe/Paris'): LoginDeviceInfo {
  const { countryCode, timeZone } = selectUserGeoInfo(state);
  const { device, os, browser } = parseUserAgent();
  // An empty time zone also takes the fallback. Without vendor and model, an os `A` and a browser
  // `B` give the name `A - B`.
  return {
    mobileToken: getMobileToken(),
    locale: selectUserLanguage(state),
    simCountryIsoCodes: [countryCode],
    timeZone: timeZone || timeZoneWhenUnknown,
    name: `${device.vendor ?? os.name ?? ''} - ${device.model ?? browser.name ?? ''}`,
    os: `${os.name ?? ''}/${os.version ?? ''}`,
    hardware: `${browser.name ?? ''}/${browser.version ?? ''}`,
  };
}
