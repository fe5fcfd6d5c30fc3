import { expect, test } from 'vitest';
import { Refusal } from '#standin/service/requests.ts';
import { startCalls } from './startCalls.ts';
import { stepsOn } from './steps.ts';

const { page, service, ann, account, userNumber } = await startCalls();

const { press, pressByKey, toast } = stepsOn(page);
const note = page.getByRole('textbox', { name: /notes/i });

test('what is noted during a call is there after it, and in the history once a second try has saved it', async () => {
  await ann.call(userNumber);
  await press('Answer');
  await press('More actions');
  await page.getByText('Notes & Tags').click();
  await press('Delivery');
  await press('Save');
  await toast('Call tags were saved successfully').waitFor();

  await press('More actions');
  await page.getByText('Notes & Tags').click();
  await page.getByRole('tab', { name: 'Notes' }).click();
  await note.fill('Call back on Monday');
  await ann.hangUp();

  await press('Call details');
  await page.getByRole('dialog').getByText('Draft').waitFor();
  expect(await note.inputValue()).toBe('Call back on Monday');
  expect(await page.getByRole('button', { name: 'Delivery', pressed: true }).count()).toBe(1);
  service.interruptions.failNext('POST /mobile/v2/save-call-note', new Refusal(500));
  await press('Save');
  await toast('Something went wrong while saving the call note.').waitFor();
  await pressByKey('Save');
  await toast('The call note saved successfully.').waitFor();
  await expect
    .poll(() => account.callLogs[0])
    .toMatchObject({
      callNote: 'Call back on Monday',
      callTagIds: ['tag-delivery'],
    });
});

test('after a bad call the user says what was wrong', async () => {
  account.pushes.add('CALL_QUALITY', {});
  await press('2 stars');
  await press('There was an echo');
  await press('Send');
  await toast('We got your feedback!').waitFor();
  expect(service.received).toContainEqual({
    name: 'POST /mobile/call-quality-survey/submit',
    body: expect.objectContaining({ rating: 2, reasons: ['echo'] }),
  });
  await page.getByRole('dialog').waitFor({ state: 'detached' });
});

test('while the microphone is refused nobody can be called; once it is allowed, a call goes out', async () => {
  const browser = await page.context().browser()?.newBrowserCDPSession();
  const { origin } = new URL(page.url());
  const setMicrophone = (setting: 'prompt' | 'denied' | 'granted') =>
    browser?.send('Browser.setPermission', { permission: { name: 'microphone' }, setting, origin });
  await setMicrophone('prompt');
  await page.getByRole('dialog', { name: 'Microphone access needed' }).waitFor();
  await setMicrophone('denied');
  await press('Grant access');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Make a call', disabled: true }).waitFor();

  await setMicrophone('granted');
  await press('Make a call');
  await page.locator('input[type=tel]:focus').waitFor();
  await page.keyboard.type('+33639980001');
  await page.keyboard.press('Enter');
  await ann.says('Called by');
  await page.getByRole('region', { name: 'Calls' }).and(page.locator(':focus')).waitFor();
  await ann.hangUp();
});
