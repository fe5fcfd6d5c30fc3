import { beforeEach, expect, test, vi } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { CallNoteOrigin } from '../analytics/events.ts';
import { addCampaignCall } from '../power-dialer/state.ts';
import { saveCallTags } from './call-tags/operations.ts';
import { getCallNotesDraft, saveCallNotesDraft } from './drafts.ts';
import { addCallLogFromPush, loadCallLogs, removeCallLog, submitCallNote } from './operations.ts';
import {
  selectAllCallLogsLoaded,
  selectCallLogById,
  selectCallLogs,
  selectCallLogsStatuses,
  selectSavedNoteByCallId,
  selectUnseenCallsCount,
} from './selectors.ts';
import { addCallLogsPage, removeCallLogsFromStore, setAllCallLogsAsSeen, updateCallLog } from './state.ts';
import type { CallLog } from './types.ts';

type Store = ReturnType<typeof createTestStore>;

/** Calls of one day: the id is the hour at which the call began. */
const callAt = (hour: number, fields: Partial<CallLog> = {}): Partial<CallLog> => ({
  id: String(hour),
  startedAt: `2025-02-03T${String(hour).padStart(2, '0')}:00:00.000Z`,
  incoming: true,
  ...fields,
});
const idsOf = (store: Store) => selectCallLogs(store.getState()).map(({ id }) => id);
const refusal = { code: 'internal.error', description: 'Try again later' };
const refuse = () => Promise.reject(refusal);
const shownToasts = () => toastNotifications.getState().toasts.map(({ heading, message }) => ({ heading, message }));

beforeEach(() => {
  toastNotifications.reset();
  sessionStorage.clear();
});

test('the history is paged by the last record, until a page is short', async () => {
  const fetchCallLogs = vi
    .fn<(offset?: string) => Promise<Partial<CallLog>[]>>()
    .mockResolvedValueOnce([callAt(9), callAt(8)])
    .mockRejectedValueOnce(refusal)
    .mockResolvedValueOnce([callAt(7)]);
  const store = createTestStore({ services: { callLogsService: { fetchCallLogs } } });

  await store.dispatch(loadCallLogs(2));
  await store.dispatch(loadCallLogs(2));
  expect(selectCallLogsStatuses(store.getState()).fetchCallLogs).toBe('FAILED');
  await store.dispatch(loadCallLogs(2));
  await store.dispatch(loadCallLogs(2));

  expect(fetchCallLogs.mock.calls).toEqual([[undefined], ['8'], ['8']]);
  expect(idsOf(store)).toEqual(['9', '8', '7']);
  expect(selectAllCallLogsLoaded(store.getState())).toBe(true);
});

test.each([
  { order: 'the push, then the page', isPushFirst: true, unseen: 1 },
  { order: 'the page, then the push', isPushFirst: false, unseen: 0 },
])('$order: a call that both bring is listed once', async ({ isPushFirst, unseen }) => {
  const { request, answer } = answerLater<Partial<CallLog>[]>();
  const store = createTestStore({ services: { callLogsService: { fetchCallLogs: request } } });
  const push = () => store.dispatch(addCallLogFromPush({ callLog: callAt(9, { callNote: 'pushed' }) }));

  const loading = store.dispatch(loadCallLogs());
  if (isPushFirst) push();
  answer([callAt(10), callAt(9), callAt(8)]);
  await loading;
  if (!isPushFirst) push();

  expect(idsOf(store)).toEqual(['10', '9', '8']);
  expect(selectCallLogById('9')(store.getState())?.callNote).toBe('pushed');
  expect(selectUnseenCallsCount(store.getState())).toBe(unseen);
});

test('a page brings back no deleted call, and undoes no change, that was pushed while it was on its way', async () => {
  const { request, answer } = answerLater<Partial<CallLog>[]>();
  const store = createTestStore({ services: { callLogsService: { fetchCallLogs: request } } });

  const loading = store.dispatch(loadCallLogs());
  store.dispatch(removeCallLogsFromStore(['9']));
  store.dispatch(updateCallLog('8', { callNote: 'call back' }));
  store.dispatch(updateCallLog('8', { callTagIds: ['urgent'] }));
  answer([callAt(9), callAt(8)]);
  await loading;

  expect(idsOf(store)).toEqual(['8']);
  expect(selectCallLogById('8')(store.getState())).toMatchObject({ callNote: 'call back', callTagIds: ['urgent'] });
});

