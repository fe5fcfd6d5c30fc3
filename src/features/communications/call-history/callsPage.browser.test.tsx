import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { type Locator, page, userEvent } from 'vitest/browser';
import { setCallTags } from '#core/calls/call-tags/state.ts';
import { saveCallNotesDraft } from '#core/calls/drafts.ts';
import { addCallLogFromPush } from '#core/calls/operations.ts';
import { readCallLog } from '#core/calls/readers.ts';
import { removeCallLogsFromStore, updateCallLog } from '#core/calls/state.ts';
import type { CallLog } from '#core/calls/types.ts';
import { setContactsRequestStatus } from '#core/contacts/state.ts';
import { answerLater } from '#testing/answerLater.ts';
import { createCaller, office } from '#testing/caller.ts';
import { createTestStore, type TestStoreOptions } from '#testing/createTestStore.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import CallsPage from '../CallsPage.tsx';

const createCall = (id: string, fields: Partial<CallLog> = {}) =>
  readCallLog({
    id,
    callId: `call ${id}`,
    categoryId: office.id,
    secondPartyPhone: '33612345678',
    startedAt: '2025-02-03T10:00:00Z',
    incoming: true,
    duration: 65,
    status: 'ANSWER',
    ...fields,
  }) as CallLog;

beforeEach(async () => {
  sessionStorage.clear();
  toastNotifications.reset();
  await page.viewport(1100, 800);
});

async function show(data: CallLog[], { services, allLoaded = true }: TestStoreOptions & { allLoaded?: boolean } = {}) {
  const statuses = { ...createTestStore().getState().callLogs.statuses, fetchCallLogs: 'SUCCEEDED' } as const;
  const state = { ...createCaller().state, callLogs: { data, allLoaded, statuses } };
  const { store } = await renderApp(
    <div style={{ height: 760 }}>
      <CallsPage />
    </div>,
    { state, services },
  );
  return store;
}

const rows = page.getByRole('list', { name: 'Calls' }).getByRole('button');
const noteField = page.getByRole('textbox', { name: /notes/i });
const button = (name: string) => page.getByRole('button', { name, exact: true });
const addNoteTo = async (row: Locator) => {
  await row.click();
  await page.getByText('+ Add call notes').click();
};
const see = (text: string) => expect.element(page.getByText(text).last()).toBeVisible();

const greetingNumber = '+33757590001';
test.each<{ call: string; fields: Partial<CallLog>; row: string; notice: string }>([
  {
    call: 'a spam call to a greeting',
    fields: { status: 'FRAUD', greeting: { greetingNumber } },
    row: 'Call not delivered',
    notice: 'identified as potential spam',
  },
  {
    call: 'a missed call to a greeting',
    fields: { status: 'IVR', greeting: { greetingNumber } },
    row: 'Greeting',
    notice: 'The callback will be initiated from greeting number +33 7 57 59 00 01',
  },
  {
    call: 'a call that a colleague returned',
    fields: { duration: 0, greeting: { greetingNumber, callbackPhoneNumber: '33700000000' } },
    row: 'Greeting',
    notice: 'Called back by +33 7 00 00 00 00',
  },
  {
    call: 'a call that a colleague took',
    fields: { duration: 0, greeting: { greetingNumber, answeredUserName: 'Joris' } },
    row: 'Greeting',
    notice: 'Call was answered by Joris',
  },
  {
    call: 'a transferred call',
    fields: { isTransferredCall: true, transfereeNumber: '33700000000' },
    row: 'Unknown',
    notice: 'This call was transferred to +33 7 00 00 00 00',
  },
])('$call has its badge and one notice', async ({ fields, row, notice }) => {
  await show([createCall('1', fields)]);
  await expect.element(rows).toHaveTextContent(row);
  await rows.click();
  await see(notice);
  expect(page.getByText(/spam|callback|Called back|answered by|transferred to/).elements()).toHaveLength(1);
});

