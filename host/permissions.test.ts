import { app, type WebContents } from 'electron';
import { afterEach, expect, test } from 'vitest';
import { desk } from '#standin/desktop/desk.ts';
import { permissionHandlers } from '#standin/desktop/permissions.ts';
import { installPermissionHandlers } from './permissions.ts';
import { START_URL } from './settings.ts';

const { platform } = process;
afterEach(() => Object.defineProperty(process, 'platform', { value: platform }));

test.each([
  { system: 'linux', microphone: 'denied', isChecked: true, isGranted: true },
  { system: 'win32', microphone: 'granted', isChecked: true, isGranted: true },
  { system: 'win32', microphone: 'denied', isChecked: false, isGranted: false },
  { system: 'darwin', microphone: 'restricted', isChecked: false, isGranted: false },
  // The system asks the user, who agrees.
  { system: 'darwin', microphone: 'not-determined', isChecked: true, isGranted: true },
] as const)('on $system with the microphone $microphone, a request for audio is answered $isGranted', async (row) => {
  Object.defineProperty(process, 'platform', { value: row.system });
  desk.microphone = row.microphone;
  await app.whenReady();
  installPermissionHandlers();
  const { check, request } = permissionHandlers;
  const page = {} as WebContents;
  const ask = (mediaTypes: ('audio' | 'video')[]) =>
    new Promise((answer) =>
      request?.(page, 'media', answer, { isMainFrame: true, requestingUrl: START_URL, mediaTypes }),
    );

  expect(check?.(page, 'media', START_URL, { isMainFrame: true, mediaType: 'audio' })).toBe(row.isChecked);
  expect(await ask(['audio'])).toBe(row.isGranted);
  expect(await ask(['video'])).toBe(true);
  expect(check?.(page, 'notifications', START_URL, { isMainFrame: true })).toBe(true);
  expect(check?.(page, 'geolocation', START_URL, { isMainFrame: true })).toBe(false);
});

test.each(['https://bank.example/', 'zelvo://other/', 'https://app/', 'no address', ''])(
  'a frame at "%s" gets no permission',
  async (requestingUrl) => {
    desk.microphone = 'granted';
    await app.whenReady();
    installPermissionHandlers();
    const { check, request } = permissionHandlers;
    const page = {} as WebContents;
    const details = { isMainFrame: false, requestingUrl };

    for (const permission of ['media', 'clipboard-read'] as const) {
      expect(check?.(page, permission, requestingUrl, details)).toBe(false);
      expect(await new Promise((answer) => request?.(page, permission, answer, details))).toBe(false);
    }
  },
);