test.each([
  { call: 'the newest', startedAt: '2025-02-03T10:00:00Z', ids: ['new', '9', '7'] },
  { call: 'one in between', startedAt: '2025-02-03T08:00:00Z', ids: ['9', 'new', '7'] },
  { call: 'one that began with another', startedAt: '2025-02-03T07:00:00Z', ids: ['9', 'new', '7'] },
  { call: 'the oldest', startedAt: '2025-02-03T06:00:00Z', ids: ['9', '7', 'new'] },
  { call: 'one without a start', startedAt: '', ids: ['new', '9', '7'] },
])('a pushed call stands where its start belongs: $call', ({ startedAt, ids }) => {
  const store = createTestStore();
  store.dispatch(addCallLogsPage([callAt(9), callAt(7)]));
  store.dispatch(addCallLogFromPush({ callLog: { id: 'new', startedAt } }));
  expect(idsOf(store)).toEqual(ids);
});

test.each([
  { call: 'nobody answered', fields: {}, unseen: 1 },
  { call: 'answered', fields: { status: 'ANSWER' }, unseen: 0 },
  { call: 'a fraud', fields: { status: 'FRAUD_WANGIRI' }, unseen: 0 },
  { call: 'our own', fields: { incoming: false }, unseen: 0 },
])('unseen calls, $call: $unseen', ({ fields, unseen }) => {
  const store = createTestStore();
  store.dispatch(setAllCallLogsAsSeen());
  store.dispatch(addCallLogFromPush({ callLog: callAt(9, fields) }));
  expect(selectUnseenCallsCount(store.getState())).toBe(unseen);
  expect(sessionStorage.getItem('unseenCallsCount')).toBe(String(unseen));
});

test('a call that the power dialer placed keeps its campaign', () => {
  const campaign = { campaignId: 'spring', campaignProspectId: 'ann' };
  const store = createTestStore();
  store.dispatch(addCampaignCall({ callId: 'call', ...campaign }));
  store.dispatch(addCallLogFromPush({ callLog: callAt(9, { callId: 'call' }) }));
  expect(selectCallLogById('9')(store.getState())?.b2bCampaign).toEqual(campaign);
});

test('a call that the service did not delete stays, and the caller hears why', async () => {
  const store = createTestStore({ services: { callLogsService: { deleteCallLog: refuse } } });
  store.dispatch(addCallLogsPage([callAt(9)]));
  await expect(store.dispatch(removeCallLog({ id: '9' }))).rejects.toBe(refusal);
  expect(idsOf(store)).toEqual(['9']);
  expect(selectCallLogsStatuses(store.getState()).deleteCallLog).toBe('FAILED');
});

test('a note goes out trimmed, and its draft has served', async () => {
  const saveCallNote = vi.fn(() => Promise.resolve());
  const store = createTestStore({ services: { callLogsService: { saveCallNote } } });
  saveCallNotesDraft({ callId: 'call', notes: '  call back ', savedNote: '' });

  await store.dispatch(submitCallNote({ callNote: '  call back ', callId: 'call' }));

  expect(saveCallNote).toHaveBeenCalledWith({ value: 'call back', callId: 'call' });
  expect(selectSavedNoteByCallId(store.getState(), 'call')).toBe('call back');
  expect(['', 'call back'].map((savedNote) => getCallNotesDraft('call', savedNote))).toEqual([undefined, undefined]);
});

test('the history shows what is saved of a call at once, also if the push of the call is older', async () => {
  const save = () => Promise.resolve();
  const services = { callLogsService: { saveCallNote: save }, callTagsService: { assignCallTags: save } };
  const store = createTestStore({ services });
  const saveDetails = async (callNote: string, tagIds: string[]) => {
    await store.dispatch(submitCallNote({ callId: 'call', callNote }));
    await store.dispatch(saveCallTags({ callId: 'call', tagIds, origin: CallNoteOrigin.CALL_ACTIONS }));
  };
  await saveDetails('call back', ['urgent']);
  store.dispatch(addCallLogFromPush({ callLog: callAt(9, { callId: 'call', callNote: '', callTagIds: [] }) }));
  expect(selectCallLogById('9')(store.getState())).toMatchObject({ callNote: 'call back', callTagIds: ['urgent'] });

  await saveDetails('', []);
  expect(selectCallLogById('9')(store.getState())).toMatchObject({ callNote: '', callTagIds: [] });
});

test.each([
  { failure: refusal, message: 'Try again later' },
  { failure: new Error('offline'), message: 'Something went wrong while saving the call note. Please try again.' },
])('a note that was not saved is kept as a draft, and the user reads "$message"', async ({ failure, message }) => {
  const saveCallNote = () => Promise.reject(failure);
  const store = createTestStore({ services: { callLogsService: { saveCallNote } } });
  saveCallNotesDraft({ callId: 'call', notes: 'call back', savedNote: '' });

  await store.dispatch(submitCallNote({ callNote: 'call back', callId: 'call', isCallingFlow: true }));

  expect(getCallNotesDraft('call', '')).toBe('call back');
  expect(selectCallLogsStatuses(store.getState()).saveCallNoteFromCallingFlow).toBe('FAILED');
  expect(shownToasts()).toEqual([{ heading: 'Oops...', message }]);
});
