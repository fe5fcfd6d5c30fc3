import type { Locator } from 'playwright-core';
import { expect, test } from 'vitest';
import { Refusal } from '#standin/service/requests.ts';
import { expectAccessible } from './expectAccessible.ts';
import { openPhones } from './openPhones.ts';
import { signInAs } from './signInAs.ts';
import { startProgram } from './startProgram.ts';
import { requestsTo, stepsOn } from './steps.ts';

const program = await startProgram();
const { page, load, service, desk } = program;
const { ann } = await openPhones(service);
const account = await signInAs(program, 'demo', {
  prepare: (demo) => demo.announcements.push('ANNOUNCEMENT_CATEGORY_SCHEDULING_PROMO'),
});

const SWITCH = 'POST /mobile/switch-category-status';
const SCHEDULE = 'POST /mobile/authenticated/category/v2/schedule';
const SEARCH = 'POST /mobile/kyc/address-autocomplete-street';
const SAVE_ADDRESS = 'POST /mobile/kyc/personal-address/save';

const menu = page.getByRole('complementary', { name: 'My numbers' });
const card = (name: string) => menu.getByRole('region', { name, exact: true });
const dialog = (name: string) => page.getByRole('dialog', { name, exact: true });
const ranges = page.getByTestId('category-scheduling-edit-range');
const range = (name: string) => page.getByRole('img', { name, exact: true });
const { press, pressByKey, see, seeNoDialog } = stepsOn(page);
const { sent } = requestsTo(service);
const getSwitch = (name: string) => menu.getByRole('switch', { name, exact: true });
/** The lever covers its checkbox. */
const flip = (name: string) => getSwitch(name).locator('..').click();

/** Moves the mouse to a time of a day; Monday is 0. */
async function pointAt(weekday: number, hours: number, minutes = 0) {
  const cell = await page
    .getByTestId('category-scheduling-edit-cell')
    .nth(hours * 7 + weekday)
    .boundingBox();
  if (!cell) throw new Error('The grid is not shown');
  await page.mouse.move(cell.x + cell.width / 2, cell.y + 2 + (cell.height * minutes) / 60, { steps: 4 });
}

/** On a busy machine a click can last long enough to count as a hold, which changes nothing. */
async function clickAway(bar: Locator) {
  const name = await bar.getAttribute('aria-label');
  await expect
    .poll(async () => {
      await bar.click();
      return range(name ?? '').count();
    })
    .toBe(0);
}

test('the menu lists the numbers, and stays minimized in the settings and after a restart', async () => {
  await see('Greeting calls ring on this number', card('Accueil'));
  expect(await menu.getByRole('heading', { level: 3 }).allTextContents()).toEqual([
    'Salon de Lille',
    'Accueil',
    'Bruxelles',
    'London workshop',
    'Permanence',
  ]);
  await see('+33 7 57 59 00 01', card('Accueil'));
  await see('Expired', card('Salon de Lille'));
  await see('Expired number, it will be automatically deleted in 18 days', card('Salon de Lille'));

  const squares = () => menu.getByRole('img').allTextContents();
  await press('Collapse');
  await expect.poll(squares).toEqual(['S', 'A', 'B', 'L', 'P']);
  await load('/settings/account');
  await page.getByRole('link', { name: 'Preferences' }).waitFor();
  expect(await page.getByRole('link', { name: 'Open Source Licences' }).count()).toBe(0);
  await load('/calls');
  await expect.poll(squares).toEqual(['S', 'A', 'B', 'L', 'P']);
  await press('Expand');
});

test('calls go to the voicemail while they are off, and ring again when they are on', async () => {
  await press('Options', card('Accueil'));
  await flip('Calls of Accueil');
  await see('Calls routed to voicemail', card('Accueil'));
  expect(sent(SWITCH)).toEqual([
    { categoryId: 'category-1', enable: true, callEnable: false, messageEnable: true, voicemailEnable: true },
  ]);
  await flip('Voicemails of Accueil');
  await see('Calls are turned off', card('Accueil'));
  await see('Voicemails are turned off', card('Accueil'));

  await flip('Calls of Accueil');
  await expect.poll(() => getSwitch('Calls of Accueil').isChecked()).toBe(true);
  await ann.call('+33757590001');
  await page.getByRole('button', { name: 'Answer' }).waitFor();
  await ann.hangUp();
  await page.getByRole('button', { name: 'Answer' }).waitFor({ state: 'detached' });
});

