/*
 * Lists an account's devices and logs them out. Devices come from two sources: open sessions of
 * the service, and the account's `otherDevices`, which have no session here. Logging out removes a
 * session, so it leaves the list, while another device stays in it with `loggedIn` false.
 */
import type { ListedDevice } from '#core/user/multi-device/types.ts';
import type { Requests } from './requests.ts';

export const deviceRequests: Requests = {
  'GET /mobile/devices/list': (_query, { account, service }) => {
    const sessions = [...service.sessions.values()].filter((session) => session.account === account);
    const devices = sessions.map(({ device: { name = '', os = '', hardware = '', timeZone = '' }, userDeviceId }) => {
      return { deviceId: userDeviceId, name, os, hardware, timeZone, loggedIn: true };
    });
    return { devices: [...devices, ...account.otherDevices] satisfies ListedDevice[] };
  },

  'POST /mobile/devices/logout': ({ ids }: { ids: string[] }, { account, service }) => {
    account.otherDevices = account.otherDevices.map((device) =>
      ids.includes(device.deviceId) ? { ...device, loggedIn: false } : device,
    );
    // Deleting the current entry of a Map during its loop is well defined, so no copy is needed.
    for (const [token, session] of service.sessions) {
      if (session.account !== account || !ids.includes(session.userDeviceId)) continue;
      account.pushes.add('FORCE_LOG_OUT', {}, session.userDeviceId);
      service.sessions.delete(token);
    }
  },
};
