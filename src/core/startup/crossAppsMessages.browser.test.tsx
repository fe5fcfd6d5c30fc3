/*
 * Follows call requests in a browser page, from a desktop link or a window message to the
 * callback. A fake bridge captures the link listener, so that a test opens a link by calling it.
 * The sending and the receiving hook sit in separate components, which lets links arrive before
 * anything listens.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { DesktopBridge } from '#host/bridge.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { useCrossAppsMessages } from './crossAppsMessages.ts';
import type { CallRequest } from './parseDeepLink.ts';
import { useDesktopDeepLinks } from './useDesktopDeepLinks.ts';

/**
 * One function for all renders: the hook subscribes anew whenever its callback changes.
 */
const onRequest = vi.fn<(request: CallRequest) => void>();
let openLink: (link: string) => void = () => {};

beforeEach(() => {
  onRequest.mockClear();
  const bridge: Partial<DesktopBridge> = {
    setLanguage: () => {},
    onDeepLink(listener) {
      openLink = listener;
      return () => {};
    },
  };
  globalThis.desktopBridge = bridge as DesktopBridge;
});
afterEach(() => {
  globalThis.desktopBridge = undefined;
});

function Program() {
  useDesktopDeepLinks();
  return null;
}

function Phone() {
  useCrossAppsMessages(onRequest);
  return null;
}

test('the newest phone link waits until the program can call', async () => {
  await renderApp(<Program />);
  openLink('tel:0611');
  // Nothing listens yet, so this request overwrites the first in the single waiting slot.
  openLink('tel:+33612345678;phone-context=x');

  await renderApp(<Phone />);
  // A posted message is delivered in a later task, hence the wait.
  await vi.waitFor(() => expect(onRequest).toHaveBeenCalledOnce());
  expect(onRequest).toHaveBeenCalledWith({ phoneNumber: '+33612345678', action: 'call' });

  openLink('zelvo://open?dial=0622');
  await vi.waitFor(() => expect(onRequest).toHaveBeenLastCalledWith({ phoneNumber: '0622', action: 'dial' }));
});

test.each([
  { fault: 'comes from another page', data: { payload: { phoneNumber: '0611' } }, origin: 'https://elsewhere.example' },
  { fault: 'has no text as its number', data: { payload: { phoneNumber: 611 } }, origin: location.origin },
  { fault: 'is about something else', data: { type: 'resize' }, origin: location.origin },
])('a message that $fault asks for no call', async ({ data, origin }) => {
  await renderApp(<Phone />);
  // Spread last, so that 'resize' replaces the type, while the other two cases keep the right type
  // and are turned down for their origin or number.
  const message = { type: 'CROSS_APPS_MESSAGE_CE_WEB_APP', ...data };
  window.dispatchEvent(new MessageEvent('message', { origin, data: message }));
  expect(onRequest).not.toHaveBeenCalled();
});
