/*
 * Follows one call from its transcription through summary, action items, transcript and rating,
 * and then tries the limits of a smaller plan. The tests build on each other: the first makes the
 * transcript that the next ones edit, and the page stays where each test leaves it. Refusals and
 * version changes are set on the service, and the result is read both on the page and in the
 * account.
 */
import { expect, test } from 'vitest';
import { Refusal } from '#standin/service/requests.ts';
import { expectAccessible } from './expectAccessible.ts';
import { signInAs } from './signInAs.ts';
import { startProgram } from './startProgram.ts';
import { stepsOn } from './steps.ts';

const FOLDER = 'POST /mobile/cdr/call-recording';
const TRANSCRIPTION = 'POST /mobile/cdr/v3/call-recording/transcription';

const program = await startProgram();
const { page, service } = program;
service.state.processingTimeMs = 500;
const account = await signInAs(program);

const main = page.getByRole('main');
const { pressByKey, see } = stepsOn(page);
const openTab = (name: string) => main.getByRole('tab', { name }).click();
const editor = main.getByRole('tabpanel').getByRole('textbox');
const whenSaved = () => main.getByRole('tabpanel').locator('[aria-busy=false]').waitFor();
/**
 * Looks the transcript up at each call, so that checks see the current state. Before the first
 * transcription it gives undefined.
 */
const getTranscript = () => Object.values(account.transcripts).at(-1);
/**
 * Refuses one request only, so the same button succeeds when it is pressed again.
 */
const refuseNext = (path: string) => service.interruptions.failNext(`${FOLDER}/${path}`, new Refusal(500));

async function selectLuciensCall() {
  await main.getByRole('textbox', { name: 'Search' }).fill('Mirepoulx');
  const row = main.getByRole('list', { name: 'Calls' }).getByRole('button').first();
  // The marked words show that the search has been applied. Without this wait, the first row could
  // still be one of the unfiltered list.
  await row.locator('mark').first().waitFor();
  await row.click();
  await see('3min 48sec');
}

test('a call is transcribed and evaluated, and each parameter tells its reasons', async () => {
  await selectLuciensCall();
  // The text shows only until the pushes for the transcript and the evaluation are fetched.
  const fetches = [1, 2].map(() => service.interruptions.holdNext('GET /mobile/push/get-pushes'));
  // Both holds are in place by now; set after the press, they could miss the first fetch.
  await pressByKey('+ Transcribe and evaluate');
  await see('Transcribing and evaluating your call...');
  for (const { release } of fetches) release();
  await main.getByTestId('donut').getByText('3.7').waitFor();

  await pressByKey('Open transcription');
  await pressByKey('View insights for all 10 parameters');
  const insights = page.getByRole('dialog', { name: 'Evaluation insights' });
  await insights.getByRole('button', { name: 'Needs discovery' }).click();
  await see('Rationale');
  await page.keyboard.press('Escape');
  await insights.waitFor({ state: 'detached' });
});

test('a refused summary is back in its editor; a saved one is marked, and its original can be read', async () => {
  // Edits change `transcription`, while `source` keeps what the service first wrote.
  const original = getTranscript()?.source.summarization?.value ?? '';
  await pressByKey('Edit summary');
  await editor.fill('Oak, not ash.');
  refuseNext('update-transcription-summarization');
  await pressByKey('Save');
  await page.getByRole('alert').getByText('Something went wrong').waitFor();
  expect(await editor.inputValue()).toBe('Oak, not ash.');

  await pressByKey('Save');
  await see('(edited)');
  await pressByKey('Show original');
  await see(original);
  expect(getTranscript()?.transcription.summarization?.value).toBe('Oak, not ash.');
});

test('action items are added, ticked and deleted, each with the version that the last edit made', async () => {
  await openTab('Action');
  await pressByKey('Add action item');
  await editor.fill('Order the oak');
  // Leaves the tab with the text unsaved and comes back; the save below works only if the draft is
  // still there.
  await openTab('Summary');
  await openTab('Action');
  await pressByKey('Save');
  // Each edit names the version it is based on, so the next one has to wait for the version that
  // this one made.
  await whenSaved();
  await main.getByRole('checkbox', { name: 'Order the oak' }).click();
  await whenSaved();
  await main
    .getByRole('button', { name: /^Delete “/ })
    .first()
    .click();
  await pressByKey('Delete');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await whenSaved();
  // The lengths of the arrays must match too, so this also shows that the deleted item is gone.
  expect(getTranscript()?.transcription.actionItems?.items).toMatchObject([
    { done: true },
    { action: 'Order the oak', done: true },
  ]);
});

test('an edit that another device has overtaken keeps its text, and the second try saves it', async () => {
  await openTab('Transcript');
  await pressByKey('Edit what was said at 00:09');
  await editor.fill('It is about the stairs.');
  // Moves the service's version ahead of the one the page knows, as an edit from another device
  // would. The first save is then refused.
  Object.assign(getTranscript()?.transcription ?? {}, { version: 20 });
  await pressByKey('Save');
  await editor.waitFor();
  // The text is not typed again, so the saved words prove that the editor kept them.
  await pressByKey('Save');
  await see('(edited)');
  expect(getTranscript()?.transcription.diarization?.[1]?.text).toBe('It is about the stairs.');
});

test('a rating keeps its comment through a refusal, and the way back ends on the button that led here', async () => {
  await pressByKey('Good');
  await page.keyboard.type('Spot on');
  refuseNext('transcription/rating');
  await pressByKey('Submit');
  // The first request must have arrived before the second press, or the refusal could meet the
  // wrong one.
  await expect.poll(() => service.received.filter(({ name }) => name.endsWith('/rating'))).toHaveLength(1);
  await pressByKey('Submit');
  await expect.poll(() => getTranscript()?.rating).toEqual({ value: 'LIKE', comment: 'Spot on' });

  await expectAccessible(page, 'main');
  await pressByKey('Back to call details');
  // Finds the button only if it has the focus, which a keyboard user needs to go on from the same
  // place.
  await main.getByRole('button', { name: 'Open transcription' }).and(page.locator(':focus')).waitFor();
});

test('the smallest plan cannot evaluate, and is told when its allowance is used up', async () => {
  // From here on another user is signed in, while `account` and `getTranscript` still belong to
  // the first.
  const { transcriptionAllowance } = await signInAs(program, 'connect');
  await selectLuciensCall();
  await see('57min / 1hr');
  // The first test did send a transcription, which would otherwise spoil the check that none is
  // sent here.
  service.received.length = 0;
  await pressByKey('+ Transcribe and evaluate');
  await see('Feature available on Max plan');
  await pressByKey('Got it');
  expect(service.received.filter(({ name }) => name === TRANSCRIPTION)).toEqual([]);

  // Changes the service's own account while the page stays open, with nothing left of the
  // allowance.
  transcriptionAllowance.spentBalance = transcriptionAllowance.fullBalance;
  await pressByKey('+ Transcribe call');
  await see('Transcription limit reached');
});
