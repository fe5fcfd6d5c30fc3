/*
 * Tries the task list against the service: paging, filters, creating, moving, deleting, calling
 * and turning overdue. Before each test the account gets a fresh set of twelve tasks and the page
 * is loaded anew, so counts such as "1-5 of 12" start from the same place. Steps act on the page,
 * then the test compares the rows with the last request or with the account's tasks.
 */
import { beforeEach, expect, test } from 'vitest';
import { createTasks } from '#standin/service/demo/tasks.ts';
import { Refusal } from '#standin/service/requests.ts';
import { expectAccessible } from './expectAccessible.ts';
import { startCalls } from './startCalls.ts';
import { requestsTo, stepsOn } from './steps.ts';

const { page, load, service, account, elodie } = await startCalls();

const dialog = page.getByRole('dialog');
const rows = page.getByRole('table', { name: 'Tasks' }).locator('tbody tr');
const time = page.getByTestId('tasks-date-time-picker-time-input');
const { button, press, see } = stepsOn(page);
const { lastSent } = requestsTo(service);
/**
 * When the focused element disappears, the browser falls back to the body, so the body here means
 * that the focus was lost.
 */
const hasFocus = () => page.evaluate(() => document.activeElement !== document.body);

/**
 * Days beyond the end of a month roll over: on 31 January, one day ahead is day 32, which becomes
 * 1 February.
 */
const inDays = (days: number) => new Date(new Date().setDate(new Date().getDate() + days));
const setDate = (days: number) =>
  dialog.getByRole('textbox', { name: 'Date' }).fill(inDays(days).toLocaleDateString('en-GB'));

async function chooseFromMenu(taskId: string, item: string) {
  await page.getByTestId(`tasks-list-row-actions-menu-trigger-${taskId}`).press('Enter');
  await page.getByRole('menuitem', { name: item, exact: true }).press('Enter');
}

beforeEach(async () => {
  // Comes before `load`, so that the page reads the new tasks and not those that the last test
  // changed.
  account.tasks = createTasks(account.contacts);
  await load('/tasks');
  await see('1-5 of 12');
});

test('the pages follow their cursors, and deleting the last page leads back to the one before', async () => {
  await expectAccessible(page, 'main');

  await press('Next page');
  await rows.getByText('10:00').waitFor();
  // The second page is asked for by the last task of the first one, "task-5", not by a page
  // number.
  expect(lastSent('/mobile/task/list')).toEqual({ sort: 'dueAt', sortDir: 'ASC', offsetId: 'task-5', limit: 5 });
  // Matches only if the button has kept the focus, so that a keyboard user can go on paging.
  await button('Next page').and(page.locator(':focus')).press('Enter');
  await see('11-12 of 12');

  await rows.first().click();
  await rows.last().click();
  await see('2/2 tasks selected');
  await press('Delete selected tasks');
  await see('Delete 2 tasks');
  await press('Delete');
  // Of 12 tasks 10 are left. The third page began at 11 and no longer exists, so the second one is
  // shown.
  await see('6-10 of 10');
  await expect.poll(hasFocus).toBe(true);
});

test('filters narrow the list, empty the selection, and can be reset', async () => {
  await rows.first().click();
  await press('All statuses');
  // "Overdue" also stands in the rows; the second condition keeps to the filter's dialog.
  await page.getByText('Overdue').and(page.locator('[role=dialog] *')).click();
  await page.keyboard.press('Escape');
  await see('1-2 of 2');
  expect(lastSent('/mobile/task/list')).toMatchObject({ taskStatuses: ['OVERDUE'] });

  await page.getByRole('checkbox', { name: 'Select all tasks' }).click();
  await press('Mark selected tasks as completed');
  // The two tasks are completed now and no longer match the filter, which is still on.
  await see('No tasks found');
  await press('Reset filters');
  await see('1-5 of 12');
  await chooseFromMenu('task-3', 'Unmark as completed');
  await expect
    .poll(() => lastSent('/mobile/task/update'))
    .toEqual({ tasks: [{ id: 'task-3', taskStatus: 'OVERDUE' }] });
});

