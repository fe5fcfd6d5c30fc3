/*
 * Tests the device list in a real browser, once as it stands in the settings and once inside the
 * dialog that precedes a login. Both tests start from the same devices in the store and replace
 * only the service method they need. The rows are read back as pairs of name and details, which
 * checks the order, the filtering and the fallback name together.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { ModalProvider } from '#core/modals/ModalProvider.tsx';
import { ModalId } from '#core/modals/modalIds.ts';
import { showModal } from '#core/modals/modalStackStore.ts';
import type { ConnectedDevice } from '#core/user/multi-device/types.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import ModalsMultiDeviceLogout from '../../ModalsMultiDeviceLogout.tsx';
import { MultiDeviceListCore } from './MultiDeviceListCore.tsx';

/**
 * The name defaults to the id, so a test can find a row by the id it passed.
 */
const device = (deviceId: string, fields: Partial<ConnectedDevice> = {}): ConnectedDevice => ({
  deviceId,
  name: deviceId,
  os: '',
  hardware: '',
  timeZone: '',
  loggedIn: true,
  deviceType: 'MOBILE',
  isOwnDevice: false,
  ...fields,
});

/**
 * Each entry stands for a case: full details, a signed-out device, the user's own device placed
 * third, a missing name, and a plain one.
 */
const devices = [
  device('Phone', { os: 'Android 15', timeZone: 'Europe/Paris' }),
  device('Old phone', { loggedIn: false }),
  device('This computer', { deviceType: 'DESKTOP', isOwnDevice: true }),
  device('4', { name: '' }),
  device('Tablet'),
];

/** The two lines of each device. */
const readRows = () =>
  page
    .getByRole('listitem')
    .elements()
    .map((row) => Array.from(row.querySelectorAll('div > div'), ({ textContent }) => textContent));

test('the settings list this device first, and keep what is known when the service does not answer', async () => {
  // Rejects, so the rows below can only come from the state given to renderApp.
  const fetchDeviceList = vi.fn(() => Promise.reject({ code: 'internal.error' }));
  await renderApp(<MultiDeviceListCore type="SETTINGS" />, {
    state: { multiDevice: { devices } },
    services: { multiDeviceService: { fetchDeviceList } },
  });
  // The own device moves from third to first place, 'Old phone' is left out because it is signed
  // out, and the device without a name gets the fallback text.
  expect(readRows()).toEqual([
    ['This computer', ''],
    ['Phone', 'Android 15 | Europe/Paris'],
    ['Unknown device', ''],
    ['Tablet', ''],
  ]);
  // Buttons follow the order of the rows: the first belongs to the own device, the second to
  // 'Phone'.
  await expect.element(page.getByRole('button').nth(0)).toBeDisabled();
  await expect.element(page.getByRole('button').nth(1)).toBeEnabled();
  expect(fetchDeviceList).toHaveBeenCalledOnce();
});

test('who is signed in on too many devices goes on once one of them is disconnected', async () => {
  // Fails just for the first call; the second answer is added later, after the failure has been
  // seen.
  const logoutDevices = vi
    .fn()
    .mockRejectedValueOnce({ status: 209, code: 'internal.error', description: 'Try later' });
  await renderApp(<ModalProvider modals={{ MULTI_DEVICE_LOGOUT: ModalsMultiDeviceLogout }}>the page</ModalProvider>, {
    state: { multiDevice: { devices } },
    services: { multiDeviceService: { logoutDevices } },
  });
  // The promise is kept and not awaited yet, because it settles only when the dialog is done.
  const answer = showModal(ModalId.MULTI_DEVICE_LOGOUT, {}, { dismissable: false });
  await expect.element(page.getByRole('dialog', { name: 'Before login...' })).toHaveFocus();
  // Leaves 'Phone', the device without a name and 'Tablet': the dialog omits the own device and
  // the signed-out one.
  expect(readRows()).toHaveLength(3);

  // A locator is looked up again at each use, so the same one serves for both clicks even if the
  // row was rendered anew.
  const disconnectTablet = page.getByRole('listitem').filter({ hasText: 'Tablet' }).getByRole('button');
  await disconnectTablet.click();
  await vi.waitFor(() => expect(toastNotifications.getState().toasts).toMatchObject([{ message: 'Try later' }]));
  logoutDevices.mockResolvedValueOnce({});
  await disconnectTablet.click();
  // Would never settle, and the test would time out, if the successful disconnection did not close
  // the dialog.
  await answer;
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  expect(logoutDevices).toHaveBeenLastCalledWith({ ids: ['Tablet'] });
});
