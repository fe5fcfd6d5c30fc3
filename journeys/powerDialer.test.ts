import { app } from 'electron';
import { beforeEach, expect, test } from 'vitest';
import { createPowerDialer } from '#standin/service/demo/powerDialer.ts';
import { takeHeldProspects } from '#standin/service/power-dialer/locks.ts';
import { Refusal } from '#standin/service/requests.ts';
import { hearsSomeone, listenToProgram } from './listenToProgram.ts';
import { startCalls } from './startCalls.ts';
import { requestsTo, stepsOn } from './steps.ts';

const { page, load, service, account, userNumber, ann, ben } = await startCalls();

const POWER_DIALER = 'POST /mobile/power-dialer';
const { button, press, seeToast, seeNoDialog, skipTags } = stepsOn(page);
const { sent } = requestsTo(service);

const card = (number: number) => page.getByTestId(`power-dialer-card-campaign-${number}`);
const cards = page.getByRole('list', { name: 'Campaigns' }).getByRole('listitem');
const preCall = page.getByTestId('power-dialer-pre-call');
const wrapUp = page.getByTestId('power-dialer-wrap-up');
const dropped = page.getByRole('dialog', { name: 'Call dropped' });
const callCard = page.getByTestId('sip-calls-list-item-root');
const hold = page.getByRole('button', { name: 'Put call on hold', disabled: false });
const endCall = button('End call');
const note = page.getByRole('textbox', { name: /notes/i });
const date = page.getByRole('textbox', { name: 'Date' });
const time = page.getByTestId('tasks-date-time-picker-time-input');
const save = button('Save & Continue');

const showsProspect = (name: string) => preCall.getByText(name, { exact: true }).waitFor();
const canSave = (isEnabled: boolean) => expect.poll(() => save.isEnabled()).toBe(isEnabled);
const tomorrow = new Date(Date.now() + 26 * 60 * 60 * 1000);

async function startDialing() {
  await card(1).getByRole('button', { name: 'Start dialing' }).click();
  await showsProspect('Honorine Valcroze');
}

async function callProspect(buttonName = 'Start calling') {
  await press(buttonName);
  await ann.answer();
  await hold.waitFor();
}

async function typeNoteInCall(text: string, tag = 'Devis') {
  await press('More actions');
  await page.getByText('Notes & Tags').click();
  await press(tag);
  await page.getByRole('tab', { name: 'Public notes' }).click();
  await note.fill(text);
}

async function choose(select: 'pitch-stage' | 'outcome', name: string) {
  await page.getByTestId(`power-dialer-wrap-up-${select}`).click();
  await page.getByRole('option', { name, exact: true }).click();
}

/** Calls the first prospect, and fills in all of the wrap-up but the outcome. */
async function reachWrapUp() {
  await startDialing();
  await callProspect();
  await ann.hangUp();
  await wrapUp.getByRole('button', { name: 'Devis' }).click();
  await choose('pitch-stage', 'Fully argued');
}

async function dropCall() {
  service.state.sip.faults.add({ method: 'INVITE', fault: 481 });
  await hold.click();
  await dropped.waitFor();
  await ann.says('Call ended');
}

beforeEach(async () => {
  account.powerDialer = createPowerDialer([]);
  account.tasks = [];
  await load('/power-dialer');
  await card(1).waitFor();
  service.received.length = 0;
});

