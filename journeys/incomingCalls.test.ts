/*
 * Lets test phones call the program's user and checks ringing, answering, refusing, holding and
 * the handling of the microphone from both ends of the line. The phones play tones, and the pitch
 * that the user hears tells which caller is connected. The tests share one program and one account
 * and run in order. The call with `ann` that begins in the test with two calls stays open through
 * the three tests after it, and the last of them ends it.
 */
import { BrowserWindow } from 'electron';
import { expect, test } from 'vitest';
import type { TestPhone } from '#standin/service/phone/openPhone.ts';
import { hearsSomeone } from './listenToProgram.ts';
import { startCalls } from './startCalls.ts';
import { stepsOn } from './steps.ts';

const { page, desk, account, userNumber, openPhoneOf, ann, ben, elodie, user } = await startCalls();

const calls = page.getByRole('region', { name: 'Calls' });
const { press, toast, skipTags } = stepsOn(page, calls);

/** The microphone of the test beeps twice a second, so that only a longer silence counts. */
const hearsNobody = (phone: TestPhone) =>
  phone.page.evaluate(async () => {
    // A frame with sound starts the count anew, and 1500 ms without sound span about three beeps.
    // A page without the element counts as sound. The loop has no limit of its own, so a phone
    // that keeps hearing the user ends in the test's timeout.
    for (let silentSince = Date.now(); Date.now() - silentSince < 1500; await new Promise(requestAnimationFrame)) {
      if (document.querySelector('[aria-label="Heard sound"]')?.textContent !== 'Silence') silentSince = Date.now();
    }
  });

test('a call that comes in while the window is hidden is answered from its notification', async () => {
  const [window] = BrowserWindow.getAllWindows();
  window?.hide();
  // The browser of the test keeps a hidden page focused.
  await page.evaluate(() => {
    // Stays in force for later tests too, such as the next one, which also expects a notification.
    document.hasFocus = () => false;
  });
  await elodie.call(userNumber);
  await expect.poll(() => desk.notifications).toHaveLength(1);
  const [notification] = desk.notifications;
  expect(notification?.options.title).toBe('Incoming call from Élodie Vauquelard');

  notification?.emit('click');
  // Read at once without polling, so the click has to show the window before `emit` returns.
  expect(window?.isVisible()).toBe(true);
  await press('Answer');
  await user.hears(elodie.tone);
  await elodie.hangUp();
  // Calls that were answered in the program end with this step; refused or given-up ones go
  // without it.
  await skipTags();
});

test('a caller who withholds the number rings as "Unknown number", and is answered', async () => {
  // The notification of the test before may still be in the list, and index 0 below has to be that
  // of this call.
  desk.notifications = [];
  await ben.page.getByLabel('Withhold my number').check();
  await ben.call(userNumber);
  await calls.getByText('Unknown number').waitFor();
  await page.locator('[aria-live=assertive]').getByText('Unknown number').waitFor();
  await expect.poll(() => desk.notifications[0]?.options.title).toBe('Incoming call from Unknown number');
  await press('Answer');
  await user.hears(ben.tone);
  await ben.hangUp();
  await skipTags();
});

test('a call can be refused, and its caller can give up', async () => {
  await ann.call(userNumber);
  await press('End call');
  await ann.says('Call ended: Busy');

  await ann.call(userNumber);
  await calls.getByRole('button', { name: 'Answer' }).waitFor();
  await ann.hangUp();
  await calls.getByRole('button', { name: 'Answer' }).waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Make a call', disabled: false }).waitFor();
});

test('who calls just after the user took a call on another device rings here at once', async () => {
  const device = await openPhoneOf(userNumber);
  await ann.call(userNumber);
  await device.answer();
  await ann.hears(device.tone);
  await device.hangUp();
  await device.page.close();

  await ben.call(userNumber);
  await press('End call');
  await ben.says('Call ended: Busy');
});

