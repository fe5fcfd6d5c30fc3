import { expect, test } from 'vitest';
import { hearsSomeone } from './listenToProgram.ts';
import { openPage, PAGES, switchToFrench } from './pages.ts';
import { startCalls } from './startCalls.ts';
import { stepsOn } from './steps.ts';

const { page, service, account, userNumber, ann, ben, user } = await startCalls();

const main = page.getByRole('main');
const { button, press, skipTags } = stepsOn(page);
const numberCard = (name: string) => page.getByRole('complementary').getByRole('region', { name, exact: true });
const contactForm = page.getByRole('dialog', { name: 'Edit contact' });
const mute = page.getByTestId('sip-calls-list-item-button-feature-mute-root');
const endCall = button(/^(End call|Mettre fin à l'appel)$/);

async function answer(phone: typeof ann) {
  await phone.call(userNumber);
  await press('Answer');
  await user.hears(phone.tone);
}

/** A trial click passes only where the button shows, is enabled, and nothing covers it. */
async function expectControlsInReach() {
  await mute.click({ trial: true });
  await endCall.click({ trial: true });
}

async function expectTalkWith(phone: typeof ann) {
  await expectControlsInReach();
  await user.hears(phone.tone);
  await hearsSomeone(phone);
}

/** Whether nothing covers the beginning of the focused control. */
function isFocusInSight() {
  const focused = document.activeElement;
  const { left = 0, top = 0, height = 0 } = focused?.getBoundingClientRect() ?? {};
  return focused?.contains(document.elementFromPoint(left + 1, top + height / 2));
}

async function hangUp(phone: typeof ann) {
  await endCall.click();
  await phone.says('Call ended');
}

async function editContact(firstName: string) {
  await openPage(page, '/contacts');
  await main.getByRole('list', { name: 'Contacts' }).getByRole('listitem').getByRole('button').first().click();
  await press('Edit contact');
  await contactForm.getByLabel('First name').fill(firstName);
}

async function saveContact(firstName: string) {
  await press('Save changes');
  await contactForm.waitFor({ state: 'detached' });
  expect(account.contacts.map((contact) => contact.firstName)).toContain(firstName);
}

test('a call is answered and ends over the contact form, which keeps what is typed; its details come afterwards', async () => {
  await editContact('Aali');
  await answer(ben);
  await expectTalkWith(ben);
  await contactForm.getByLabel('First name').press('End');
  await page.keyboard.type('yah');
  await ben.hangUp();
  await button('Call details').waitFor();
  await page.keyboard.type(' B.');
  expect(await page.getByRole('dialog').count()).toBe(1);
  await saveContact('Aaliyah B.');
  await skipTags();
});

test('a call is answered over the schedule editor, which keeps the changed week', async () => {
  const ranges = page.getByTestId('category-scheduling-edit-range');
  const readWeek = () =>
    ranges.evaluateAll((all) => all.map((range) => range.outerHTML.match(/aria-label="(.*?)"/)?.[1]));
  await numberCard('Permanence').getByRole('button', { name: 'Options' }).press('Enter');
  await numberCard('Permanence').getByRole('button', { name: 'Scheduling', exact: true }).press('Enter');
  await ranges.first().waitFor();
  const savedCount = await ranges.count();
  // On a busy machine a click can last long enough to count as a hold, which changes nothing.
  await expect
    .poll(async () => {
      await ranges.first().click();
      return ranges.count();
    })
    .toBeLessThan(savedCount);
  const week = await readWeek();

  await answer(ben);
  expect(await readWeek()).toEqual(week);
  await press('Cancel');
  await hangUp(ben);
  await skipTags();
});

test('a call is answered over the wrap-up, and stays in reach over the three popups of a campaign', async () => {
  const wrapUp = page.getByTestId('power-dialer-wrap-up');
  const note = wrapUp.getByRole('textbox', { name: /notes/i });
  const choose = async (select: string, name: string) => {
    await page.getByTestId(`power-dialer-wrap-up-${select}`).click();
    await page.getByRole('option', { name, exact: true }).click();
  };
  await openPage(page, '/power-dialer');
  await button('Start dialing').first().click();
  await press('Start calling');
  await ann.answer();
  await user.hears(ann.tone);
  // A refused hold makes the call drop.
  service.state.sip.faults.add({ method: 'INVITE', fault: 481 });
  await press('Put call on hold');
  const dropped = page.getByRole('dialog', { name: 'Call dropped' });
  await dropped.waitFor();

  await answer(ben);
  await expectTalkWith(ben);
  expect(await dropped.isVisible()).toBe(true);
  await hangUp(ben);

  // The details of Ben's call come above the popup, and not during the next call.
  await skipTags();
  await press('Redial last prospect');
  await ann.answer();
  await user.hears(ann.tone);
  await ann.hangUp();
  await wrapUp.getByRole('button', { name: 'Devis' }).click();
  await note.fill('Wants a quote');
  await choose('pitch-stage', 'Fully argued');

  await answer(ben);
  await expectTalkWith(ben);
  expect(await note.inputValue()).toBe('Wants a quote');
  await wrapUp.getByRole('button', { name: 'Devis', pressed: true }).waitFor();
  await wrapUp.getByText('Fully argued').waitFor();

  await choose('outcome', 'Lost');
  await press('Save & Continue');
  const preCall = page.getByTestId('power-dialer-pre-call');
  await preCall.getByText('Barnaby Quillstone').waitFor();
  await expectTalkWith(ben);
  await hangUp(ben);
  await skipTags();
  await preCall.getByRole('button', { name: 'Stop campaign' }).click();
});

test('a call goes on while the user opens every page, writes, edits, and changes the settings', async () => {
  await answer(ann);
  for (const path of PAGES.demo) {
    await openPage(page, path);
    await expectControlsInReach();
  }
  await expectTalkWith(ann);

  await openPage(page, '/settings/security');
  await main.getByRole('button', { name: 'Show password' }).first().press('Tab');
  await expect.poll(() => page.evaluate(isFocusInSight)).toBe(true);
  await main.evaluate((scroller) => scroller.scrollTo({ top: 0 }));
  await main.getByText('New password', { exact: true }).click();
  expect(await main.evaluate(({ scrollTop }) => scrollTop)).toBe(0);

  await openPage(page, '/messages');
  // The call's card leaves room for the last number.
  await page.getByRole('complementary').getByRole('button', { name: 'Options' }).last().click({ trial: true });
  await ben.sendText(userNumber, 'Are you there?');
  await main.getByRole('button', { name: 'Are you there?' }).click();
  await page.getByRole('textbox', { name: 'Write a message...' }).fill('On the phone');
  await page.keyboard.press('Enter');
  await ben.inbox.getByText('On the phone').waitFor();
  await expectTalkWith(ann);

  await editContact('Aarav');
  await saveContact('Aarav');

  await page.getByRole('switch', { name: 'Number Bruxelles' }).press('Space');
  await numberCard('Bruxelles').getByText('Calls routed to voicemail').waitFor();
  await expectTalkWith(ann);

  await switchToFrench(page);
  await expectTalkWith(ann);
  await endCall.click();
  await ann.says('Call ended');
});
