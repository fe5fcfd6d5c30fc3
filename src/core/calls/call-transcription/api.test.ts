/*
 * Exercises the transcription endpoints through a real test store, with the root HTTP client's
 * request method mocked. The first tests follow the recording's progress in the call log,
 * including a push that overtakes the answer, and the dialogs or toasts for refusals. The later
 * ones load a transcript into the cache, edit it and check what shows before and after the service
 * refuses. Since the mock serves the requests in the order they are made, the order in which
 * answers are queued matters.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { rootApiClient } from '../../http/clients.ts';
import { selectCallLogById } from '../selectors.ts';
import { addCallLogsPage, updateCallLog } from '../state.ts';
import type { CallRecordingInfo } from '../types.ts';
import { callTranscriptionApi } from './api.ts';
import { followRecording } from './recordingProgress.ts';
import type { CallTranscriptionAnswer } from './types.ts';

const { endpoints } = callTranscriptionApi;
const reference = { callLogId: '1' };
const refusal = { code: 'outdated-version', status: 209, description: 'Try again later' };
/**
 * One spy serves the whole file, for reads and edits alike.
 */
const request = vi.spyOn(rootApiClient, 'request');
const shownMessages = () => toastNotifications.getState().toasts.map(({ message }) => message);

type Store = ReturnType<typeof createTestStore>;
const readRecording = (store: Store) => selectCallLogById('1')(store.getState())?.callRecording;
/**
 * Reads the cached answer without starting a request, and gives undefined fields while nothing is
 * loaded.
 */
const readTranscript = (store: Store) => {
  const { data } = endpoints.getCallRecordingTranscription.select(reference)(store.getState());
  const { summarization, actionItems } = data?.transcription ?? {};
  return { summary: summarization?.value, actions: actionItems?.items?.map(({ action }) => action) };
};

function createStore(callRecording: CallRecordingInfo = { link: 'recording' }) {
  const store = createTestStore();
  store.dispatch(addCallLogsPage([{ id: '1', callRecording }]));
  return store;
}

beforeEach(() => {
  // Also drops queued one-time answers, which would otherwise go to the first request of the next
  // test.
  request.mockReset();
  toastNotifications.reset();
});

test('a transcript that was asked for shows as in progress, with what is known of the recording', async () => {
  const store = createStore();
  request.mockResolvedValueOnce({ status: 'IN_PROGRESS' });
  await store.dispatch(
    endpoints.generateCallRecordingTranscription.initiate({ ...reference, forceCallEvaluation: true }),
  );
  // The progress is noted by a handler that runs on after the request settles, so the dispatched
  // promise alone is not enough to wait for. The link must survive beside the new statuses.
  await vi.waitFor(() =>
    expect(readRecording(store)).toEqual({
      link: 'recording',
      transcriptionStatus: 'IN_PROGRESS',
      evaluationStatus: 'IN_PROGRESS',
    }),
  );
});

test('a transcript whose push is faster than the answer to its request stays ready', () => {
  const store = createStore();
  // Created before the push, as the endpoints do before they await their answer. The late
  // IN_PROGRESS must then give way to the READY that came in between.
  const noteProgress = followRecording('1', store);
  store.dispatch(updateCallLog('1', { callRecording: { link: 'recording', transcriptionStatus: 'READY' } }));
  noteProgress({ transcriptionStatus: 'IN_PROGRESS' });
  expect(readRecording(store)?.transcriptionStatus).toBe('READY');
});

test.each([
  { code: 'out-of-global-credits', opened: 'isLackOfCreditsModalOpen' as const },
  {
    code: 'user-not-allowed-to-use-credits-for-transcriptions',
    opened: 'isTranscriptionLimitReachedModalOpen' as const,
  },
])('no transcript because of "$code" opens its dialog, without a toast', async ({ code, opened }) => {
  const store = createStore();
  request.mockRejectedValueOnce({ code, status: 209 });
  await store.dispatch(endpoints.generateCallRecordingTranscription.initiate(reference));
  // The code of the refusal decides which flag of the slice is set.
  await vi.waitFor(() => expect(store.getState().callTranscription[opened]).toBe(true));
  expect(shownMessages()).toEqual([]);
});

test('an evaluation that the call is too short for says so', async () => {
  const store = createStore({ transcriptionStatus: 'READY' });
  request.mockRejectedValueOnce({ code: 'transcription-too-short-for-call-evaluation', status: 209 });
  await store.dispatch(endpoints.evaluateCall.initiate(reference));
  await vi.waitFor(() => expect(shownMessages()).toEqual([expect.stringContaining('enough content')]));
  // The refusal skips the progress note, so no evaluation status appears on the recording.
  expect(readRecording(store)).toEqual({ transcriptionStatus: 'READY' });
});