test('a round: the user calls a prospect, takes notes, books a callback, and gets the next prospect', async () => {
  const user = await listenToProgram(page);
  await card(1).getByText('1/6').waitFor();
  await startDialing();
  expect(await page.getByTestId('power-dialer-pre-call-attempt').innerText()).toBe('1/3');
  expect(await preCall.getByText('Empty').count()).toBe(1);

  await press('Start calling');
  await expect.poll(() => sent('log-attempt')).toMatchObject([{ prospectId: 'prospect-1' }]);
  await ann.answer();
  await user.hears(ann.tone);
  await hearsSomeone(ann);
  await callCard.getByRole('img', { name: 'Campaign: Spring staircases' }).waitFor();
  await callCard.getByText('Honorine Valcroze (Gîtes de Valcroze)').waitFor();
  await press('Info');
  await callCard.getByText('Saint-Amblard').waitFor();
  await button('CRM').waitFor();
  await press('More actions');
  await page.getByText('Notes & Tags').waitFor();
  expect(await page.getByText('Transfer', { exact: true }).count()).toBe(0);
  await page.keyboard.press('Escape');
  await typeNoteInCall('Wants a quote for two staircases');
  await press('Cancel');
  await ann.hangUp();

  await wrapUp.getByRole('button', { name: 'Devis', pressed: true }).waitFor();
  expect(await note.inputValue()).toBe('Wants a quote for two staircases');
  await note.and(page.locator(':focus')).waitFor();
  expect(await callCard.count()).toBe(0);
  await choose('pitch-stage', 'Fully argued');
  await choose('outcome', 'Callback agreed');
  await date.fill(tomorrow.toLocaleDateString('en-GB'));
  await canSave(false);
  await time.fill('14:30');
  const requests: string[] = [];
  page.on('request', (request) => requests.push(new URL(request.url()).pathname));
  await save.dblclick();

  await showsProspect('Barnaby Quillstone');
  await expect
    .poll(() => sent('task/create'))
    .toMatchObject([{ targetNumber: '+33639980001', date: tomorrow.toLocaleDateString('sv'), time: '14:30' }]);
  expect(requests.filter((path) => /assign|log-outcome|task/.test(path))).toEqual([
    '/mobile/v2/call-tags/assign',
    '/mobile/power-dialer/call/log-outcome',
    '/mobile/task/create',
  ]);
  expect(sent('log-attempt')).toHaveLength(1);

  await preCall.getByRole('button', { name: 'Stop campaign' }).click();
  await seeNoDialog();
  await card(1).getByText('2/6').waitFor();
  await page.getByRole('link', { name: 'Tasks' }).click();
  await page.getByRole('row').filter({ hasText: '14:30' }).getByText('Upcoming').waitFor();
  await page.getByRole('link', { name: 'Calls' }).click();
  await page.getByRole('main').getByRole('button', { name: '+33 6 39 98 00 01' }).first().click();
  await page.getByTestId('calls-info-campaign-section').getByText('Callback agreed').waitFor();
  await page.getByText('Wants a quote for two staircases').first().waitFor();
});

test('nobody there: no answer, a busy line and two invalid numbers', async () => {
  await startDialing();
  await press('Skip prospect');
  // A screen reader says whom the next button calls.
  await preCall.getByRole('heading', { name: 'Barnaby Quillstone' }).and(page.locator(':focus')).waitFor();
  await page.keyboard.press('Tab');
  await button('Start calling').and(page.locator(':focus')).waitFor();
  await press('Start calling');
  await seeToast('Number is unavailable');
  await showsProspect('Barnaby Quillstone');
  expect(sent('log-attempt')).toHaveLength(1);
  expect(sent('get-next')).toHaveLength(1);

  await press('Skip prospect');
  await showsProspect('Ysaline Dumarchet');
  await press('Start calling');
  await seeToast('Line is busy');
  await press('Skip prospect');
  await showsProspect('Octave Ferlandier');
  await press('Start calling');
  await showsProspect('Wilhelmina Strathcombe');
  await press('Start calling');
  await showsProspect('Auberge du Grand Tilleul');

  expect(sent('log-attempt')).toHaveLength(1);
  expect(sent('log-invalid-number')).toMatchObject([{ prospectId: 'prospect-4' }, { prospectId: 'prospect-5' }]);
  expect(await page.getByRole('dialog').count()).toBe(1);
  expect(await callCard.count()).toBe(0);
  expect(await page.getByTestId('power-dialer-pre-call-attempt').innerText()).toBe('3/5');
  expect(await preCall.getByText('N/A').count()).toBe(1);

  // The service counts those who did not answer too.
  await press('Stop campaign', preCall);
  await card(1).getByText('4/6').waitFor();
});