test('the filter loads pages until a missed call turns up, and drops a selection that it hides', async () => {
  const createPage = (name: string) => Array.from({ length: 50 }, (_, index) => createCall(`${name} ${index}`));
  const fetchCallLogs = vi
    .fn()
    .mockResolvedValueOnce(createPage('second'))
    .mockResolvedValue([createCall('missed', { duration: 0 })]);
  await show(createPage('first'), { allLoaded: false, services: { callLogsService: { fetchCallLogs } } });
  await rows.first().click();
  await see('1min 5sec');
  await page.getByText('Missed calls').click();

  await see('See your call details here');
  await expect.element(rows.getByRole('img', { name: 'Missed call' })).toBeVisible();
  expect(fetchCallLogs).toHaveBeenCalledTimes(2);
});

test('a call that is selected just after the typing of a search stays selected, although the search hides it', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  await show([createCall('1'), createCall('2')]);
  const search = page.getByPlaceholder('Search');
  await search.fill('zzz');
  await rows.first().click();
  vi.advanceTimersByTime(500);
  await see('No results for “zzz”');
  await see('1min 5sec');

  await search.fill('zz');
  vi.advanceTimersByTime(500);
  await see('See your call details here');
});

test('a note being typed outlasts a change that takes its call off the list', async () => {
  const store = await show([createCall('1', { duration: 0, status: 'UNKNOWN' })]);
  await page.getByText('Missed calls').click();
  await addNoteTo(rows);
  await userEvent.keyboard('Call back');

  store.dispatch(updateCallLog('1', { duration: 65, status: 'ANSWER' }));
  await see('No missed calls');
  await expect.element(noteField).toHaveValue('Call back');
});

test('a half-written note is there when the user comes back to its call, and "Cancel" takes back what he adds', async () => {
  await show([createCall('1'), createCall('2')]);
  await addNoteTo(rows.first());
  await userEvent.keyboard('Call back');
  await rows.last().click();
  await addNoteTo(rows.first());
  await userEvent.keyboard(' on Monday');
  await expect.element(noteField).toHaveValue('Call back on Monday');

  await button('Cancel').click();
  await addNoteTo(rows.first());
  await expect.element(noteField).toHaveValue('Call back');
});

test('"Cancel" leaves a draft that was typed on the card of the call meanwhile', async () => {
  await show([createCall('1')]);
  await addNoteTo(rows);
  await userEvent.keyboard('Call');
  saveCallNotesDraft({ callId: 'call 1', notes: 'Call back', savedNote: '' });
  await button('Cancel').click();
  await addNoteTo(rows);
  await expect.element(noteField).toHaveValue('Call back');
});

test.each([
  { draft: 'Call back.', editor: 'Call back on Monday.' },
  { draft: 'Call him back\non Monday, at 10', editor: 'Call him back\non Monday, at 10' },
])('a saved note is edited as $editor after $draft was left unsaved', async ({ draft, editor }) => {
  const callNote = 'Call back on Monday.';
  await show([createCall('1', { callNote })]);
  saveCallNotesDraft({ callId: 'call 1', notes: draft, savedNote: callNote });
  await rows.click();
  await page.getByText(callNote).click();
  await expect.element(noteField).toHaveValue(editor);
});

test('a half-written note does not take the place of one that was saved later on another device', async () => {
  const store = await show([createCall('1'), createCall('2')]);
  await addNoteTo(rows.first());
  await userEvent.keyboard('Call');
  await rows.last().click();
  store.dispatch(updateCallLog('1', { callNote: 'Call back on Monday' }));
  await rows.first().click();
  await page.getByText('Call back on Monday').click();
  await expect.element(noteField).toHaveValue('Call back on Monday');
  await button('Cancel').click();
  await page.getByText('Call back on Monday').click();
  await expect.element(noteField).toHaveValue('Call back on Monday');
});

test('old calls that came without an id do not share a half-written note', async () => {
  await show([createCall('1', { callId: '' }), createCall('2', { callId: '' })]);
  await addNoteTo(rows.first());
  await userEvent.keyboard('Call back');
  await addNoteTo(rows.last());
  await expect.element(noteField).toHaveValue('');
});

