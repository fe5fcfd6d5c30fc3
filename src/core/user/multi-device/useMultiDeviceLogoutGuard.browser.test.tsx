import { beforeEach, expect, test, vi } from 'vitest';
import { renderApp } from '#testing/renderApp.tsx';
import { ModalProvider } from '../../modals/ModalProvider.tsx';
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
    .modalStack.filter(({ state }) => state !== 'closing')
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

test('when the dialog cannot be shown, the user goes on without it', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  signIn();
  const BrokenDialog = vi.fn(() => {
    throw new Error('The file of the dialog is missing');
  });
  await renderApp(
    <ModalProvider modals={{ MULTI_DEVICE_LOGOUT: BrokenDialog }}>
      <Guard />
    </ModalProvider>,
    { state: { multiDevice: { devices } } },
  );
  await vi.waitFor(() => expect(BrokenDialog).toHaveBeenCalled());
  await vi.waitFor(() => expect(modalStackStore.getSnapshot().modalStack).toEqual([]));
});

test('nobody is asked about devices before the sign-in', async () => {
  await renderApp(<Guard />, { state: { multiDevice: { devices } } });
  expect(getOpenModals()).toEqual([]);
});
