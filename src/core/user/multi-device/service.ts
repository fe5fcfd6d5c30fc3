import { mobileApiClient } from '../../http/clients.ts';
import type { ListedDevice } from './types.ts';

export const multiDeviceService = {
  fetchDeviceList: () => mobileApiClient.get<{ devices?: ListedDevice[] }>('/devices/list'),
  logoutDevices: (body: { ids: string[] }) => mobileApiClient.post('/devices/logout', body),
};
