import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { keepCallNotesDraft, saveCallNotesDraft } from '#core/calls/drafts.ts';
import { normalizeCallLog } from '#core/calls/normalizeCallLog.ts';
import { submitCallNote } from '#core/calls/operations.ts';
import { insertCallLogs } from '#core/calls/state.ts';
import { pubNubMessageHandlerPageCallsChangeCallLog } from '#core/push/handlers/callLogs.ts';
import { openSipPopup } from '#core/sip/actions.ts';
import { setCallDetailsModalStatus, setCallViewStatus } from '#core/sip/callRecords.ts';
import { selectSipCalls } from '#core/sip/selectors.ts';
import type { CallDetailsModalStatus } from '#core/sip/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { updateUserData } from '#core/user/state.ts';
import { answerLater } from '#testing/answerLater.ts';
import { callFromAnn } from '#testing/calls.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { isCallCompleted } from '../contact-display/callProgress.ts';
import { CallTagsNotesPopup } from './CallTagsNotesPopup.tsx';
import { ModalsCallDetails } from './ModalsCallDetails.tsx';

const order = { tagId: 'order', tagName: 'Order', tagColor: '#3A5ED6' };
const callback = {
  tagId: 'callback',
  tagName: 'Wants to be called back by the regional manager next week',
  tagColor: '#0C7A54',
};
const saved = () => Promise.resolve();
const button = (name: string) => page.getByRole('button', { name });
const note = page.getByRole('textbox');
const shownMessages = () => toastNotifications.getState().toasts.map(({ message }) => message);

beforeEach(() => {
  sessionStorage.clear();
  toastNotifications.reset();
});

function Calls() {
  const { dataSIPCalls } = useAppSelector(selectSipCalls);
  return dataSIPCalls.map((call) =>
    isCallCompleted(call) ? (
      <ModalsCallDetails key={call.ids.transaction} callData={call} />
    ) : (
      <CallTagsNotesPopup key={call.ids.transaction} call={call} />
    ),
  );
}

/** Two calls, `a` and `b`. */
async function renderCalls({ saveCallNote = saved, assignCallTags = saved, b2bUser = true } = {}) {
  const timestamps = { callAnswered: 1000, callTerminated: 95_000 };
  const { store } = await renderApp(<Calls />, {
    state: {
      callTags: { tags: { order, callback } },
      sip: { dataCalls: [callFromAnn('a', { timestamps }), callFromAnn('b')] },
    },
    services: { callLogsService: { saveCallNote }, callTagsService: { assignCallTags } },
  });
  store.dispatch(updateUserData({ userId: 'me', b2bUser }));
  const openDetails = (propCallStatusModalCallDetails: CallDetailsModalStatus) => {
    store.dispatch(
      setCallDetailsModalStatus({ propCallIdTransaction: 'a-transaction', propCallStatusModalCallDetails }),
    );
    store.dispatch(setCallViewStatus({ propCallIdWebRTC: 'a', propCallStatusView: 'completed' }));
  };
  const openNotes = async (call: string) => {
    store.dispatch(openSipPopup({ type: 'tags_notes', callId: `${call}-call` }));
    await page.getByRole('tab', { name: 'Notes' }).click();
  };
  return { store, openDetails, openNotes };
}

test('a save of one call leaves the unsaved note of another one open', async () => {
  const { request, answer } = answerLater<void>();
  const { openNotes } = await renderCalls({ saveCallNote: request });
  await openNotes('a');
  await note.fill('about a');
  await button('Save').click();
  await openNotes('b');
  await note.fill('about b');

  answer();
  await expect.poll(shownMessages).toEqual(['The call note saved successfully.']);

  await expect.element(note).toHaveValue('about b');
  await expect.element(button('Save')).toBeEnabled();
  await openNotes('a');
  await expect.element(note).toHaveValue('about a');
  await expect.element(button('Save')).toBeDisabled();
});

test('what is typed while the note is saved is a draft, also when the call is over', async () => {
  const { request, answer } = answerLater<void>();
  const { openNotes, openDetails } = await renderCalls({ saveCallNote: request });
  await openNotes('a');
  await note.fill('call back');
  await button('Save').click();
  await note.fill('call back on Monday');
  await expect.element(page.getByText('Draft')).not.toBeInTheDocument();
  answer();
  await expect.element(note).not.toBeInTheDocument();

  await openNotes('a');
  await expect.element(page.getByText('Draft')).toBeVisible();
  await expect.element(note).toHaveFocus();

  openDetails('opened');
  await expect.element(page.getByRole('dialog', { name: 'Call details' })).toHaveTextContent('1min 34sec');
  await expect.element(note).toHaveValue('call back on Monday');
  await expect.element(page.getByText('Draft')).toBeVisible();
});

test('what is taken back while it is saved is a draft too', async () => {
  const { request, answer } = answerLater<void>();
  const { openNotes } = await renderCalls({ saveCallNote: request });
  await openNotes('a');
  await note.fill('call back');
  await button('Save').click();
  await note.fill('');
  answer();
  await expect.element(note).not.toBeInTheDocument();

  await openNotes('a');
  await expect.element(page.getByText('Draft')).toBeVisible();
  await expect.element(note).toHaveValue('');
});