test('a dropped call is redialled with its note, or left for the next prospect', async () => {
  await startDialing();
  await callProspect();
  await typeNoteInCall('Cut off at the price');
  await dropCall();
  await page.keyboard.press('Escape');
  await callProspect('Redial last prospect');
  expect(sent('log-attempt')).toHaveLength(2);
  await ann.hangUp();
  await wrapUp.waitFor();
  expect(await note.inputValue()).toBe('Cut off at the price');

  await load();
  await showsProspect('Honorine Valcroze');
  await callProspect();
  await dropCall();
  await press('Dial next prospect');
  await showsProspect('Barnaby Quillstone');
  expect(sent('prospect/skip')).toHaveLength(1);
});

test('a save that fails loses nothing, and the second try succeeds', async () => {
  await reachWrapUp();
  await choose('outcome', 'Won');
  await date.fill(tomorrow.toLocaleDateString('en-GB'));
  await time.fill('09:00');
  service.interruptions.failNext(`${POWER_DIALER}/call/log-outcome`, new Refusal(209, { code: 'campaign-not-active' }));
  await save.click();
  await seeToast("This campaign isn't active right now.");
  await card(1).getByText('1/6').waitFor();
  expect(await time.inputValue()).toBe('09:00');
  expect(sent('task/create')).toEqual([]);

  await save.click();
  await showsProspect('Barnaby Quillstone');
  await card(1).getByText('2/6').waitFor();
  await expect.poll(() => account.tasks).toHaveLength(1);
});

test('after a sleep, "Start calling" calls only a prospect who is still free, and "Skip prospect" skips', async () => {
  const sleep = () =>
    page.evaluate(() => {
      const wokenAt = Date.now() + 600_000;
      const start = performance.now();
      Date.now = () => wokenAt + performance.now() - start;
    });
  await startDialing();
  await sleep();
  await press('Start calling');
  await expect.poll(() => sent('log-attempt')).toMatchObject([{ prospectId: 'prospect-1' }]);
  expect(sent('get-next')).toHaveLength(2);
  await endCall.click();

  await showsProspect('Honorine Valcroze');
  await sleep();
  takeHeldProspects(account.powerDialer.campaigns);
  await press('Start calling');
  await showsProspect('Barnaby Quillstone');
  await button('Start calling').and(page.locator(':enabled')).waitFor();
  expect(await callCard.count()).toBe(0);
  expect(sent('log-attempt')).toHaveLength(1);

  await sleep();
  for (const { lock } of account.powerDialer.campaigns) if (lock) lock.extendedAt = 0;
  await press('Skip prospect');
  await showsProspect('Ysaline Dumarchet');
});

test('when a colleague has taken the prospect, "Stop campaign" leads out of the wrap-up', async () => {
  await reachWrapUp();
  await choose('outcome', 'Lost');
  expect(await wrapUp.getByRole('button', { name: 'Stop campaign' }).count()).toBe(0);
  takeHeldProspects(account.powerDialer.campaigns);
  await save.click();
  await seeToast('This prospect is no longer reserved for you. Please try again.');

  await button('Stop campaign', wrapUp).press('Enter');
  await seeNoDialog();
  await card(1).getByRole('button', { name: 'Start dialing', disabled: false }).waitFor();
  await expect.poll(() => sent('prospect/lock')).toMatchObject([{ extendLock: false }]);
  expect(sent('get-next')).toHaveLength(1);
});