test('a busy card answers no key, and a refused switch is told once and shows the stored value', async () => {
  const countBefore = sent(SWITCH).length;
  const held = service.interruptions.holdNext(SWITCH);
  await getSwitch('Voicemails of Accueil').press('Space');
  await held.arrived;
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.press('Space');
  held.release();
  await expect.poll(() => card('Accueil').getAttribute('aria-busy')).toBeNull();
  expect(sent(SWITCH)).toHaveLength(countBefore + 1);

  service.interruptions.failNext(SWITCH, new Refusal(400, { code: 'busy', description: 'Not just now' }));
  await page.keyboard.press('Space');
  await see('Not just now');
  expect(await getSwitch('Messages of Accueil').isChecked()).toBe(true);
  expect(await getSwitch('Voicemails of Accueil').isChecked()).toBe(true);
});

test('the first number that is switched off offers a schedule, and the second does not', async () => {
  await flip('Number Bruxelles');
  await press('Try now', dialog('Try Zelvo Scheduling'));
  await press('Cancel', dialog('Bruxelles'));
  await seeNoDialog();

  await flip('Number Accueil');
  await see('Calls routed to voicemail', card('Accueil'));
  expect(await page.getByRole('dialog').count()).toBe(0);
  expect(sent('POST /mobile/confirm-user-announcement')).toEqual([
    { announcement: 'ANNOUNCEMENT_CATEGORY_SCHEDULING_PROMO' },
  ]);
});

test('"Turn ON" on the dial pad moves the switch of the card', async () => {
  const dialPad = page.getByRole('dialog');
  await press('Make a call');
  await dialPad.locator('input[type=tel]').fill('+33639980001');
  await dialPad.getByRole('button', { name: /Accueil|London workshop/ }).click();
  await page.getByRole('option', { name: 'Accueil' }).click();
  await press('Make a call', dialPad);
  await press('Turn ON');
  await page.getByText('Calls are turned OFF').waitFor({ state: 'detached' });
  await press('Close', dialPad);
  await seeNoDialog();
  expect(await getSwitch('Number Accueil').isChecked()).toBe(true);
});

test('a number gets another name and another colour', async () => {
  const rename = async (text: string, key: string) => {
    await press('Rename Accueil');
    await page.getByRole('textbox', { name: 'Rename Accueil' }).fill(text);
    await page.keyboard.press(key);
  };
  await rename('Dropped', 'Escape');
  await rename('', 'Enter');
  await rename('Accueil', 'Enter');
  await rename('Standard', 'Enter');
  await card('Standard').waitFor();
  expect(sent('POST /mobile/update-category')).toEqual([{ id: 'category-1', color: '#3A5ED6', name: 'Standard' }]);

  await press('Colour of Standard');
  await press('Colour 3 of Standard');
  await menu.getByRole('button', { name: 'Colour of Standard', expanded: false }).waitFor();
  expect(sent('POST /mobile/update-category-core')).toEqual([
    { categoryId: 'category-1', colorType: 'COLOR_TYPE_3', color: '#0C7A54', name: 'Standard' },
  ]);

  await press('Make a call');
  await page.getByRole('dialog').getByText('Standard').first().waitFor();
  await press('Close', page.getByRole('dialog'));
  await seeNoDialog();
});

