import { mobileApiClient } from '../../http/clients.ts';
import { readAnswer } from '../../http/readAnswer.ts';
import { asBoolean, asText, listOf, recordOf, required, withDefault } from '../../readers.ts';
import type { ListedDevice } from './types.ts';

const readDevice = recordOf<ListedDevice>({
  deviceId: required(asText),
  name: withDefault(asText, ''),
  os: withDefault(asText, ''),
  hardware: withDefault(asText, ''),
  timeZone: withDefault(asText, ''),
  loggedIn: withDefault(asBoolean, false),
});

const readDeviceList = recordOf<{ devices?: ListedDevice[] }>({ devices: listOf(readDevice) });

export const multiDeviceService = {
  fetchDeviceList: () => readAnswer(readDeviceList, mobileApiClient.get('/devices/list')),
  logoutDevices: (body: { ids: string[] }) => mobileApiClient.post('/devices/logout', body),
};