test('a new task keeps its values through a refusal', async () => {
  await press('Add task');
  await setDate(1);
  await time.fill('09:05');
  // Date and time are filled in, but nobody to call has been chosen yet.
  expect(await button('Create task').isDisabled()).toBe(true);
  await dialog.getByPlaceholder('Search').fill('0639980002');
  await dialog.getByText('+33 6 39 98 00 02').click();

  service.interruptions.failNext(
    'POST /mobile/task/create',
    new Refusal(209, { code: 'refused', description: 'Not today' }),
  );
  await press('Create task');
  await see('Not today');
  // Nothing is typed again: the refused form must still hold its values, and its button the focus.
  await button('Create task').and(page.locator(':focus')).press('Enter');
  await see('1-5 of 13');
  expect(account.tasks.at(-1)).toMatchObject({
    targetNumber: '+33639980002',
    taskType: 'CALL',
    date: inDays(1).toLocaleDateString('sv'),
    time: '09:05:00',
  });
});

test('an answer that comes after "Cancel" leaves the next dialog open, with what was typed', async () => {
  const { interruptions } = service;
  await chooseFromMenu('task-3', 'Reschedule');
  await setDate(1);
  // The hold must be set before the click. `arrived` tells that the request is under way, and its
  // answer waits for `release`.
  const move = interruptions.holdNext('POST /mobile/task/update');
  await press('Save');
  await move.arrived;
  await press('Cancel');

  await chooseFromMenu('task-1', 'Delete task');
  move.release();
  // Shows that the late answer has been handled. The delete dialog must have survived it, since
  // the next click is made there.
  await rows.filter({ hasText: '11:15' }).getByText('Upcoming').waitFor();
  const deletion = interruptions.holdNext('POST /mobile/task/delete');
  await press('Delete');
  await deletion.arrived;
  await press('Cancel');

  await chooseFromMenu('task-4', 'Reschedule');
  await time.fill('07:07');
  deletion.release();
  await see('1-5 of 11');
  // The late deletion brings the list from 12 to 11, but must not touch the time typed meanwhile.
  expect(await time.inputValue()).toBe('07:07');
  await press('Cancel');

  const fillNewTask = async () => {
    await press('Add task');
    await setDate(1);
    await time.fill('09:05');
    await dialog.getByPlaceholder('Search').fill('0639980002');
    await dialog.getByText('+33 6 39 98 00 02').click();
  };
  await fillNewTask();
  const creation = interruptions.holdNext('POST /mobile/task/create');
  await press('Create task');
  await creation.arrived;
  await press('Cancel');
  await fillNewTask();
  creation.release();
  // The first creation brings 11 back to 12 while the second form is open. Sending that form then
  // makes 13.
  await see('1-5 of 12');
  await press('Create task');
  await see('1-5 of 13');
});

test('an overdue task that is moved to tomorrow is planned again', async () => {
  await chooseFromMenu('task-3', 'Reschedule');
  expect(await button('Save').isDisabled()).toBe(true);
  await setDate(1);
  await press('Save');
  await rows.filter({ hasText: '11:15' }).getByText('Upcoming').waitFor();
  // Only the date was changed, so the time is still that of the old task.
  expect(lastSent('/mobile/task/update')).toMatchObject({
    tasks: [{ id: 'task-3', taskStatus: 'PLANNED', time: '11:15' }],
  });
});

test('the call task of a contact rings that contact', async () => {
  await rows.filter({ hasText: 'Élodie' }).getByRole('button', { name: 'Call', disabled: false }).click();
  await elodie.says('Called by');
  await press('End call');
  await elodie.says('Call ended');
});

// The clock stays with the page, so this journey comes last.
test('a planned task turns overdue without a request, and a time of today that has passed is refused', async () => {
  // The page's clock starts tomorrow at 09:00:20, and is set before `load` so that the program
  // never sees the real time. The 09:00 task still counts as upcoming in its own minute; 70
  // seconds later, at 09:01:30, it is overdue.
  await page.clock.install({ time: inDays(1).setHours(9, 0, 20) });
  await load('/tasks');
  const row = rows.filter({ hasText: '09:00' });
  await row.getByText('Upcoming').waitFor();
  // Emptied so that any request for the list after this would show below.
  service.received.length = 0;
  await page.clock.runFor(70_000);
  await row.getByText('Overdue').waitFor();
  expect(lastSent('/mobile/task/list')).toBeUndefined();

  await press('Add task');
  // Counted by the test's own clock, one day ahead is today for the page, where 08:00 has already
  // passed.
  await setDate(1);
  await time.fill('08:00');
  await see('Select a time in the future');
});