test('a first week is drawn, looked over and saved', async () => {
  await press('Setup', card('Standard'));
  await see('Europe/Paris', dialog('Standard'));
  await expect.poll(() => ranges.count()).toBe(10);
  await expectAccessible(page);

  await pointAt(5, 10);
  await page.mouse.down();
  await pointAt(5, 8, 10);
  await page.getByRole('tooltip', { name: '08:00 - 10:15' }).waitFor();
  await page.mouse.up();
  await clickAway(range('Mon 14:00 - 18:00'));

  await press('Continue');
  await see('38 h 15 min');
  await see('Off', page.getByTestId('category-scheduling-summary-day').last());
  await expectAccessible(page);
  await press('Back to editing');
  await range('Sat 08:00 - 10:15').waitFor();
  expect(await range('Mon 14:00 - 18:00').count()).toBe(0);

  await press('Continue');
  await press('Save');
  await see('Scheduling is active');
  const morning = { from: '09:00', until: '13:00', enabled: true };
  const workday = [morning, { from: '14:00', until: '18:00', enabled: true }];
  expect(sent(SCHEDULE)).toEqual([
    {
      categoryId: 'category-1',
      enabled: true,
      type: 'CUSTOM',
      schedule: [
        { day: 'MONDAY', timeRanges: [morning] },
        ...['TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY'].map((day) => ({ day, timeRanges: workday })),
        { day: 'SATURDAY', timeRanges: [{ from: '08:00', until: '10:15', enabled: true }] },
        { day: 'SUNDAY', timeRanges: [{ from: '00:00', until: '00:00', enabled: false }] },
      ],
    },
  ]);
  await seeNoDialog();
  await card('Standard')
    .getByText(/^(ON|OFF): \d\d\/\d\d at \d\d:\d\d$/)
    .waitFor();
  expect(await getSwitch('Scheduling of Standard').isChecked()).toBe(true);
  expect(await card('Standard').getByText('Timezone change').count()).toBe(0);
  await expectAccessible(page);
});

test('ranges join, a refused week can be saved again, and an empty one cannot be saved', async () => {
  await press('Scheduling', card('Standard'));
  const morning = range('Tue 09:00 - 13:00');
  await morning.hover();
  const { height = 0 } = (await morning.boundingBox()) ?? {};
  await morning.hover({ position: { x: 20, y: height - 2 } });
  await page.mouse.down();
  await page.waitForFunction(() => document.body.style.cursor === 'ns-resize');
  await pointAt(1, 14);
  await page.mouse.up();
  await range('Tue 09:00 - 18:00').waitFor();
  expect(await ranges.count()).toBe(9);

  await press('Continue');
  service.interruptions.failNext(SCHEDULE, new Refusal(400, { code: 'busy', description: 'The planner is away' }));
  await press('Save');
  await see('The planner is away');
  await pressByKey('Save');
  await seeNoDialog();
  expect(account.schedules['category-1']?.schedule[1]?.timeRanges).toEqual([
    { from: '09:00', until: '18:00', enabled: true },
  ]);

  await press('Scheduling', card('Standard'));
  await ranges.first().waitFor();
  while ((await ranges.count()) > 0) await clickAway(ranges.first());
  expect(await page.getByRole('button', { name: 'Continue' }).isDisabled()).toBe(true);
  await press('Cancel');
  await seeNoDialog();
});

test('a drag goes on outside the dialog, and leaves no cursor behind when Escape ends it', async () => {
  await press('Scheduling', card('Standard'));
  await ranges.first().hover();
  await pointAt(6, 10);
  await page.mouse.down();
  const bottom = await page.evaluate(() => innerHeight - 1);
  for (let x = 1; x < 20; x += 1) await page.mouse.move(x, bottom);
  await page.mouse.up();
  await range('Sun 10:00 - 24:00').hover();

  await pointAt(5, 18);
  await page.mouse.down();
  await page.waitForFunction(() => document.body.style.cursor === 'ns-resize');
  await page.keyboard.press('Escape');
  await seeNoDialog();
  expect(await page.evaluate(() => document.body.style.cursor)).toBe('');
  await page.mouse.up();
});

