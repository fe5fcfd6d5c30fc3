import { expect, test } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import { loadDevices, signOutDevice } from './operations.ts';
import {
  selectDevices,
  selectHasTooManyLoggedInDevices,
  selectMultiDeviceStatuses,
  selectOtherLoggedInDevices,
  selectOwnDevice,
} from './selectors.ts';
import type { ListedDevice } from './types.ts';

const device = (deviceId: string, os: string): ListedDevice => ({
  deviceId,
  os,
  name: '',
  hardware: '',
  timeZone: 'Europe/Paris',
  loggedIn: true,
});

const createStoreWith = (devices: ListedDevice[] | undefined) =>
  createTestStore({
    services: {
      multiDeviceService: { fetchDeviceList: async () => ({ devices }), logoutDevices: () => Promise.resolve({}) },
    },
  });

test('devices are told apart by kind, and this one is found among them', async () => {
  localStorage.setItem('userDeviceId', 'mac');
  const nameless = { ...device('', 'Windows 11'), deviceId: undefined as unknown as string };
  const store = createStoreWith([device('mac', 'MacOS 15'), device('phone', 'Android 15'), nameless]);

  await store.dispatch(loadDevices());

  expect(selectDevices(store.getState()).map(({ deviceId, deviceType }) => [deviceId, deviceType])).toEqual([
    ['mac', 'DESKTOP'],
    ['phone', 'MOBILE'],
  ]);
  expect(selectOwnDevice(store.getState())?.deviceId).toBe('mac');
  expect(selectOtherLoggedInDevices(store.getState()).map(({ deviceId }) => deviceId)).toEqual(['phone']);
});

test('a fourth signed-in device is one too many, until one signs out', async () => {
  const store = createStoreWith(['a', 'b', 'c', 'd'].map((id) => device(id, 'iOS')));
  await store.dispatch(loadDevices());
  expect(selectHasTooManyLoggedInDevices(store.getState())).toBe(true);
  expect(selectOtherLoggedInDevices(store.getState())).toHaveLength(4);

  await store.dispatch(signOutDevice('b'));

  expect(selectHasTooManyLoggedInDevices(store.getState())).toBe(false);
  expect(selectDevices(store.getState())).toHaveLength(4);
});

test('a device that was signed out is off the list, and no failure is told, when only the answer is lost', async () => {
  const phone = device('phone', 'Android 15');
  const multiDeviceService = {
    fetchDeviceList: async () => ({ devices: [phone] }),
    async logoutDevices() {
      phone.loggedIn = false;
      throw { code: 'unknown_error' };
    },
  };
  const { dispatch, getState } = createTestStore({ services: { multiDeviceService } });
  await dispatch(loadDevices());
  await dispatch(signOutDevice('phone'));
  expect(selectOtherLoggedInDevices(getState())).toEqual([]);
});

test('an answer without devices is a failure', async () => {
  const store = createStoreWith(undefined);
  await expect(store.dispatch(loadDevices())).rejects.toThrow('missing property');
  expect(selectMultiDeviceStatuses(store.getState()).fetchDeviceList).toBe('FAILED');
});