test('"Stop campaign" always ends it: before a prospect has come, and when there is no lock to give back', async () => {
  const prospect = service.interruptions.holdNext(`${POWER_DIALER}/prospect/get-next`);
  await press('Start dialing', card(1));
  await prospect.arrived;
  await press('Stop campaign', preCall);
  await seeNoDialog();
  prospect.release();

  // The service reports the lock that it gave too late.
  await page.getByRole('searchbox').fill('spring');
  await expect.poll(() => cards.count()).toBe(1);
  await startDialing();
  const skip = service.interruptions.holdNext(`${POWER_DIALER}/prospect/skip`);
  await press('Skip prospect');
  await skip.arrived;
  await press('Stop campaign', preCall);
  await press('Start dialing', card(1));
  await showsProspect('Barnaby Quillstone');
  await press('Skip prospect');
  await showsProspect('Ysaline Dumarchet');
  const lateAnswer = page.waitForResponse(/prospect\/skip/);
  skip.release();
  await (await lateAnswer).finished();

  takeHeldProspects(account.powerDialer.campaigns);
  await press('Skip prospect');
  await showsProspect('Octave Ferlandier');
  expect(sent('prospect/skip').at(-1)).toMatchObject({ prospectId: 'prospect-3' });
  takeHeldProspects(account.powerDialer.campaigns);
  await press('Stop campaign', preCall);
  await seeNoDialog();
  await card(1).getByRole('button', { name: 'Start dialing', disabled: false }).waitFor();
  expect(await page.getByRole('alert').filter({ hasText: /./ }).allInnerTexts()).toEqual([]);
});

test('a campaign can be left and started again while the service answers neither the save nor the stop', async () => {
  await reachWrapUp();
  await choose('outcome', 'Lost');
  const outcome = service.interruptions.holdNext(`${POWER_DIALER}/call/log-outcome`);
  await save.click();
  await outcome.arrived;
  await press('Stop campaign', wrapUp);
  await press('Start dialing', card(1));
  await showsProspect('Barnaby Quillstone');
  const stop = service.interruptions.holdNext(`${POWER_DIALER}/prospect/lock`);
  await press('Stop campaign', preCall);
  await stop.arrived;
  await press('Start dialing', card(1));
  await showsProspect('Barnaby Quillstone');

  const lateAnswers = [/log-outcome/, /prospect\/lock/].map((path) => page.waitForResponse(path));
  outcome.release();
  stop.release();
  for (const answer of await Promise.all(lateAnswers)) await answer.finished();
  await press('Skip prospect');
  await showsProspect('Ysaline Dumarchet');
});

test('what the list says of locks after a stop neither starts a campaign nor hides the one that runs', async () => {
  const [, renamed, , , , other] = account.powerDialer.campaigns;
  const [prospect] = other?.prospects ?? [];
  if (!renamed || !other || !prospect) throw new Error('There are too few campaigns');
  await startDialing();
  // On another device of the user.
  other.lock = { prospect, extendedAt: Date.now() };
  renamed.name = 'Read after the first stop';
  await press('Stop campaign', preCall);
  await page.getByText('Read after the first stop').waitFor();
  await startDialing();

  const list = service.interruptions.holdNext(`${POWER_DIALER}/campaign/list`);
  renamed.name = 'Read after the second stop';
  await press('Stop campaign', preCall);
  await list.arrived;
  await startDialing();
  await callProspect();
  list.release();
  await page.getByText('Read after the second stop').waitFor();
  await card(1).getByRole('button', { name: 'Stop campaign', disabled: true }).waitFor();
  await ann.hangUp();
});

test('the form saves only what is complete, and outlives the return of the network', async () => {
  await reachWrapUp();
  await choose('outcome', 'Won');
  await canSave(true);
  await date.fill('31/02/2031');
  await canSave(false);
  await note.focus();
  await wrapUp.getByText('Enter a valid date within the next 10 years').waitFor();
  await date.fill(tomorrow.toLocaleDateString('en-GB'));
  await canSave(false);
  await time.fill('10:00');
  await note.fill('x'.repeat(1001));
  await wrapUp.getByText('-1', { exact: true }).waitFor();
  await canSave(false);
  await note.fill('Kept');

  await page.evaluate(() => window.dispatchEvent(new Event('online')));
  await canSave(true);
  expect([await note.inputValue(), await time.inputValue()]).toEqual(['Kept', '10:00']);
  await expect.poll(() => sent('campaign/list')).toHaveLength(1);
  expect(sent('get-next')).toHaveLength(1);

  await page.getByTestId('power-dialer-wrap-up-outcome').click();
  await page.getByRole('option', { name: 'Lost' }).waitFor();
  await page.keyboard.type('voice');
  await expect.poll(() => page.getByRole('option').allInnerTexts()).toEqual(['Voicemail left', 'Voicemail not left']);
  await page.getByTestId('power-dialer-wrap-up-outcome-search').clear();
  await page.getByRole('option', { name: 'Lost' }).click();
  await save.click();
  await showsProspect('Barnaby Quillstone');
  expect(sent('log-outcome')).toMatchObject([{ callOutcome: 'LOST', salesPitch: 'FULLY_ARGUED', notes: 'Kept' }]);
  expect(sent('task/create')).toEqual([]);
});

