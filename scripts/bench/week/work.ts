import type { Page } from 'playwright-core';
import { deliverMessage } from '#standin/service/messages.ts';
import type { TestPhone } from '#standin/service/phone/openPhone.ts';
import { PHONE_NUMBER } from '../window/startPhone.ts';
import { account, service } from '../window/startProgram.ts';

const USER_NUMBER = account?.categories[0]?.virtualPhoneNumber.number ?? '';
const SENDERS = 20;
const LISTS = ['Messages', 'Voicemails', 'Contacts', 'Calls'];

const getButton = (page: Page, name: string) => page.getByRole('button', { name, exact: true, disabled: false });

const waitForNoDialog = (page: Page) => page.getByRole('dialog').waitFor({ state: 'detached' });

/** After each talk the program asks for its tags. */
async function skipTags(page: Page) {
  await page.getByRole('dialog', { name: 'Call details' }).waitFor();
  await page.keyboard.press('Escape');
  await waitForNoDialog(page);
}

export async function takeCall(page: Page, phone: TestPhone) {
  await phone.call(USER_NUMBER);
  await getButton(page, 'Answer').click();
  await page.getByRole('timer').waitFor();
  await phone.hangUp();
  await skipTags(page);
}

async function placeCall(page: Page, phone: TestPhone) {
  await getButton(page, 'Make a call').click();
  await page.locator('input[type=tel]:focus').fill(PHONE_NUMBER);
  await page.keyboard.press('Enter');
  await phone.answer();
  await page.getByRole('timer').waitFor();
  await getButton(page, 'End call').click();
  await skipTags(page);
}

function pushMessage(count: number) {
  const route = { from: `336399877${10 + (count % SENDERS)}`, to: USER_NUMBER.replace('+', '') };
  const isDelivered = deliverMessage(service.state, route, {
    type: 'TEXT',
    body: `Could you call me back at ${count}?`,
  });
  if (!isDelivered) throw new Error('The user takes no messages');
}

export async function openRow(page: Page, list: string, index: number) {
  await page.locator(`nav a[href="/${list.toLowerCase()}"]`).click();
  await page.locator(`[role="list"][aria-label="${list}"] button`).nth(index).click();
  await page.getByTestId('info-topbar-actions-root').waitFor();
}

/** A hundredth of the week: 2 calls, 20 pushed messages, 5 changes of page with a row opened, and a dialog. */
export async function playRound(page: Page, phone: TestPhone, round: number) {
  await takeCall(page, phone);
  await placeCall(page, phone);
  // The cards of ended calls stay until the user puts them away.
  await getButton(page, 'Clear all').click();
  for (let count = 0; count < 20; count += 1) pushMessage(round * 20 + count);
  for (let count = round * 5; count < (round + 1) * 5; count += 1) {
    await openRow(page, LISTS[count % LISTS.length] ?? '', count % 3);
  }
  await getButton(page, round % 2 ? 'Make a call' : 'New message').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await waitForNoDialog(page);
}
