import { expect, test } from 'vitest';
import { Refusal } from '#standin/service/requests.ts';
import { openPhones } from './openPhones.ts';
import { signInAs } from './signInAs.ts';
import { startProgram } from './startProgram.ts';

const program = await startProgram();
const { page, service, desk } = program;
const { ann, ben } = await openPhones(service);
const account = await signInAs(program, 'demo', { path: '/messages' });

const OWN_NUMBER = '+33757590001';
const SEND = 'POST /mobile/v4/send-message';

const tab = page.getByRole('link', { name: 'Messages' });
const rows = page.getByRole('list', { name: 'Messages' }).getByRole('button');
const conversation = page.getByRole('region', { name: 'Conversation' });
const bubbles = conversation.getByRole('listitem');
const dialog = page.getByRole('dialog').first();
const composer = page.getByRole('textbox', { name: 'Write a message...' });
const openConversation = (name: string) => rows.filter({ hasText: name }).first().click();
const readCount = async () => Number(await tab.getByText(/^\d+$/).textContent());

async function write(text: string) {
  await composer.fill(text);
  await composer.press('Enter');
}

test('a text from a phone begins a conversation, in which the user answers', async () => {
  await rows.first().waitFor();
  const countBefore = await readCount();
  await ann.sendText(OWN_NUMBER, 'Are you open today?');
  const row = rows.first().filter({ hasText: 'Are you open today?' });
  await row.getByRole('img', { name: 'New' }).waitFor();
  expect(await readCount()).toBe(countBefore + 1);

  await row.click();
  await expect.poll(readCount).toBe(countBefore);
  await write('  hello  ');
  expect(await ann.inbox.getByText('hello').textContent()).toBe('hello');
  await composer.and(page.locator(':focus')).waitFor();
  expect(await composer.inputValue()).toBe('');

  await composer.fill('see you');
  await page.getByRole('button', { name: 'Send', exact: true }).click();
  await ann.inbox.getByText('see you').waitFor();
  await composer.and(page.locator(':focus')).waitFor();

  // A screen reader says who has written.
  await ann.sendText(OWN_NUMBER, 'Thank you');
  await page.getByRole('log').getByText('+33 6 39 98 00 01: Thank you').waitFor();
  await bubbles.getByText('You: ').first().waitFor();
});

test('a text to the open conversation counts as unread until the user is in the window', async () => {
  const setFocus = (hasFocus: boolean) =>
    page.evaluate((hasFocus) => {
      document.hasFocus = () => hasFocus;
      window.dispatchEvent(new Event(hasFocus ? 'focus' : 'blur'));
    }, hasFocus);
  const countBefore = await readCount();
  await setFocus(false);
  await ann.sendText(OWN_NUMBER, 'Until when?');
  await bubbles.getByText('Until when?').waitFor();
  await expect.poll(readCount).toBe(countBefore + 1);
  await setFocus(true);
  await expect.poll(readCount).toBe(countBefore);
});

test('the next text can be written and sent while the last one is on its way', async () => {
  const sending = service.interruptions.holdNext(SEND);
  await composer.fill('One moment');
  await page.getByRole('button', { name: 'Send', exact: true }).click();
  await sending.arrived;
  await page.keyboard.type('The price is 1250');
  await page.keyboard.press('Enter');
  await ann.inbox.getByText('The price is 1250').waitFor();
  await page.keyboard.type('pounds');
  sending.release();
  await bubbles.getByText('One moment').waitFor();
  await bubbles.getByText('The price is 1250').waitFor();
  expect(await composer.inputValue()).toBe('pounds');
  await composer.clear();
});

test('a picture goes each way, and opens full screen', async () => {
  const pictures = conversation.getByRole('button', { name: 'Image message' });
  await ann.sendPicture(OWN_NUMBER);
  await pictures.waitFor();
  await page.locator('input[type=file]').setInputFiles('src/components/illustrations/emergency-calls-warning.png');
  await page.getByRole('button', { name: 'Send', exact: true }).click();
  await ann.inbox.getByRole('img').waitFor();

  for (const position of [0, 1]) {
    await pictures.nth(position).click();
    const picture = dialog.getByRole('img', { name: 'Image message' });
    await expect.poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0);
    await picture.click();
    await dialog.waitFor({ state: 'detached' });
  }
});

test('a refused text stands in the conversation, and "Try again" delivers it once', async () => {
  service.interruptions.failNext(SEND, new Refusal(500));
  await write('Until six');
  const bubble = bubbles.filter({ hasText: 'Until six' });
  await bubble.getByRole('img', { name: 'Not sent' }).waitFor();

  await bubble.getByRole('button', { name: 'Message actions' }).click();
  await page.getByRole('menuitem', { name: 'Try again' }).click();
  await ann.inbox.getByText('Until six').waitFor();
  await bubble.filter({ hasNot: page.getByRole('img', { name: 'Not sent' }) }).waitFor();
  expect([await bubble.count(), await ann.inbox.getByText('Until six').count()]).toEqual([1, 1]);
});