test('a whole round is done by keyboard', async () => {
  const { keyboard } = page;
  async function enter(target: ReturnType<typeof button>, key = 'Tab') {
    await target.and(page.locator(':not(:disabled)')).waitFor();
    for (let presses = 0; !(await target.evaluate((element) => element === document.activeElement)); presses++) {
      expect(presses).toBeLessThan(80);
      await keyboard.press(key);
    }
    await keyboard.press('Enter');
  }

  await enter(card(1).getByRole('button', { name: 'Start dialing' }));
  await enter(button('Start calling'), 'Shift+Tab');
  await ann.answer();
  await hold.waitFor();
  await page.getByRole('region', { name: 'Calls' }).and(page.locator(':focus')).waitFor();
  await enter(endCall);
  await enter(wrapUp.getByRole('button', { name: 'Delivery' }));
  await enter(page.getByTestId('power-dialer-wrap-up-pitch-stage'));
  await enter(page.getByRole('option', { name: 'Not argued' }), 'ArrowDown');
  await enter(page.getByTestId('power-dialer-wrap-up-outcome'));
  await enter(page.getByRole('option', { name: 'Callback agreed' }), 'ArrowDown');
  await enter(button('Open calendar'));
  await keyboard.press('ArrowDown');
  await keyboard.press('Enter');
  await enter(button('Open time picker'));
  await enter(button('Set'));
  await enter(save);

  await showsProspect('Barnaby Quillstone');
  await expect.poll(() => account.tasks).toHaveLength(1);
});

test('the chosen number and tab outlive a dial pad above them and a skip, the offer to turn that number on does not, and once on it calls', async () => {
  await startDialing();
  await press('Select number');
  await page.getByRole('dialog', { name: 'Select number' }).getByText('Permanence').click();
  await preCall.getByRole('tab', { name: 'CRM' }).click();
  app.emit('open-url', { preventDefault() {} }, 'zelvo://open?dial=+33639980002');
  await press('Close', page.getByRole('dialog', { name: 'Make a call' }));
  await preCall.getByRole('tab', { name: 'CRM', selected: true }).waitFor();
  await press('Start calling');
  await button('Turn ON').waitFor();
  await press('Skip prospect');
  await showsProspect('Barnaby Quillstone');
  await preCall.getByRole('tab', { name: 'CRM', selected: true }).waitFor();
  await button('Turn ON').waitFor({ state: 'detached' });

  await press('Start calling');
  await press('Turn ON');
  await callCard.getByText('Barnaby Quillstone').waitFor();
  await seeToast('Number is unavailable');
  expect(sent('log-attempt')).toMatchObject([{ prospectId: 'prospect-2' }]);
});

test('another call between two of a campaign, and a survey, leave the talk with the prospect and its form alone', async () => {
  const survey = page.getByRole('dialog', { name: 'How was your call?' });
  await startDialing();
  await ben.call(userNumber);
  await press('Answer');
  await hold.waitFor();
  await endCall.click();
  await ben.says('Call ended');
  await skipTags();

  await press('Start calling');
  await endCall.waitFor();
  account.pushes.add('CALL_QUALITY', {});
  await expect.poll(() => sent('call-quality-survey/start')).toHaveLength(1);
  await ann.answer();
  await hold.waitFor();
  // The cursor stays in the field.
  await page.getByRole('searchbox').fill('hotels');
  await ann.hangUp();
  await wrapUp.getByRole('button', { name: 'Devis' }).click();
  await choose('pitch-stage', 'Fully argued');
  await choose('outcome', 'Lost');
  expect(await survey.count()).toBe(0);
  await save.click();

  await survey.waitFor();
  await page.keyboard.press('Escape');
  await showsProspect('Barnaby Quillstone');
  await preCall.getByRole('button', { name: 'Stop campaign' }).click();
  await seeNoDialog();
});