test.each(['mouse', 'keyboard'])('a call that rings over a dialog is announced, and answered by %s', async (means) => {
  await page.getByRole('button', { name: 'Make a call' }).click();
  await page.getByRole('dialog').waitFor();
  await elodie.call(userNumber);
  const answer = calls.getByRole('button', { name: 'Answer' });
  await answer.waitFor();
  const announcement = page.locator('[aria-live=assertive]').getByText('Élodie');
  // An open modal dialog can make the rest of the page inert, and screen readers skip what is
  // inert, so the announcement has to sit outside such a part.
  expect(await announcement.evaluate((element) => element.closest('[inert]') === null)).toBe(true);

  if (means === 'mouse') await answer.click();
  else {
    // Each poll presses Shift+Tab once more and so moves the focus back by one element. It passes
    // when the focus reaches the button, which a dialog that traps the focus would prevent.
    const tabBackToAnswer = async () => {
      await page.keyboard.press('Shift+Tab');
      return answer.evaluate((button) => button === document.activeElement);
    };
    await expect.poll(tabBackToAnswer).toBe(true);
    await page.keyboard.press('Enter');
  }
  await user.hears(elodie.tone);
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await elodie.hangUp();
  await skipTags();
});

test('a second call waits for its answer, and the user goes to and fro between the two', async () => {
  await ann.call(userNumber);
  await press('Answer');
  await user.hears(ann.tone);

  await elodie.call(userNumber);
  await press('Answer');
  await ann.says('Held by');
  await user.hears(elodie.tone);
  await hearsNobody(ann);
  await ben.call(userNumber);
  // With two calls at hand the third caller is told "Busy" without any step by the user.
  await ben.says('Call ended: Busy');

  await press('Resume call');
  await elodie.says('Held by');
  await hearsSomeone(ann);
  await elodie.hangUp();
  await skipTags();
});

test('the other party hears the user again when the microphone was refused for a moment', async () => {
  // The command belongs to the browser as a whole and takes a session with the browser rather than
  // the page; `origin` limits the change to the program.
  const browser = await page.context().browser()?.newBrowserCDPSession();
  const { origin } = new URL(page.url());
  const setMicrophone = (setting: 'denied' | 'granted') =>
    browser?.send('Browser.setPermission', { permission: { name: 'microphone' }, setting, origin });
  await setMicrophone('denied');
  await page.getByText('ensure that microphone permission is granted').waitFor();
  await hearsNobody(ann);
  await setMicrophone('granted');
  await hearsSomeone(ann);
});

test('a headset that is pulled out during a call leaves the user with the other microphone', async () => {
  await press('Audio');
  // Chosen first so that the microphone taken away below is the preferred one.
  await page.getByText('Fake Audio Input 2').click();
  await page.keyboard.press('Escape');
  // No device is really unplugged: the page gets a shortened list and the event that a browser
  // sends on such a change. The list has to be replaced before the event, since whoever hears the
  // event may ask for the devices at once.
  await page.evaluate(async () => {
    const devices = await navigator.mediaDevices.enumerateDevices();
    const remaining = devices.filter(({ label }) => label !== 'Fake Audio Input 2');
    navigator.mediaDevices.enumerateDevices = async () => remaining;
    navigator.mediaDevices.dispatchEvent(new Event('devicechange'));
  });
  await toast('Your preferred microphone was disconnected').waitFor();
  await hearsSomeone(ann);
});

test('in a call the user presses keys, turns the microphone off and on, and stops the recording', async () => {
  await press('Open dialpad');
  for (const key of ['4', '2']) await page.getByRole('dialog').getByRole('button', { name: key, exact: true }).click();
  await ann.page.getByLabel('Keys').filter({ hasText: '42' }).waitFor();
  await page.keyboard.press('Escape');

  await press('Turn off microphone');
  await hearsNobody(ann);
  await press('Turn on microphone');
  await hearsSomeone(ann);

  await press('Stop');
  await calls.getByText('Call recording is disabled for ongoing call').waitFor();
  await press('End call');
  await ann.says('Call ended');
  await expect.poll(() => account.callLogs[0]).toMatchObject({ status: 'ANSWER', callRecording: {} });
  await skipTags();
});