test('the editor begins with the week that another device has saved meanwhile, and the card shows it', async () => {
  const stored = account.schedules['category-1'];
  if (!stored) throw new Error('The number has no schedule');
  stored.schedule = [{ day: 'SUNDAY', timeRanges: [{ from: '10:00', until: '12:00', enabled: true }] }];
  await press('Scheduling', card('Standard'));
  await range('Sun 10:00 - 12:00').waitFor();
  expect(await ranges.count()).toBe(1);
  await press('Cancel');
  await seeNoDialog();

  stored.schedule = [{ day: 'MONDAY', timeRanges: [{ from: '07:00', until: '11:00', enabled: true }] }];
  account.pushes.add('CATEGORY_CHANGE_V3', { category: account.categories.find(({ id }) => id === 'category-1') });
  await card('Standard').getByRole('button', { name: 'Weekly hours of Standard' }).hover();
  await page.getByRole('tooltip', { name: /^Mon:\s*07:00 - 11:00/ }).waitFor();
});

test('a schedule from another time zone warns, until it is saved again here', async () => {
  await see('Timezone change', card('London workshop'));
  await card('London workshop').getByRole('button', { name: 'Timezone change' }).hover();
  await page.getByRole('tooltip', { name: /^This schedule uses a different timezone \(GMT\+0[01]:00\)$/ }).waitFor();
  await card('London workshop').getByRole('button', { name: 'Timezone change' }).press('Tab');
  await page.getByRole('tooltip', { name: /^Mon:.*Tue:.*Wed:.*Thu:.*Fri:.*Sat:.*Sun:/ }).waitFor();

  const saveUnchanged = async () => {
    await press('Scheduling', card('London workshop'));
    await press('Continue');
    await press('Save');
    await seeNoDialog();
  };
  const countBefore = sent(SCHEDULE).length;
  await press('Options', card('London workshop'));
  await saveUnchanged();
  await card('London workshop').getByText('Timezone change').waitFor({ state: 'detached' });
  await saveUnchanged();
  expect(sent(SCHEDULE)).toHaveLength(countBefore + 1);
});

test('pushes add, change and delete cards, and the editor of a deleted number closes', async () => {
  const [first] = account.categories;
  if (!first) throw new Error('The account has no number');
  const category = {
    ...first,
    id: 'new',
    name: 'Nantes',
    scheduling: undefined,
    virtualPhoneNumber: { ...first.virtualPhoneNumber, number: '+33757590099' },
  };
  account.categories.unshift(category);
  account.pushes.add('CATEGORY_V3', { createdCategories: [category] });
  account.pushes.add('CATEGORY_CHANGE_V3', { category: { ...category, isPrivate: true } });
  account.pushes.add('GREETING_FORWARD', {});
  await see('Private mode', card('Nantes'));
  await see('Greeting calls ring on this number', card('Nantes'));

  await press('Options', card('Nantes'));
  await press('Setup', card('Nantes'));
  await ranges.first().waitFor();
  account.categories.shift();
  account.pushes.add('CATEGORY_DELETE', { deletedCategories: ['new'] });
  await seeNoDialog();
  expect(await card('Nantes').count()).toBe(0);
});

test('a week that cannot be loaded is told once, and the default week is not offered in its place', async () => {
  await page.route(/v2\/schedule\?categoryId=category-5/, (route) => route.abort());
  await load();
  await press('Options', card('Permanence'));
  await press('Scheduling', card('Permanence'));
  await page.getByRole('alert').filter({ hasText: /./ }).waitFor();
  await dialog('Permanence').getByRole('progressbar').waitFor();
  expect(await page.getByRole('button', { name: 'Continue' }).isDisabled()).toBe(true);
  await page.unrouteAll();
});

test('in French the week runs from Lun to Dim', async () => {
  await signInAs(program, 'demo', { language: 'FR' });
  // It comes last, and moves the cards below.
  await see("Les appels d'accueil sonnent sur ce numéro");
  await page.getByRole('button', { name: 'Horaires de London workshop' }).hover();
  await page.getByRole('tooltip', { name: /^Lun:.*Mar:.*Mer:.*Jeu:.*Ven:.*Sam:.*Dim:/ }).waitFor();
});

