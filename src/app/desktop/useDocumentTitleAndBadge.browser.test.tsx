import { Link } from 'react-router';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { addUnseenCall, setAllCallLogsAsSeen } from '#core/calls/state.ts';
import { setCallWebRtcStatus } from '#core/sip/callRecords.ts';
import { CallWebRTCStatus } from '#core/sip/types.ts';
import type { DesktopBridge } from '#host/bridge.ts';
import { callFromAnn } from '#testing/calls.ts';
import { ownNumber, threadWithAnn } from '#testing/conversations.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { useDocumentTitleAndBadge } from './useDocumentTitleAndBadge.ts';

const bridge = { setLanguage: vi.fn(), setBadgeCount: vi.fn() };
const icon = document.createElement('link');

beforeEach(() => {
  globalThis.desktopBridge = bridge as Partial<DesktopBridge> as DesktopBridge;
  Object.assign(icon, { rel: 'icon', href: '/favicons/business.ico' });
  document.head.prepend(icon);
});
afterEach(() => {
  globalThis.desktopBridge = undefined;
  icon.remove();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

function Program() {
  useDocumentTitleAndBadge();
  return <Link to="/tasks">Tasks</Link>;
}

test('the title and the badge count what is new, and the title names the page', async () => {
  const { store, ...screen } = await renderApp(<Program />, {
    path: '/calls',
    state: {
      categories: { data: { [ownNumber.id]: ownNumber } },
      threads: { data: [threadWithAnn({ unreadMessages: 1 })] },
    },
  });
  store.dispatch(addUnseenCall());
  store.dispatch(addUnseenCall());
  await vi.waitFor(() => expect(document.title).toBe('(3) Zelvo Zivoduzu - Call Logs'));
  expect(bridge.setBadgeCount).toHaveBeenLastCalledWith(3);

  await screen.getByRole('link', { name: 'Tasks' }).click();
  store.dispatch(setAllCallLogsAsSeen());
  await vi.waitFor(() => expect(document.title).toBe('(1) Zelvo Zivoduzu'));
  expect(bridge.setBadgeCount).toHaveBeenLastCalledWith(1);
});

test('a ringing call blinks in title and icon, once a second, until the user looks or somebody answers', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  const hasFocus = vi.spyOn(document, 'hasFocus').mockReturnValue(false);
  const call = callFromAnn('a', { statuses: { webRTC: CallWebRTCStatus.RINGING_180 } });
  const { store } = await renderApp(<Program />, {
    path: '/calls',
    language: 'FR',
    state: { sip: { dataCalls: [call] } },
  });
  const look = () => [document.title, new URL(icon.href).pathname];
  const calm = ["Zelvo Zivoduzu - Journal d'appel", '/favicons/business.ico'];
  const alarm = ['APPEL ENTRANT', '/favicons/call.ico'];

  expect(look()).toEqual(calm);
  vi.advanceTimersByTime(1000);
  expect(look()).toEqual(alarm);
  vi.advanceTimersByTime(1000);
  expect(look()).toEqual(calm);
  vi.advanceTimersByTime(1000);

  hasFocus.mockReturnValue(true);
  window.dispatchEvent(new Event('focus'));
  await vi.waitFor(() => expect(look()).toEqual(calm));
  vi.advanceTimersByTime(1000);
  expect(look()).toEqual(calm);

  hasFocus.mockReturnValue(false);
  window.dispatchEvent(new Event('blur'));
  await vi.waitFor(() => expect(vi.getTimerCount()).toBe(1));
  store.dispatch(setCallWebRtcStatus({ propCallIdWebRTC: 'a', propCallStatusWebRTC: CallWebRTCStatus.ACTIVE }));
  await vi.waitFor(() => expect(vi.getTimerCount()).toBe(0));
});