/**
 * Tests hand out clones of this object, so changing one answer cannot alter another test's data or
 * the expected values.
 */
const savedAnswer: CallTranscriptionAnswer = {
  transcription: {
    version: 3,
    summarization: { value: 'Ann ordered' },
    actionItems: {
      items: [
        { id: 'a', action: 'Send the offer', done: false },
        { id: 'b', action: 'Call back', done: false },
      ],
    },
  },
};
const saved = { summary: 'Ann ordered', actions: ['Send the offer', 'Call back'] };
/**
 * The version matches the saved answer's, as it would for a user who edits what was loaded.
 */
const edit = { ...reference, version: 3 };

/**
 * Each row starts one edit and names what must be visible straight after. The last row guards the
 * deletion of an id that is not in the list: a splice at index -1 would remove 'Call back', the
 * last item.
 */
const edits = [
  {
    edit: 'a new summary',
    start: (store: Store) =>
      store.dispatch(endpoints.updateTranscriptionSummary.initiate({ ...edit, summarization: 'Ann paid' })),
    shown: { ...saved, summary: 'Ann paid' },
  },
  {
    edit: 'a new action',
    start: (store: Store) =>
      store.dispatch(endpoints.addTranscriptionActionItem.initiate({ ...edit, action: 'Say thanks' })),
    shown: { ...saved, actions: [...saved.actions, 'Say thanks'] },
  },
  {
    edit: 'a changed action',
    start: (store: Store) =>
      store.dispatch(endpoints.editTranscriptionActionItem.initiate({ ...edit, actionItemId: 'b', action: 'Write' })),
    shown: { ...saved, actions: ['Send the offer', 'Write'] },
  },
  {
    edit: 'the first action deleted',
    start: (store: Store) =>
      store.dispatch(endpoints.deleteTranscriptionActionItem.initiate({ ...edit, actionItemId: 'a' })),
    shown: { ...saved, actions: ['Call back'] },
  },
  {
    edit: 'an unknown action deleted',
    start: (store: Store) =>
      store.dispatch(endpoints.deleteTranscriptionActionItem.initiate({ ...edit, actionItemId: 'c' })),
    shown: saved,
  },
];

test.each(edits)('$edit shows at once, and is taken back when the service refuses it', async ({ start, shown }) => {
  const store = createStore();
  // A lasting answer, so a repeated fetch of the transcript gets the saved state as well.
  request.mockResolvedValue(structuredClone(savedAnswer));
  await store.dispatch(endpoints.getCallRecordingTranscription.initiate(reference));

  // Queued after the first load, so the edit takes the refusal and later requests fall back to the
  // saved answer.
  request.mockRejectedValueOnce(refusal);
  const editing = start(store);
  // Checked before any await: the change has to be in the cache as soon as the edit is dispatched.
  expect(readTranscript(store)).toEqual(shown);
  await editing;
  await vi.waitFor(() => expect(readTranscript(store)).toEqual(saved));
  // Exactly one message, so undoing the edit must not report the refusal a second time.
  expect(shownMessages()).toEqual(['Try again later']);
});

test('an edit that is refused because another came first leaves what the service holds', async () => {
  const store = createStore();
  const afterDeletion = structuredClone(savedAnswer);
  // Removes item 'a', which leaves the transcript as the service holds it once the deletion is
  // saved.
  afterDeletion.transcription?.actionItems?.items?.shift();
  request.mockResolvedValueOnce(structuredClone(savedAnswer));
  await store.dispatch(endpoints.getCallRecordingTranscription.initiate(reference));

  // Holds the answer back, so that the deletion can start and finish while the first edit is still
  // open.
  const { request: refuseLater, refuse } = answerLater<never>();
  request.mockImplementationOnce(refuseLater);
  const changing = store.dispatch(
    endpoints.updateTranscriptionActionItem.initiate({ ...edit, actionItemId: 'b', done: true }),
  );
  // Serves the deletion itself and any fetch of the transcript after it; the first edit has
  // already claimed the delayed answer.
  request.mockResolvedValue(afterDeletion);
  await store.dispatch(endpoints.deleteTranscriptionActionItem.initiate({ ...edit, actionItemId: 'a' }));
  // The refusal comes last. Putting back a snapshot from before the first edit would bring 'a'
  // back, and keeping the edit would leave 'b' done; neither may happen.
  refuse(refusal);
  await changing;

  await vi.waitFor(() => {
    const { data } = endpoints.getCallRecordingTranscription.select(reference)(store.getState());
    expect(data?.transcription?.actionItems?.items).toEqual([{ id: 'b', action: 'Call back', done: false }]);
  });
});
