import { useLocation } from 'react-router';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  addCallNotification,
  addMessageNotification,
  addVoicemailNotification,
} from '#core/interface/notifications-browser/operations.ts';
import { selectBrowserNotificationItems } from '#core/interface/notifications-browser/selectors.ts';
import type { DesktopBridge, NotificationKind } from '#host/bridge.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { useDesktopNotifications } from './useDesktopNotifications.ts';

const ALL = {
  webNotificationsForCallsEnabled: true,
  webNotificationsForMessagesEnabled: true,
  webNotificationsForVoicemailsEnabled: true,
};
const sourcePhoneNumber = '33612345678';
const showNotification = vi.fn();
let pressNotification: (click: { kind: NotificationKind }) => void;

beforeEach(() => {
  vi.spyOn(document, 'hasFocus').mockReturnValue(false);
  vi.spyOn(Notification, 'requestPermission').mockResolvedValue('granted');
  const bridge: Partial<DesktopBridge> = {
    setLanguage: () => {},
    showNotification,
    onNotificationClick(listener) {
      pressNotification = listener;
      return () => {};
    },
  };
  globalThis.desktopBridge = bridge as DesktopBridge;
});
afterEach(() => {
  globalThis.desktopBridge = undefined;
  vi.restoreAllMocks();
  showNotification.mockClear();
});

function Program() {
  useDesktopNotifications();
  return `at ${useLocation().pathname}`;
}

async function openProgram({ preferences = ALL, isActiveTab = true } = {}) {
  const data = { ...createTestStore().getState().user.data, preferences };
  const state = { user: { data }, browserTabs: { isActiveTab } };
  const { store, ...screen } = await renderApp(<Program />, { state });
  await vi.waitFor(() => expect(store.getState().notificationsBrowser.permission).toBe('granted'));
  const queueAll = async () => {
    store.dispatch(addCallNotification({ sourcePhoneNumber }));
    store.dispatch(addMessageNotification({ sourcePhoneNumber, body: 'See you at {ten}' }));
    store.dispatch(addVoicemailNotification({ sourcePhoneNumber }));
    await vi.waitFor(() => expect(selectBrowserNotificationItems(store.getState())).toEqual([]));
  };
  return { screen, queueAll };
}

test('calls, messages and voicemails show on the desktop in their order, and a press leads to them', async () => {
  const { screen, queueAll } = await openProgram();
  await queueAll();
  expect(showNotification.mock.calls).toEqual([
    [{ kind: 'call', title: 'Incoming call from +33 6 12 34 56 78', body: expect.stringContaining('to answer it') }],
    [{ kind: 'message', title: 'New message from +33 6 12 34 56 78', body: 'See you at {ten}' }],
    [{ kind: 'voicemail', title: 'New voicemail from +33 6 12 34 56 78', body: expect.stringContaining('to listen') }],
  ]);

  pressNotification({ kind: 'voicemail' });
  await expect.element(screen.getByText('at /voicemails')).toBeVisible();
});

test('kinds that the user has switched off stay silent', async () => {
  const { queueAll } = await openProgram({ preferences: { ...ALL, webNotificationsForVoicemailsEnabled: false } });
  await queueAll();
  expect(showNotification.mock.calls.map(([{ kind }]) => kind)).toEqual(['call', 'message']);
});

test.each([
  { reason: 'the user looks at the window', hasFocus: true, isActiveTab: true },
  { reason: 'another window sees to it', hasFocus: false, isActiveTab: false },
])('nothing shows while $reason', async ({ hasFocus, isActiveTab }) => {
  vi.mocked(document.hasFocus).mockReturnValue(hasFocus);
  const { queueAll } = await openProgram({ isActiveTab });
  await queueAll();
  expect(showNotification).not.toHaveBeenCalled();
});