test('in a low window the editor of a note opens with its buttons in sight', async () => {
  await page.viewport(1100, 400);
  await show([createCall('1')]);
  await addNoteTo(rows);
  await expect.element(button('Save')).toBeInViewport({ ratio: 1 });
});

test('a call that is missed while the page is shown counts as seen once the user is in the window', async () => {
  const hasFocus = vi.spyOn(document, 'hasFocus').mockReturnValue(false);
  onTestFinished(() => hasFocus.mockRestore());
  const store = await show([]);
  await see('It’s so empty here...');
  store.dispatch(addCallLogFromPush({ callLog: createCall('1', { duration: 0, status: 'UNKNOWN' }) }));

  await expect.element(rows).toBeVisible();
  expect(store.getState().callLogs.countUnseenCalls).toBe(1);
  hasFocus.mockReturnValue(true);
  window.dispatchEvent(new Event('focus'));
  await expect.poll(() => store.getState().callLogs.countUnseenCalls).toBe(0);
});

test('a note follows the record until it is edited, and then survives pushes and a refusal', async () => {
  const saveCallNote = vi.fn().mockRejectedValueOnce({ code: 'internal.error' }).mockResolvedValue({});
  const store = await show([createCall('1')], { services: { callLogsService: { saveCallNote } } });
  await rows.click();
  store.dispatch(updateCallLog('1', { callNote: 'From the phone' }));
  await page.getByText('From the phone').click();
  await expect.element(button('Save')).toBeDisabled();
  await userEvent.keyboard(', and more ');

  store.dispatch(setContactsRequestStatus('fetchContacts', 'LOADING'));
  store.dispatch(updateCallLog('1', { callNote: 'From a colleague' }));
  await button('Save').click();
  await expect.poll(() => toastNotifications.getState().toasts).toMatchObject([{ heading: 'Oops...' }]);
  await button('Save').click();

  await expect.element(button('From the phone, and more')).toHaveFocus();
  expect(saveCallNote).toHaveBeenLastCalledWith({ callId: 'call 1', value: 'From the phone, and more' });
  store.dispatch(updateCallLog('1', { callNote: '' }));
  await see('+ Add call notes');
});

test('a delete whose push comes before its answer is reported once', async () => {
  const { request: deleteCallLog, answer } = answerLater();
  const store = await show([createCall('1'), createCall('2')], { services: { callLogsService: { deleteCallLog } } });
  await rows.first().click();
  await button('More actions').click();
  await page.getByRole('menuitem', { name: 'Delete call' }).click();
  await button('Delete').click();
  store.dispatch(removeCallLogsFromStore(['1']));
  await see('See your call details here');
  answer({});

  await expect
    .poll(() => toastNotifications.getState().toasts)
    .toMatchObject([{ message: 'Your call history has been successfully deleted' }]);
  await expect.poll(() => store.getState().callLogs.activeCallLogId).toBe('');
});

test('tags that the service refuses stay chosen, and their dialog open, until they are saved', async () => {
  const assignCallTags = vi.fn(async () => {}).mockRejectedValueOnce({ code: 'internal.error' });
  const store = await show([createCall('1')], { services: { callTagsService: { assignCallTags } } });
  store.dispatch(setCallTags([{ tagId: 'order', tagName: 'Order', tagColor: '#3A5ED6' }], false));
  await rows.click();
  await button('+ Add call tags').click();
  await button('Order').click();
  await button('Save').click();
  await expect.poll(() => toastNotifications.getState().toasts).toHaveLength(1);
  await expect.element(page.getByRole('button', { name: 'Order', pressed: true })).toBeVisible();

  await button('Save').click();
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  expect(store.getState().callLogs.data[0]?.callTagIds).toEqual(['order']);
});

test('a company without tags is told so in place of the picker', async () => {
  await show([createCall('1')]);
  await rows.click();
  await button('+ Add call tags').click();
  await see('There were no tags created by your manager yet.');
  await page.getByRole('dialog', { name: 'Call tags' }).getByRole('button', { name: 'Got it' }).click();
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
});
