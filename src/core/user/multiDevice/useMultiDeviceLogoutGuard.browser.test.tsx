import { beforeEach, expect, test, vi } from 'vitest';
import { renderApp } from '../../../app/renderApp.tsx';
import { ModalId } from '../../modals/modalIds.ts';
import { closeAllModals, modalStackStore, showModal } from '../../modals/modalStackStore.ts';
import { setDevices } from './state.ts';
import type { ConnectedDevice } from './types.ts';
import { useMultiDeviceLogoutGuard } from './useMultiDeviceLogoutGuard.ts';

function Guard() {
  useMultiDeviceLogoutGuard();
  return null;
}

const devices = ['a', 'b', 'c', 'd'].map(
  (deviceId): ConnectedDevice => ({
    deviceId,
    name: '',
    os: 'iOS',
    hardware: '',
    timeZone: '',
    loggedIn: true,
    deviceType: 'MOBILE',
    isOwnDevice: false,
  }),
);

const getOpenModals = () =>
  modalStackStore
    .getSnapshot()
    .modalStack.filter(({ state }) => state === 'open')
    .map(({ modalId, dismissable }) => ({ modalId, dismissable }));

const signIn = () => {
  for (const key of ['accessToken', 'authKey', 'userDeviceId']) localStorage.setItem(key, 'x');
};

beforeEach(() => {
  closeAllModals();
  for (const modalId of Object.values(ModalId)) modalStackStore.unmountModal(modalId);
});

test('a fourth signed-in device replaces the dial pad by a dialog that cannot be put off', async () => {
  signIn();
  void showModal(ModalId.DIALPAD, {});
  const { store } = await renderApp(<Guard />, { state: { multiDevice: { devices: devices.slice(0, 3) } } });
  expect(getOpenModals()).toMatchObject([{ modalId: ModalId.DIALPAD }]);

  store.dispatch(setDevices(devices));

  await vi.waitFor(() =>
    expect(getOpenModals()).toEqual([{ modalId: ModalId.MULTI_DEVICE_LOGOUT, dismissable: false }]),
  );
});

test('nobody is asked about devices before the sign-in', async () => {
  await renderApp(<Guard />, { state: { multiDevice: { devices } } });
  expect(getOpenModals()).toEqual([]);
});
