import { COUNTRIES } from './demo/countries.ts';
import type { AnonymousRequests, Requests } from './requests.ts';

export const userRequests: Requests = {
  'GET /mobile/get-user': (_query, { account }) => account.user,
  'GET /mobile/v2/list-countries-for-numbers': () => ({ supported: COUNTRIES }),
  'GET /mobile/v2/list-countries-for-dialer': () => ({ supported: COUNTRIES }),
  'POST /mobile/user/preference/get': () => ({ iceMode: 'DEFAULT' }),

  'GET /mobile/devices/list': (_query, { account, service }) => ({
    devices: [...service.sessions.values()]
      .filter((session) => session.account === account)
      .map(({ device, userDeviceId }) => ({ ...device, deviceId: userDeviceId, loggedIn: true })),
  }),
};

export const geoIpRequests: AnonymousRequests = {
  'GET /json': () => ({
    ip: '192.0.2.1',
    country_code: 'FR',
    country_name: 'France',
    city: 'Paris',
    time_zone: 'Europe/Paris',
  }),
};
