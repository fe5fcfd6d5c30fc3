import { afterEach, expect, test } from 'vitest';
import { LOCAL_STORAGE_KEYS } from '#core/constants/storageKeys.ts';
import { mobileApiClient } from '#core/http/clients.ts';
import { setSessionLost } from '#core/http/lostSession.ts';
import { resetSession } from '#core/http/resetSession.ts';
import { isLoggedIn } from '#core/session/isLoggedIn.ts';
import { CallWebRTCStatus } from '#core/sip/types.ts';
import { callFromAnn } from '#testing/calls.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { useStorageEventsSync } from './useStorageEventsSync.ts';

afterEach(() => setSessionLost(false));

function Program() {
  useStorageEventsSync();
  return 'in a call';
}

const clearStorageElsewhere = (key: string | null) => {
  localStorage.clear();
  window.dispatchEvent(new StorageEvent('storage', { key }));
};

test.each([
  { end: 'a log-out', endSession: () => clearStorageElsewhere(LOCAL_STORAGE_KEYS.ACCESS_TOKEN) },
  { end: 'a reset', endSession: () => clearStorageElsewhere(null) },
  { end: 'an end of the session', endSession: resetSession },
])('a window follows the choices made in another one, but for $end during its call', async ({ endSession }) => {
  const call = callFromAnn('a', { statuses: { webRTC: CallWebRTCStatus.ACTIVE } });
  const { store, ...screen } = await renderApp(<Program />, { state: { sip: { dataCalls: [call] } } });
  const changeElsewhere = (key: string, newValue: string) => {
    localStorage.setItem(key, newValue);
    window.dispatchEvent(new StorageEvent('storage', { key, newValue }));
  };

  // A reload would end this test with the call.
  endSession();
  changeElsewhere(LOCAL_STORAGE_KEYS.SIP_CALLS_WEBRTC_HD_CODEC_ENABLED, 'true');
  expect(store.getState().sip.dataCallsCapabilities).toMatchObject({ isCallsWebRTCHdCodecEnabled: true });
  await expect.element(screen.getByText('in a call')).toBeVisible();

  // Until the call is over, the window stays as it is, but does nothing in the name of the next user.
  expect(isLoggedIn()).toBe(true);
  changeElsewhere(LOCAL_STORAGE_KEYS.ACCESS_TOKEN, 'of the next user');
  await expect(mobileApiClient.get('/devices/list')).rejects.toEqual({ code: 'unknown_error' });
});
