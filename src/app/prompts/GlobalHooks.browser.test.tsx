import { afterEach, expect, test, vi } from 'vitest';
import { ApiClient } from '#core/http/ApiClient.ts';
import { selectMicrophonePermission } from '#core/interface/browser-permissions/selectors.ts';
import { setMicrophonePermission } from '#core/interface/browser-permissions/state.ts';
import { ModalProvider } from '#core/modals/ModalProvider.tsx';
import { ModalId } from '#core/modals/modalIds.ts';
import { closeAllModals, modalStackStore } from '#core/modals/modalStackStore.ts';
import { selectMfaUnusedRecoveryCodesCount } from '#core/session/selectors.ts';
import { setLoginStatus, setMfaUnusedRecoveryCodesCount } from '#core/session/state.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import type { RootState } from '#core/store/rootReducer.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { GlobalHooks } from './GlobalHooks.tsx';

afterEach(() => {
  closeAllModals();
  for (const modalId of Object.values(ModalId)) modalStackStore.unmountModal(modalId);
  vi.restoreAllMocks();
});

const Dialog = () => 'a dialog';
const program = (
  <ModalProvider
    modals={{ MICROPHONE_PERMISSION: Dialog, MFA_LAST_BACKUP_CODE_USED: Dialog, USER_ANNOUNCEMENTS: Dialog }}
  >
    <GlobalHooks />
  </ModalProvider>
);

const getOpenModals = () =>
  modalStackStore
    .getSnapshot()
    .modalStack.filter(({ state }) => state === 'open')
    .map(({ modalId }) => modalId);

test.each([
  {
    news: 'the program may not use the microphone yet',
    action: setLoginStatus(RequestStatus.SUCCEEDED),
    modalId: ModalId.MICROPHONE_PERMISSION,
    isPutAway: (state: RootState) => selectMicrophonePermission(state) === 'denied',
  },
  {
    news: 'the last backup code is used up',
    action: setMfaUnusedRecoveryCodesCount(0),
    modalId: ModalId.MFA_LAST_BACKUP_CODE_USED,
    isPutAway: (state: RootState) => selectMfaUnusedRecoveryCodesCount(state) === undefined,
  },
])('the user is told that $news, and can put it away for good', async ({ action, modalId, isPutAway }) => {
  const { store } = await renderApp(program);
  expect(getOpenModals()).toEqual([]);
  store.dispatch(action);
  await vi.waitFor(() => expect(getOpenModals()).toEqual([modalId]));

  await vi.waitFor(() => {
    modalStackStore.dismissTopModal();
    expect(getOpenModals()).toEqual([]);
  });
  expect(isPutAway(store.getState())).toBe(true);
});

test('a microphone that was allowed stays so when the choice of devices is put away', async () => {
  const { store } = await renderApp(program);
  store.dispatch(setLoginStatus(RequestStatus.SUCCEEDED));
  await vi.waitFor(() => expect(getOpenModals()).toEqual([ModalId.MICROPHONE_PERMISSION]));
  store.dispatch(setMicrophonePermission('granted'));
  await vi.waitFor(() => {
    modalStackStore.dismissTopModal();
    expect(getOpenModals()).toEqual([]);
  });
  expect(selectMicrophonePermission(store.getState())).toBe('granted');
});

test('what is new in the program is announced to who is signed in', async () => {
  for (const key of ['accessToken', 'authKey', 'userDeviceId']) localStorage.setItem(key, 'x');
  vi.spyOn(ApiClient.prototype, 'request').mockResolvedValue({ announcements: ['ANNOUNCEMENT_NOISE_CANCELLATION'] });
  await renderApp(program);
  await vi.waitFor(() => expect(getOpenModals()).toEqual([ModalId.USER_ANNOUNCEMENTS]));
});