test('the text that reaches the limit of its number goes out once the user agrees to use credits', async () => {
  await openConversation('Marie-Françoise');
  for (const text of ['One', 'Two']) {
    await write(text);
    await bubbles.getByText(text, { exact: true }).waitFor();
  }
  await write('Three');
  await dialog.getByText('Message Limit Reached').waitFor();
  await page.keyboard.press('Escape');
  await dialog.getByRole('button', { name: 'Use credits' }).click();

  await bubbles.getByText('Three', { exact: true }).waitFor();
  expect(account.conversations[1]?.messages.slice(0, 3).map(({ body }) => body)).toEqual(['Three', 'Two', 'One']);
  await composer.and(page.locator(':focus')).waitFor();
});

test('a text that the service could not deliver is marked', async () => {
  await openConversation('Je vous rappelle dans une heure.');
  await bubbles.last().getByRole('img', { name: 'Not sent' }).waitFor();
});

test('a malicious address is hidden and never a link; a safe one opens in the browser', async () => {
  await rows.filter({ hasText: 'Simão' }).getByText('Malicious link blocked').click();
  const flagged = bubbles.filter({ hasText: 'This message has a malicious link' });
  expect(await flagged.textContent()).not.toContain('colis-attente');
  await flagged.getByRole('button', { name: 'View message' }).click();
  const address = flagged.getByText('https://colis-attente.example/payer');
  expect(await address.evaluate((element) => getComputedStyle(element).textDecorationLine)).toBe('line-through');
  expect(await flagged.getByRole('link').count()).toBe(0);

  await ben.sendText(OWN_NUMBER, 'See suspicious.oak.example or https://crookshaw.example.');
  await page.getByRole('list', { name: 'Messages' }).hover();
  // Only the rows in sight are in the page, and the text can arrive after a turn of the wheel.
  await expect
    .poll(async () => {
      await page.mouse.wheel(0, -2000);
      return rows.filter({ hasText: 'suspicious.oak' }).count();
    })
    .toBe(1);
  await openConversation('suspicious.oak');
  await conversation.getByText('This message has a suspicious link').waitFor();
  await conversation.getByRole('link').click();
  await expect.poll(() => desk.opened).toEqual(['https://crookshaw.example/']);
  expect(new URL(page.url()).pathname).toBe('/messages');
});

test('neither texts nor calls of a blocked number arrive', async () => {
  await page.getByTestId('info-topbar-actions-button-more').click();
  await page.getByText('Block number').click();
  await page.getByText('Blocked successfully').waitFor();
  expect(await ben.sendText(OWN_NUMBER, 'Hello?')).toBe('Not delivered');
  await ben.call(OWN_NUMBER);
  await ben.says('Call ended: Rejected');
});

test('a new message goes to a typed number, from the number that the user chooses', async () => {
  await page.getByRole('link', { name: 'Calls' }).click();
  await page.getByRole('button', { name: 'New message' }).click();
  const recipients = dialog.getByRole('combobox', { name: 'Enter contact name or number' });
  await recipients.fill('abc');
  await dialog.getByText('No results found').click();
  expect(await recipients.inputValue()).toBe('abc');
  await recipients.press('Enter');
  await dialog.getByText('Invalid recipient. Check your list before sending the message').waitFor();
  await recipients.press('Backspace');
  await recipients.fill('0639980001;0639980002');
  await recipients.press('Enter');
  await dialog.getByText('Invalid recipient. Check your list before sending the message').waitFor();
  await recipients.press('Backspace');
  await recipients.fill('06 39 98 00 01');
  await recipients.press('Enter');

  await composer.fill('Your shelves are ready');
  await dialog.getByRole('button', { name: 'Send', exact: true }).click();
  await page.getByRole('option', { name: 'London workshop' }).click();
  await page.keyboard.press('Enter');

  await page.getByText('Your message has been successfully sent').waitFor();
  await dialog.waitFor({ state: 'detached' });
  await ann.inbox
    .getByRole('listitem')
    .filter({ hasText: '+44 20 7946 0801' })
    .getByText('shelves are ready')
    .waitFor();
});

test('a user with only a landline is told so, on the page and by "New message"', async () => {
  const { categories } = await signInAs(program, 'landline', { path: '/messages' });
  await page.getByText('How would you like to send and receive SMS?').waitFor();
  await page.getByRole('button', { name: 'New message' }).click();
  await page.getByText('SMS features are not available on a landline number').waitFor();
  expect(await dialog.count()).toBe(0);

  // No unread message, which could never be read.
  expect(await ann.sendText(categories[0]?.virtualPhoneNumber.number ?? '', 'Hello?')).toBe('Not delivered');
});
