/*
 * Runs the call tag operations against a test Redux store and reads the outcome back through the
 * real selectors. Where an operation talks to the service, a mock takes the service's place. The
 * tests go from loading to saving to the reminder after a call, and for saving they also follow
 * the draft and the toasts. Toasts and session storage live outside the store, so they are emptied
 * before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { CallNoteOrigin } from '../../analytics/events.ts';
import { selectSipCalls } from '../../sip/selectors.ts';
import type { SipCall } from '../../sip/types.ts';
import { updateUserData } from '../../user/state.ts';
import { getCallTagsDraft, saveCallTagsDraft } from '../drafts.ts';
import { loadCallTags, openCallDetailsReminder, saveCallTags } from './operations.ts';
import {
  selectAssignCallTagsStatus,
  selectAssignedTagIdsByCallId,
  selectCallTagsByIds,
  selectCallTagsList,
  selectFetchCallTagsStatus,
} from './selectors.ts';
import { setCallTags, setTagIdsByCallId } from './state.ts';

const order = { tagId: 'order', tagName: 'Order', tagColor: '#1565D8' };
const support = { tagId: 'support', tagName: 'Support', tagColor: '#D81515' };
/**
 * One shared object, because the manual mode is checked by identity: an error that was wrapped or
 * copied on its way out would fail that test.
 */
const refusal = { code: 'internal.error', description: 'Try again later' };
const refuse = () => Promise.reject(refusal);
const shownMessages = () => toastNotifications.getState().toasts.map(({ message }) => message);

beforeEach(() => {
  // The tests compare the whole list of messages, so a toast left by an earlier test would break
  // them.
  toastNotifications.reset();
  sessionStorage.clear();
});

test('only a business user has tags to load', async () => {
  const fetchCallTags = vi.fn(() => Promise.resolve({ callTags: [order, support], reminderEnabled: true }));
  const store = createTestStore({ services: { callTagsService: { fetchCallTags } } });
  // The user is not marked as a business user yet, so the operation returns before it touches the
  // status or the service.
  await store.dispatch(loadCallTags());
  expect(fetchCallTags).not.toHaveBeenCalled();
  expect(selectFetchCallTagsStatus(store.getState())).toBe('IDLE');

  store.dispatch(updateUserData({ b2bUser: true }));
  await store.dispatch(loadCallTags());
  expect(selectCallTagsList(store.getState(), [])).toEqual([order, support]);
  // The service sent order first; passing support as assigned moves it to the front without
  // dropping the other.
  expect(selectCallTagsList(store.getState(), ['support'])).toEqual([support, order]);
  expect(selectCallTagsByIds(store.getState(), ['support', 'deleted'])).toEqual([support]);
});

const chosen = { callId: 'call', tagIds: ['order'], origin: CallNoteOrigin.CALL_LOG };

test('saved tags are remembered for the call, and their draft has served', async () => {
  const assignCallTags = vi.fn(() => Promise.resolve());
  const store = createTestStore({ services: { callTagsService: { assignCallTags } } });
  // The draft equals the tags that are saved next, so nothing in it is left to keep.
  saveCallTagsDraft({ callId: 'call', tags: ['order'] });
  await store.dispatch(saveCallTags(chosen));
  expect(assignCallTags).toHaveBeenCalledWith({ callId: 'call', tagIds: ['order'], isCallInProgress: false });
  // This test adds no call log, so the ids come from the map that serves calls outside the
  // history.
  expect(selectAssignedTagIdsByCallId(store.getState(), 'call')).toEqual(['order']);
  expect(getCallTagsDraft('call')).toBeUndefined();
  expect(shownMessages()).toEqual(['Call tags were saved successfully']);
});

// Both modes must end with the draft kept and the status FAILED; they differ in the toast and in
// whether the promise rejects.
test.each([
  { teller: 'the operation', handleResultsManually: false, messages: ['Try again later'] },
  { teller: 'the caller', handleResultsManually: true, messages: [] },
])('tags that were not saved are kept as a draft, and $teller tells the user', async (expected) => {
  const { handleResultsManually, messages } = expected;
  const store = createTestStore({ services: { callTagsService: { assignCallTags: refuse } } });
  saveCallTagsDraft({ callId: 'call', tags: ['order'] });
  const saving = store.dispatch(saveCallTags({ ...chosen, handleResultsManually }));
  // In the other mode the promise must resolve: a rejection here would fail the test.
  if (handleResultsManually) await expect(saving).rejects.toBe(refusal);
  else await saving;
  expect(shownMessages()).toEqual(messages);
  expect(getCallTagsDraft('call')).toEqual(['order']);
  expect(selectAssignCallTagsStatus(store.getState())).toBe('FAILED');
});

// The first row meets the conditions for a reminder, and each later row breaks one of them: tags
// already assigned, no tags to choose from, reminders turned off.
test.each([
  { call: 'without tags', assigned: [], reminderEnabled: true, tags: [order], isReminded: true },
  { call: 'with tags', assigned: ['order'], reminderEnabled: true, tags: [order], isReminded: false },
  { call: 'of a company that has no tags', assigned: [], reminderEnabled: true, tags: [], isReminded: false },
  { call: 'of a company that reminds nobody', assigned: [], reminderEnabled: false, tags: [order], isReminded: false },
])('after a call $call the user is reminded: $isReminded', ({ assigned, reminderEnabled, tags, isReminded }) => {
  // The two ids differ on purpose: the reminder is asked for by transaction, while the assigned
  // tags are looked up by call identifier.
  const ended = {
    ids: { transaction: 'transaction', callIdentifier: 'call' },
    statuses: { modalCallDetails: 'closed' },
  } as SipCall;
  const store = createTestStore({ state: { sip: { dataCalls: [ended] } } });
  store.dispatch(updateUserData({ b2bUser: true }));
  store.dispatch(setCallTags(tags, reminderEnabled));
  // For an empty list the reducer adds no entry, so in the first row the lookup gives undefined
  // rather than an empty list.
  store.dispatch(setTagIdsByCallId('call', assigned));

  store.dispatch(openCallDetailsReminder('transaction'));

  const [call] = selectSipCalls(store.getState()).dataSIPCalls;
  expect(call?.statuses.modalCallDetails).toBe(isReminded ? 'opened_by_reminder' : 'closed');
});