test('the details of a call hold the note and the tags that were saved elsewhere since it ended', async () => {
  const { store, openDetails } = await renderCalls();
  openDetails('opened');
  await note.fill('Wants');
  await note.fill('');
  await button('Order').click();
  await button('Order').click();
  await button('Cancel').click();
  store.dispatch(insertCallLogs([normalizeCallLog({ id: 'log', callId: 'a-call' })]));
  const saved = { callLogId: 'log', callNote: 'Wants the oak one', callTagIds: ['order'] };
  store.dispatch(pubNubMessageHandlerPageCallsChangeCallLog(saved));

  openDetails('opened');
  await expect.element(note).toHaveValue('Wants the oak one');
  await expect.element(page.getByRole('button', { name: 'Order', pressed: true })).toBeVisible();
});

test('the details of a call follow their draft in the history, until it is saved or cancelled there', async () => {
  const { store, openDetails } = await renderCalls();
  const breakOffNote = async (text: string) => {
    openDetails('opened');
    await note.fill(text);
    await button('Cancel').click();
  };
  const expectNote = async (text: string) => {
    openDetails('opened');
    await expect.element(note).toHaveValue(text);
    await button('Cancel').click();
  };
  const typeInHistory = (notes: string, savedNote = 'Wants the oak one') =>
    saveCallNotesDraft({ callId: 'a-call', notes, savedNote });

  await breakOffNote('Wants');
  typeInHistory('Wants the oak one', '');
  await store.dispatch(submitCallNote({ callId: 'a-call', callNote: 'Wants the oak one' }));
  await expectNote('Wants the oak one');
  typeInHistory('Wants');
  await expectNote('Wants the oak one');

  await breakOffNote('Wants the ash one');
  const restoreDraft = keepCallNotesDraft('a-call');
  typeInHistory('Wants the ash one in May');
  await expectNote('Wants the ash one in May');
  typeInHistory('');
  await expectNote('Wants the oak one');
  restoreDraft();
  await expectNote('Wants the ash one');

  await store.dispatch(submitCallNote({ callId: 'a-call', callNote: 'Wants the oak one in May' }));
  restoreDraft();
  await expectNote('Wants the oak one in May');
});

test('a blank at the end of a note is still there when the user writes on after a save', async () => {
  const { openNotes } = await renderCalls();
  await openNotes('a');
  await note.fill('call back ');
  await button('Save').click();
  await expect.element(note).not.toBeInTheDocument();
  await openNotes('a');
  await expect.element(note).toHaveValue('call back ');
});

test('when only the note could be saved, the next save sends the tags alone', async () => {
  const saveCallNote = vi.fn(saved);
  const assignCallTags = vi.fn(saved).mockRejectedValueOnce(new Error('offline'));
  const { openNotes } = await renderCalls({ saveCallNote, assignCallTags });
  await openNotes('a');
  await note.fill('call back');
  await page.getByRole('tab', { name: 'Tags' }).click();
  await button('Order').click();

  await button('Save').click();
  await expect.poll(shownMessages).toEqual(['Something went wrong while saving the call details. Please try again.']);
  await button('Save').click();

  await expect.element(button('Save')).not.toBeInTheDocument();
  expect(saveCallNote).toHaveBeenCalledOnce();
  expect(assignCallTags).toHaveBeenLastCalledWith({ callId: 'a-call', tagIds: ['order'], isCallInProgress: true });
});

test('a tag with a long name ends where the buttons below it do', async () => {
  const { openNotes } = await renderCalls();
  await openNotes('a');
  await page.getByRole('tab', { name: 'Tags' }).click();
  const getRight = (name: string) => button(name).element().getBoundingClientRect().right;
  await expect.poll(() => getRight(callback.tagName) - getRight('Save')).toBeLessThanOrEqual(0);
});

test('a reminder after the call asks for a tag', async () => {
  const { openDetails } = await renderCalls();
  openDetails('opened_by_reminder');
  await note.fill('a note is not enough');
  await expect.element(button('Save')).toBeDisabled();
  await expect.element(button('Cancel')).not.toBeInTheDocument();

  await button('Order').click();
  await button('Save').click();
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  expect(shownMessages()).toEqual(['Call details were saved successfully']);

  openDetails('opened_by_reminder');
  await expect.element(button('Order')).toHaveAttribute('aria-pressed', 'true');
  await userEvent.keyboard('{Escape}');
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
});

test('a reminder lets the user go on when the tags of the call turn out to be saved', async () => {
  const { request, answer } = answerLater<void>();
  const { openNotes, openDetails } = await renderCalls({ assignCallTags: request });
  await openNotes('a');
  await page.getByRole('tab', { name: 'Tags' }).click();
  await button('Order').click();
  await button('Save').click();
  openDetails('opened_by_reminder');
  await expect.element(page.getByRole('dialog')).toBeVisible();
  answer();
  await expect.poll(shownMessages).toEqual(['Call tags were saved successfully']);

  await button('Save').click();
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
});

test('a private user has notes alone, and none that is too long', async () => {
  const { openNotes } = await renderCalls({ b2bUser: false });
  await openNotes('a');
  await expect.element(page.getByRole('tab', { name: 'Tags' })).not.toBeInTheDocument();

  await note.fill('x'.repeat(5000));
  await expect.element(button('Save')).toBeEnabled();
  await note.fill('x'.repeat(5003));
  await expect.element(page.getByText('-3')).toBeVisible();
  await expect.element(button('Save')).toBeDisabled();

  await button('Cancel').click();
  await expect.element(note).not.toBeInTheDocument();
});
