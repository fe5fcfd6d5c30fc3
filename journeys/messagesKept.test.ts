import { expect, test } from 'vitest';
import { Refusal } from '#standin/service/requests.ts';
import { signInAs } from './signInAs.ts';
import { startProgram } from './startProgram.ts';
import { requestsTo, stepsOn } from './steps.ts';

const program = await startProgram();
const { page, service } = program;
const account = await signInAs(program, 'demo', { path: '/messages' });

const SEND = 'POST /mobile/v4/send-message';

const rows = page.getByRole('list', { name: 'Messages' }).getByRole('button');
const conversation = page.getByRole('region', { name: 'Conversation' });
const bubbles = conversation.getByRole('listitem');
const dialog = page.getByRole('dialog').first();
const composer = page.getByRole('textbox', { name: 'Write a message...' }).last();
const { pressTopmost, pressByKey, seeToast } = stepsOn(page);
const { sent } = requestsTo(service);

test('an older page leaves the message that is being read where it is', async () => {
  await rows.filter({ hasText: 'Marie-Françoise' }).first().click();
  await expect.poll(() => bubbles.count()).toBe(30);
  const oldest = await bubbles.first().elementHandle();
  const readTop = () => oldest?.evaluate((bubble) => bubble.getBoundingClientRect().top);

  const topBefore = await conversation.evaluate((scroller) => {
    scroller.scrollTo({ top: -scroller.scrollHeight });
    return scroller.querySelector('li')?.getBoundingClientRect().top ?? Number.NaN;
  });

  await expect.poll(() => bubbles.count()).toBe(60);
  expect(Math.abs(Number(await readTop()) - topBefore)).toBeLessThan(2);
});

test('the arrow keys go from message to message, and the one that is deleted goes', async () => {
  const messages = () => account.conversations[1]?.messages.map(({ id }) => id) ?? [];
  const [newest, , ...older] = messages();
  await bubbles.last().getByRole('button', { name: 'Message actions' }).focus();
  await page.keyboard.press('ArrowUp');
  await page.keyboard.press('Enter');
  await page.getByRole('menuitem', { name: 'Delete' }).click();

  await expect.poll(() => bubbles.count()).toBe(59);
  expect(messages()).toEqual([newest, ...older]);
});

test('the Enter of an input method sends nothing, and a text that is too long stays', async () => {
  await composer.fill('にほん');
  await composer.dispatchEvent('keydown', { key: 'Enter', isComposing: true });
  expect(await composer.inputValue()).toBe('にほん');

  await composer.fill('x'.repeat(2049));
  await composer.press('Enter');
  await seeToast('maximum is 2,048 characters');
  expect(await composer.inputValue()).toHaveLength(2049);
  expect(sent(SEND)).toHaveLength(0);
});

test('a file that fails while another conversation is open waits in its composer, and goes with the second try', async () => {
  await page.locator('input[type=file]').setInputFiles('src/components/illustrations/emergency-calls-warning.png');
  const upload = service.interruptions.holdNext('GET /mobile/v4/generate-message-content-url');
  await pressByKey('Send');
  await upload.arrived;
  await rows.first().click();
  await composer.waitFor();
  service.interruptions.failNext(SEND, new Refusal(500));
  upload.release();
  await seeToast('Something went wrong');
  await rows.filter({ hasText: 'Marie-Françoise' }).first().click();
  await composer.waitFor({ state: 'detached' });

  await pressByKey('Send');
  await composer.waitFor();
  expect(sent(SEND)).toHaveLength(2);
});

test('a new message that meets the limit is still there afterwards, but not after the user closed it', async () => {
  await pressTopmost('New message');
  await dialog.getByRole('combobox', { name: 'Enter contact name or number' }).fill('06 39 98 00 01');
  await page.keyboard.press('Enter');
  await composer.fill('Your shelves are ready');
  await pressTopmost('Send');
  await page.getByRole('option', { name: 'London workshop' }).click();
  service.interruptions.failNext(SEND, new Refusal(209, { code: 'sms-limit-use-credits' }));
  await page.keyboard.press('Enter');
  await dialog.getByText('Message Limit Reached').waitFor();
  await dialog.getByRole('button').filter({ hasNotText: 'Use credits' }).last().click();
  await dialog.waitFor({ state: 'detached' });

  await pressTopmost('New message');
  await dialog.getByText('39 98 00 01').waitFor();
  expect(await composer.inputValue()).toBe('Your shelves are ready');

  await page.keyboard.press('Escape');
  await dialog.waitFor({ state: 'detached' });
  await pressTopmost('New message');
  await dialog.getByRole('combobox', { name: 'Enter contact name or number' }).waitFor();
  expect(await composer.inputValue()).toBe('');
});

test('twenty recipients are the limit; the draft keeps the survey waiting, and goes from another number when its own is deleted', async () => {
  const recipientField = dialog.getByRole('combobox', { name: 'Enter contact name or number' });
  const numbers = Array.from({ length: 20 }, (_, index) => `+336399800${10 + index}`);
  for (const number of numbers) {
    await recipientField.fill(number);
    await recipientField.press('Enter');
  }
  await dialog.getByText('The limit of 20 receivers has been reached').waitFor();
  expect(await recipientField.isDisabled()).toBe(true);
  await composer.and(page.locator(':focus')).waitFor();
  await composer.fill('We are closed on Monday');
  await pressTopmost('Send');
  await page.getByRole('option', { name: 'London workshop' }).click();

  account.pushes.add('CALL_QUALITY', {});
  const london = account.categories.find(({ name }) => name === 'London workshop');
  account.pushes.add('CATEGORY_DELETE', { deletedCategories: [london?.id] });
  await page.getByText('London workshop').waitFor({ state: 'detached' });
  await dialog.getByText('39 98 00 29').waitFor();
  expect(await composer.inputValue()).toBe('We are closed on Monday');

  await pressTopmost('Send');
  await page.getByRole('option', { name: 'Accueil' }).click();
  await pressTopmost('Send');
  await page.getByRole('button', { name: '2 stars' }).waitFor();
  await page.keyboard.press('Escape');
  await rows.first().filter({ hasText: 'We are closed on Monday' }).click();
  await bubbles.waitFor();
  const created = account.conversations.find(({ phoneNumbers }) => phoneNumbers.length === 20);
  expect(created).toMatchObject({ categoryId: 'category-1', messages: [{ body: 'We are closed on Monday' }] });
});

test('a conversation stays when its deletion is not confirmed, and goes with the second try', async () => {
  const countBefore = account.conversations.length;
  await page.getByTestId('info-topbar-actions-button-more').click();
  await page.getByText('Delete conversation').click();
  service.interruptions.answerNext('POST /mobile/v4/delete-message-threads', new Response('<html>Welcome</html>'));
  await pressTopmost('Delete');
  await seeToast('Something went wrong');
  await conversation.waitFor();

  await pressTopmost('Delete');
  await seeToast('The thread was deleted successfully!');
  await conversation.waitFor({ state: 'detached' });
  await page.locator('main:focus').getByRole('list', { name: 'Messages' }).waitFor();
  expect(await rows.filter({ hasText: 'We are closed on Monday' }).count()).toBe(0);
  expect(account.conversations).toHaveLength(countBefore - 1);
});