test('while a call runs, no other campaign can be started, even when its own is filtered away', async () => {
  await startDialing();
  await callProspect();
  await card(1).getByRole('button', { name: 'Stop campaign', disabled: true }).waitFor();
  await page.getByRole('searchbox').fill('hotels');
  await expect.poll(() => cards.count()).toBe(4);
  expect(await page.getByRole('button', { name: 'Start dialing', disabled: true }).count()).toBe(4);
  await ann.hangUp();
});

test('campaigns are paged, searched, filtered and sorted, and a closed one says so', async () => {
  expect(await cards.count()).toBe(20);
  await cards.last().hover();
  await page.mouse.wheel(0, 1000);
  await card(25).waitFor();
  expect(sent('campaign/list')).toMatchObject([{ offsetId: 'campaign-20' }]);

  await page.getByRole('searchbox').focus();
  await page.keyboard.type('zzz');
  await page.getByText('No campaigns match your search').waitFor();
  await page.getByRole('status').filter({ hasText: 'No results' }).waitFor({ state: 'attached' });
  expect(sent('campaign/list').slice(1)).toEqual([
    { search: 'zzz', sortBy: 'createdAt', sortDirection: 'DESC', limit: 20 },
  ]);

  await page.getByRole('searchbox').fill(' ');
  await press('All priorities');
  await page.getByTestId('power-dialer-filter-priority-option-LOW').click();
  await page.keyboard.press('Escape');
  await page.getByTestId('power-dialer-filter-sort-trigger').click();
  await page.getByRole('option', { name: 'Name (A-Z)' }).click();
  await expect.poll(() => cards.count()).toBe(8);
  await expect.poll(() => cards.first().getByRole('heading').innerText()).toBe('Architects in Brittany');

  await card(3).getByRole('button', { name: 'Start dialing' }).click();
  await seeToast('This campaign is outside its calling hours. Please try again later.');
  await seeNoDialog();
});

// The page keeps the moved clock, so this journey comes after those with calls.
test('a lost lock brings the next prospect, a reload the same one, and a stop nothing', async () => {
  await page.clock.install();
  await startDialing();
  takeHeldProspects(account.powerDialer.campaigns);
  for (let heartbeats = 0; heartbeats < 4; heartbeats++) {
    expect(sent('get-next')).toHaveLength(1);
    const answered = page.waitForResponse(/prospect\/lock/);
    await page.clock.fastForward(30_000);
    await (await answered).finished();
  }
  await showsProspect('Barnaby Quillstone');
  expect(await page.getByRole('alert').filter({ hasText: /./ }).count()).toBe(0);

  await load();
  await showsProspect('Barnaby Quillstone');
  await preCall.getByRole('button', { name: 'Stop campaign' }).click();
  await seeNoDialog();
  await card(1).getByRole('button', { name: 'Start dialing', disabled: false }).waitFor();
  expect(sent('prospect/lock').at(-1)).toMatchObject({ prospectId: 'prospect-2', extendLock: false });
  expect(sent('get-next')).toHaveLength(3);
});

test('a forced log-out closes the popups, and asks for no further prospect', async () => {
  await startDialing();
  const requests: string[] = [];
  page.on('request', (request) => requests.push(request.url()));
  service.interruptions.failNext(`${POWER_DIALER}/prospect/lock`, new Refusal(401));
  await preCall.getByRole('button', { name: 'Stop campaign' }).click();
  await page.getByLabel('Email address').waitFor();
  await seeNoDialog();
  expect(requests.filter((url) => url.includes('get-next'))).toEqual([]);
});
