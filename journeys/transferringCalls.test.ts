import { expect, test } from 'vitest';
import { startCalls } from './startCalls.ts';
import { stepsOn } from './steps.ts';

const { page, service, account, ann, elodie, user } = await startCalls();

const { press, skipTags } = stepsOn(page);
const success = page.getByText('Call transfer initiated successfully.');

async function callAnn() {
  // The journey before has raised the same toast.
  await success.waitFor({ state: 'detached' });
  await press('Make a call');
  await page.locator('input[type=tel]:focus').waitFor();
  await page.keyboard.type('+33639980001');
  await page.keyboard.press('Enter');
  await ann.answer();
  await user.hears(ann.tone);
}

async function startTransferToElodie(type: string) {
  await press('More actions');
  await page.getByRole('menuitem', { name: 'Transfer' }).click();
  const dialog = page.getByRole('dialog', { name: 'Choose transfer type' });
  await dialog.getByRole('button', { name: type }).click();
  await dialog.getByRole('searchbox').fill('elodie');
  await dialog.getByText('+33 6 39 98 10 01').click();
  await dialog.getByRole('button', { name: 'Start transferring' }).click();
  await dialog.waitFor({ state: 'detached' });
}

test.each(['arrives', 'gets lost'])('a call handed on directly leaves the user free: the answer %s', async (answer) => {
  await callAnn();
  if (answer === 'gets lost') service.interruptions.cutNext('POST /mobile/initiate-call-transfer');
  await startTransferToElodie('Direct Transfer');
  await success.waitFor();
  await elodie.answer();
  await elodie.hears(ann.tone);
  await ann.hears(elodie.tone);
  await ann.hangUp();
  await elodie.says('Call ended');

  await skipTags();
  await page.getByRole('button', { name: 'Make a call', disabled: false }).waitFor();
});

test.each([
  { answers: 'arrive', lost: [] },
  { answers: 'get lost', lost: ['POST /mobile/initiate-call-transfer', 'POST /mobile/calls/transfer-complete'] },
] as const)('the user talks to the next agent first, then connects them: the answers $answers', async ({ lost }) => {
  await callAnn();
  for (const request of lost) service.interruptions.cutNext(request);
  await startTransferToElodie('Chat & Transfer');
  await elodie.answer();
  await user.hears(elodie.tone);
  await press('Transfer the call');
  await success.waitFor();
  await elodie.hears(ann.tone);
  await ann.hears(elodie.tone);
  await ann.hangUp();
  await skipTags();
});

test('a caller who hangs up while the user talks to the next agent ends both calls', async () => {
  await callAnn();
  await startTransferToElodie('Chat & Transfer');
  await elodie.answer();
  await user.hears(elodie.tone);
  await ann.hangUp();
  await elodie.says('Call ended');
  await skipTags();
  await page.getByRole('button', { name: 'Make a call', disabled: false }).waitFor();
  expect(account.callLogs[0]).toMatchObject({ status: 'ANSWER', isTransferredCall: false });
});
