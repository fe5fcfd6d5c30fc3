import { app, type WebContents } from 'electron';
import { afterEach, expect, test } from 'vitest';
import { desk } from '#standin/desktop/desk.ts';
import { permissionHandlers } from '#standin/desktop/permissions.ts';
import { installPermissionHandlers } from './permissions.ts';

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
    new Promise((answer) => request?.(page, 'media', answer, { isMainFrame: true, requestingUrl: '', mediaTypes }));

  expect(check?.(page, 'media', '', { isMainFrame: true, mediaType: 'audio' })).toBe(row.isChecked);
  expect(await ask(['audio'])).toBe(row.isGranted);
  expect(await ask(['video'])).toBe(true);
  expect(check?.(page, 'notifications', '', { isMainFrame: true })).toBe(true);
  expect(check?.(page, 'geolocation', '', { isMainFrame: true })).toBe(false);
});
