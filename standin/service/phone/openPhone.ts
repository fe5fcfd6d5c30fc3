import type { Browser, Locator, Page } from 'playwright-core';

/** A phone for tests, in a page of its own. While it hears no tone, `heard` gives "Silence". */
export interface TestPhone {
  page: Page;
  /** In hertz; by it the others know whom they hear. */
  tone: number;
  call: (number: string) => Promise<void>;
  answer: () => Promise<void>;
  /** Ends the call, or declines it while it rings. */
  hangUp: () => Promise<void>;
  /** Waits until the phone hears this tone. */
  hears: (tone: number) => Promise<void>;
  /** Waits until the phone says so, as in "Ready" or "Call ended". */
  says: (text: string) => Promise<void>;
  /** These three wait until the service has answered, and give what the phone then says: "Delivered" or "Not delivered". */
  sendText: (to: string, text: string) => Promise<string>;
  sendPicture: (to: string) => Promise<string>;
  leaveVoicemail: (to: string) => Promise<string>;
  /** The texts and pictures that it has received. */
  inbox: Locator;
}

/** Opens the phone with this number, which has to be registered before anybody can call it. */
export async function openPhone(
  browser: Pick<Browser, 'newPage'>,
  { origin }: { origin: string },
  number: string,
  { answersItself = false } = {},
): Promise<TestPhone> {
  const page = await browser.newPage();
  const says = (text: string) => page.getByRole('status').filter({ hasText: text }).first().waitFor();
  await page.goto(`${origin}/phone?number=${number.replace('+', '')}${answersItself ? '&answer=auto' : ''}`);
  await says('Ready');
  const send = async (to: string, action: string) => {
    await page.getByLabel('Number to write to').fill(to);
    await page.getByRole('button', { name: action }).click();
    return page.getByLabel('Delivery').filter({ hasText: 'delivered' }).innerText();
  };
  return {
    page,
    tone: Number.parseInt(await page.getByLabel('Sent tone').innerText(), 10),
    async call(to) {
      await page.getByLabel('Number to call').fill(to);
      await page.getByRole('button', { name: 'Call' }).click();
    },
    answer: () => page.getByRole('button', { name: 'Answer' }).click(),
    hangUp: () => page.getByRole('button', { name: /^(Hang up|Decline)$/ }).click(),
    // The measure may be off by a hertz.
    hears: (tone) =>
      page
        .getByLabel('Heard sound')
        .filter({ hasText: new RegExp(`^(${tone - 1}|${tone}|${tone + 1}) Hz`) })
        .waitFor(),
    says,
    async sendText(to, text) {
      await page.getByRole('textbox', { name: 'Text' }).fill(text);
      return send(to, 'Send a text');
    },
    sendPicture: (to) => send(to, 'Send a picture'),
    leaveVoicemail: (to) => send(to, 'Leave a voicemail'),
    inbox: page.getByRole('list', { name: 'Received messages' }),
  };
}
