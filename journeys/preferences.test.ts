import { expect, test } from 'vitest';
import { Menu } from '#standin/desktop/Menu.ts';
import { Refusal } from '#standin/service/requests.ts';
import { expectAccessible } from './expectAccessible.ts';
import { signInAs } from './signInAs.ts';
import { startCalls } from './startCalls.ts';
import { requestsTo, stepsOn } from './steps.ts';

const program = await startCalls();
const { page, load, service, desk, account, userNumber, ann, user } = program;

const getSwitch = (name: string | RegExp) => page.getByRole('switch', { name });
const flip = (name: string | RegExp) => page.getByRole('switch', { name, disabled: false }).press('Space');
const expectOn = (name: string | RegExp, isOn: boolean) => expect.poll(() => getSwitch(name).isChecked()).toBe(isOn);
const { press, skipTags } = stepsOn(page);
const { lastSent } = requestsTo(service);

type Seen = { played: string[]; microphones: string[]; policies: unknown[]; worklets: string[] };
const readSeen = () => page.evaluate(() => (globalThis as unknown as { seen: Seen }).seen);

/** Notes what the calls ask of the browser. */
const watchCalls = () =>
  page.evaluate(() => {
    const seen: Seen = { played: [], microphones: [], policies: [], worklets: [] };
    Object.assign(globalThis, { seen });
    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = function () {
      seen.played.push(this.src);
      return play.call(this);
    };
    const { addTrack } = RTCPeerConnection.prototype;
    RTCPeerConnection.prototype.addTrack = function (track, ...streams) {
      seen.microphones.push(track.label);
      seen.policies.push(this.getConfiguration().iceTransportPolicy);
      return addTrack.call(this, track, ...streams);
    };
    globalThis.AudioWorkletNode = class extends AudioWorkletNode {
      constructor(context: BaseAudioContext, name: string, options?: AudioWorkletNodeOptions) {
        super(context, name, options);
        seen.worklets.push(name);
      }
    };
  });

async function endCall() {
  await ann.hangUp();
  await skipTags();
}

test('a call makes no sound while the ringtone is off, and opens the chosen microphone', async () => {
  await page.getByRole('button', { name: account.user.firstName }).first().click();
  await page.getByRole('menu').getByText('Preferences').click();
  await watchCalls();
  await flip('Disable incoming call ringtone');
  await page.getByRole('button', { name: /^Microphone/ }).click();
  await page.getByRole('option', { name: 'Fake Audio Input 2' }).click();

  await ann.call(userNumber);
  await press('Answer');
  await user.hears(ann.tone);
  const { played, microphones } = await readSeen();
  expect([played.filter((source) => source.includes('ringtone')), microphones]).toEqual([[], ['Fake Audio Input 2']]);
  await endCall();

  await flip('Disable incoming call ringtone');
  await ann.call(userNumber);
  await expect.poll(async () => (await readSeen()).played.join()).toContain('ringtone');
  await ann.hangUp();
});

test('the two kinds of noise reduction exclude each other, and the advanced one runs in the next call', async () => {
  const [advanced, legacy] = ['Enable advanced noise cancellation', /legacy/i];
  await flip(legacy);
  await flip(advanced);
  await expectOn(legacy, false);
  expect(lastSent('update-call-noise-cancellation')).toEqual({ enabled: true, deviceType: 'WEB' });
  await getSwitch(advanced).and(page.locator(':focus')).waitFor({ state: 'attached' });

  await ann.call(userNumber);
  await press('Answer');
  await user.hears(ann.tone);
  expect((await readSeen()).worklets).toHaveLength(1);
  await endCall();

  await flip(legacy);
  await expectOn(legacy, true);
  await expectOn(advanced, false);
  expect(lastSent('update-call-noise-cancellation')).toMatchObject({ enabled: false });
});

test('with the relay on a call may take no other way, and a refused protocol goes back', async () => {
  const tcp = page.getByRole('radio', { name: /^TCP/ });
  await flip('Enable TURN relay');
  await expect.poll(() => lastSent('user-preferences/update')).toEqual({ preferences: { ICE_MODE: 'TURN_TCP' } });
  await expectAccessible(page, 'main');

  service.interruptions.failNext(
    'POST /mobile/user-preferences/update',
    new Refusal(209, { code: 'refused', description: 'Not UDP' }),
  );
  await page.getByRole('radio', { name: /^UDP/ }).click();
  await page.getByText('Not UDP').waitFor();
  await expect.poll(() => tcp.isChecked()).toBe(true);

  await ann.call(userNumber);
  await press('Answer');
  await expect.poll(async () => (await readSeen()).policies.at(-1)).toBe('relay');
  await ann.hangUp();
  await load();
  await tcp.waitFor();
});

test('a relay setting that cannot be loaded is not shown as off, and "Retry" brings it', async () => {
  await page.route('**/preference/get', (route) => route.fulfill({ status: 500 }));
  await load('/settings/preferences');
  const retry = page.getByRole('button', { name: 'Retry' });
  await retry.waitFor();
  expect(await getSwitch('Enable TURN relay').count()).toBe(0);

  await page.unroute('**/preference/get');
  await retry.click();
  await getSwitch('Enable TURN relay').waitFor({ state: 'attached' });
});

test('without notifications for messages, a voicemail still raises one', async () => {
  await flip('New messages');
  await expectOn('New messages', false);
  expect(lastSent('web-notification-preferences/update')).toEqual({ notificationsForMessagesEnabled: false });
  await page.evaluate(() => {
    document.hasFocus = () => false;
  });

  desk.notifications = [];
  await ann.sendText(userNumber, 'Hello');
  await ann.leaveVoicemail(userNumber);
  await expect
    .poll(() => desk.notifications.map(({ options }) => options.title))
    .toEqual([expect.stringMatching(/voicemail/i)]);
});

test('the language changes only with its button, tells so in the new one, and outlasts a restart', async () => {
  await page.getByRole('button', { name: /^Application language/ }).click();
  await page.getByRole('option', { name: 'Français' }).click();
  await press('Set language');
  await page.getByText('Vos préférences de langue ont été enregistrées !').waitFor();
  expect(lastSent('update-locale')).toEqual({ locale: 'FR' });
  await expect.poll(() => JSON.stringify(Menu.getApplicationMenu()?.items)).toContain('mises à jour');
  await load();
  await page.getByRole('heading', { name: 'Langue', exact: true }).waitFor();
});

test('a private user has no relay', async () => {
  await signInAs(program, 'private');
  await load('/settings/preferences');
  await getSwitch('New messages').waitFor({ state: 'attached' });
  expect(await getSwitch('Enable TURN relay').count()).toBe(0);
});