test('blocked, landline and trial numbers offer only what they can do', async () => {
  const { kyc } = await signInAs(program, 'numbers');
  await see('KYB', card('Anvers'));
  expect(await card('Anvers').getByRole('switch').or(card('Anvers').getByText('Options')).count()).toBe(0);
  await see('Expired number, it will be automatically deleted soon', card('Foire de Nantes'));
  await card('Chantier')
    .getByText(/^Subscription ends on \d\d\/\d\d\/\d{4}$/)
    .waitFor();

  await press('Options', card('Atelier'));
  expect(await getSwitch('Messages of Atelier').isDisabled()).toBe(true);

  const countBefore = sent(SWITCH).length;
  await press('Options', card('Essai'));
  await flip('Messages of Essai');
  await page.getByRole('tooltip', { name: "Messaging isn't available during the Free Trial" }).waitFor();
  expect(await getSwitch('Messages of Essai').isChecked()).toBe(false);
  expect(sent(SWITCH)).toHaveLength(countBefore);

  // The business is verified while the user is in another window.
  Object.assign(kyc, { kycRequired: false, countriesToValidate: [] });
  await page.evaluate(() => window.dispatchEvent(new Event('focus')));
  await card('Anvers').getByText('Options').waitFor();
});

test('a private user without Premium meets the paywall, and gets new numbers on the web site', async () => {
  await signInAs(program, 'starter');
  await press('+ Get new number', menu);
  await expect.poll(() => desk.opened).toEqual(['https://zelvo.example/']);

  await press('Options', card('Accueil'));
  await press('Setup');
  await dialog('Premium feature').waitFor();
  await expectAccessible(page);
  await press('Upgrade', dialog('Premium feature'));
  await page.waitForURL('**/premium/upgrade');
});

test('announcements come one after the other, and none comes back', async () => {
  const consumer = await signInAs(program, 'private');
  consumer.announcements = ['ANNOUNCEMENT_CATEGORY_SCHEDULING', 'ANNOUNCEMENT_NOISE_CANCELLATION'];
  await load();
  await press('Try now', dialog('Zelvo Scheduling is out!'));
  await press('Cancel', dialog('Accueil'));
  await page.getByRole('dialog', { name: /noise/i }).waitFor();
  await page.keyboard.press('Escape');
  await seeNoDialog();
  expect(consumer.announcements).toEqual(['ANNOUNCEMENT_NOISE_CANCELLATION']);
  consumer.announcements = [];
});

test('an address is found, chosen and confirmed, and the banner goes', async () => {
  await see('Action required: Verify your address');
  await press('Open my personal data');
  const field = page.getByRole('combobox', { name: 'Postal address' });
  await field.and(page.locator(':focus')).waitFor();
  await page.keyboard.type('12');
  await press('Confirm address');
  await see('Please, select an address from the list to continue.');
  await expectAccessible(page);

  await field.fill('12 rue du Pont');
  await page.getByRole('option', { name: 'Pont-Neuf' }).click();
  expect(sent(SEARCH)).toEqual([{ query: '12 rue du Pont', limit: 10, countryIsoCode: 'FR' }]);
  await page.getByRole('checkbox', { name: 'I confirm' }).check();
  service.interruptions.cutNext(SAVE_ADDRESS);
  await press('Confirm address');
  // The service has the address, and asks for no other. The user does not know that.
  await page.getByText('Action required: Verify your address').waitFor({ state: 'detached' });
  await press('Confirm address');
  await seeNoDialog();
  const address = {
    countryIsoCode: 'FR',
    categoryId: 'category-1',
    address_line: '12 rue du Pont-Neuf',
    postcode: '44000',
    city: 'Nantes',
  };
  expect(sent(SAVE_ADDRESS)).toEqual([address, address]);
});

test('the cards of a private user lead to the plans and to the renewal', async () => {
  await menu.getByRole('button', { name: /^Balance: \d/ }).waitFor();
  await press('Options', card('Accueil'));
  await press('Number info');
  await page.waitForURL('**/settings/plans#numbers');
  await load('/calls');
  await press('Re-subscribe', card('Salon de Lille'));
  await page.waitForURL('**/purchase');
});
