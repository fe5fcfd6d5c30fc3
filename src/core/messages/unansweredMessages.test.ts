/*
 * Plays through sends whose answer is lost, unreadable or a refusal, and checks that a text or
 * file that did go out is neither shown twice nor sent twice. The store gets a message service
 * whose answers the test releases by hand, so a push or a page can arrive before or after the
 * failure. Most tests send, push and refuse in a chosen order, then compare the ids on show or the
 * number of requests. Texts are matched by their words, files only by their type.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { ownNumber, textFromAnn, threadWithAnn } from '#testing/conversations.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { UNREADABLE_ANSWER } from '../http/readAnswer.ts';
import { resumeNewThreadDraft, sendNewThreadDraft } from './new-thread/operations.ts';
import { selectNewThreadDrafts } from './new-thread/selectors.ts';
import { loadThreadMessages } from './operations.ts';
import { addPushedMessage } from './pushedMessages.ts';
import { selectThreadMessages } from './selectors.ts';
import { sendThreadMessage } from './sending.ts';
import { addOlderMessages } from './state.ts';
import { selectThreads } from './threads/selectors.ts';
import { addThreads } from './threads/state.ts';
import type { Message, SentMessage } from './types.ts';

/**
 * Without a status the outcome is open, and a later push may claim the text. The refusal below
 * carries a status and is final, so no push may claim it.
 */
const noAnswer = { code: 'unknown_error' };
const refusal = { code: 'internal.error', status: 209 };
const createdAt = '2025-02-03T11:00:00Z';
const ourText = (id: string, body = 'Hello') => textFromAnn(id, { body, createdAt, incoming: false });

function createStore() {
  // `refuse` settles the requests made through this default `request`. A test that needs a second,
  // separate answer puts its own implementation in front.
  const { request, refuse } = answerLater<SentMessage>();
  const sendMessage = vi.fn(request);
  const fetchMessages = vi.fn<() => Promise<Message[]>>();
  const upload = {
    generateMessageContentUrl: async () => ({ preSignedUrl: 'https://storage/1', generatedId: 'upload' }),
    uploadFileToPreSignedUrl: vi.fn(),
  };
  const store = createTestStore({
    services: {
      messagesService: { sendMessage, fetchMessages, ...upload },
      threadsService: { fetchThreadId: async () => ({ threadId: 'ann' }) },
    },
  });
  store.dispatch(addThreads([threadWithAnn()]));
  const toAnn = { category: ownNumber, targetPhoneNumbers: ['+33612345678'], threadId: 'ann' };
  return {
    ...store,
    sendMessage,
    fetchMessages,
    toAnn,
    refuse,
    /** Resolves when the request has left. */
    async send(content: string | File = 'Hello') {
      // Counting first makes the wait end with this send's own request, not with that of an
      // earlier one.
      const requestCount = sendMessage.mock.calls.length;
      const sending = store.dispatch(sendThreadMessage({ ...toAnn, content }));
      await vi.waitFor(() => expect(sendMessage).toHaveBeenCalledTimes(requestCount + 1), { interval: 1 });
      // The promise is wrapped in an object because an async function would otherwise wait for it,
      // and the test could not act before the answer.
      return { sending };
    },
    push: (id: string, body?: string) => store.dispatch(addPushedMessage({ message: ourText(id, body) })),
    // A failed copy has a random id, so it is read as "failed" to make the lists comparable.
    readIds: () =>
      selectThreadMessages('ann')(store.getState()).map(({ id, failedToSend }) => (failedToSend ? 'failed' : id)),
  };
}

// The toasts live outside the test stores, so those of one test would be counted in the next.
beforeEach(() => toastNotifications.reset());

test.each([
  { answer: 'is lost', error: noAnswer, isPushFirst: true },
  { answer: 'is lost', error: noAnswer, isPushFirst: false },
  { answer: 'cannot be read', error: UNREADABLE_ANSWER, isPushFirst: false },
])('a text whose answer $answer stands once, as sent (push first: $isPushFirst)', async ({ error, isPushFirst }) => {
  const { getState, push, readIds, refuse, send } = createStore();

  const { sending } = await send();
  if (isPushFirst) await push('sent');
  refuse(error);
  await sending;
  if (!isPushFirst) await push('sent');

  expect(readIds()).toEqual(['sent']);
  expect(selectThreads(getState())).toMatchObject([{ body: 'Hello', createdAt }]);
  // A push that came first is found when the request fails, so no failure is reported. A later
  // push still replaces the failed copy, but by then the toast has been shown.
  expect(toastNotifications.getState().toasts).toHaveLength(isPushFirst ? 0 : 1);
});

test.each([
  { text: 'was refused', error: refusal, pushedBody: 'Hello' },
  { text: 'has other words than the pushed ones', error: noAnswer, pushedBody: 'Goodbye' },
])('a text that $text stays as failed', async ({ error, pushedBody }) => {
  const { push, readIds, refuse, send } = createStore();

  const { sending } = await send();
  // One push comes before the failure and one after it, so both ways of claiming a text are tried.
  await push('before', pushedBody);
  refuse(error);
  await sending;
  await push('after', pushedBody);

  expect(readIds()).toEqual(['failed', 'after', 'before']);
});

test('no earlier text with the same words is taken for one that got no answer', async () => {
  const { dispatch, push, readIds, refuse, send, sendMessage } = createStore();
  // This one is there before either send, so it counts among the earlier ids and cannot stand for
  // a new text.
  await push('from the phone');
  const { request, answer } = answerLater<SentMessage>();
  // Serves the first send only. The second falls back to the default request, so the two can be
  // settled separately.
  sendMessage.mockImplementationOnce(request);

  const [first, second] = [await send(), await send()];
  // At this moment the push could belong to either text. The answer that follows names its id,
  // which settles it for the first.
  await push('answered');
  answer({ id: 'answered', createdAt });
  await first.sending;
  // Brings the same words from an older page, not from a push, so it must not be claimed either.
  dispatch(addOlderMessages('ann', [ourText('old')]));
  refuse(noAnswer);
  await second.sending;
  // A repeated push of a message that already has its owner must not replace the second text's
  // failed copy.
  await push('answered');

  expect(readIds()).toEqual(['failed', 'answered', 'from the phone', 'old']);
});

// The known message dates from 2 February. A listed text of 3 February is newer, so it can be the
// lost one and replaces the failed copy; one of 1 February is older and leaves the copy in place.
test.each([
  { text: 'the text', writtenAt: createdAt, ids: ['listed', 'known'] },
  {
    text: 'an earlier text with the same words',
    writtenAt: '2025-02-01T11:00:00Z',
    ids: ['known', 'listed', 'failed'],
  },
])('a page brings $text before any push', async ({ writtenAt, ids }) => {
  const { dispatch, fetchMessages, readIds, refuse, send } = createStore();
  const known = textFromAnn('known', { createdAt: '2025-02-02T11:00:00Z' });
  dispatch(addOlderMessages('ann', [known]));
  const { sending } = await send();
  refuse(noAnswer);
  await sending;

  fetchMessages.mockResolvedValue([{ ...ourText('listed'), createdAt: writtenAt }, known]);
  await dispatch(loadThreadMessages('ann'));

  expect(readIds()).toEqual(ids);
});

// Only a push that comes during or after an unanswered send saves the second request. After a
// refusal the same push belongs to something else, and the file is sent again.
test.each([
  { push: 'before the failure', error: noAnswer, requests: 1 },
  { push: 'before the second try', error: noAnswer, requests: 1 },
  { push: 'before the second try', error: refusal, requests: 2 },
  { push: 'never', error: noAnswer, requests: 2 },
])(
  'a file fails with $error.code, and a picture is pushed $push: $requests requests',
  async ({ push, error, requests }) => {
    const { dispatch, refuse, send, sendMessage, toAnn } = createStore();
    const content = new File(['12345'], 'cat.png', { type: 'image/png' });
    // The pushed body is an address the sender never knew, so only the type can link it to the
    // file.
    const pushPicture = () =>
      dispatch(addPushedMessage({ message: { ...ourText('pushed', 'https://media/1'), type: 'IMAGE' } }));

    const { sending } = await send(content);
    if (push === 'before the failure') await pushPicture();
    refuse(error);
    const isSentAtOnce = await sending;
    if (push === 'before the second try') await pushPicture();
    // Answers a second request if there is one; where one request is expected, this stays unused.
    sendMessage.mockResolvedValue({ id: 'second', createdAt });
    const isSent = isSentAtOnce || (await dispatch(sendThreadMessage({ ...toAnn, content })));

    // The first try reports success only if the push was there before the failure. By the second
    // try every case has succeeded.
    expect([isSentAtOnce, isSent]).toEqual([push === 'before the failure', true]);
    expect(sendMessage).toHaveBeenCalledTimes(requests);
  },
);

test.each([
  { text: 'the same text', secondBody: 'Hello', requests: 1 },
  { text: 'another text', secondBody: 'Goodbye', requests: 2 },
])(
  'a new conversation whose push comes after the lost answer is tried again with $text: $requests requests',
  async ({ secondBody, requests }) => {
    const { dispatch, getState, push, sendMessage } = createStore();
    sendMessage.mockRejectedValueOnce(noAnswer).mockResolvedValue({ id: 'second', createdAt });
    const draftId = dispatch(resumeNewThreadDraft({ phoneNumbers: [{ phoneNumber: '+33612345678' }] }));
    const send = (content: string) => {
      // The draft is read from the state for each try, so the second one starts from what the
      // first has left there. Without a draft nothing is sent.
      const draft = selectNewThreadDrafts(getState()).find(({ id }) => id === draftId);
      return draft && dispatch(sendNewThreadDraft(draft, content, ownNumber));
    };

    expect(await send('Hello')).toBe(false);
    await push('sent');

    // Both texts report success, but the same text does so without a second request, because the
    // push has shown that it went out.
    expect(await send(secondBody)).toBe(true);
    expect(sendMessage).toHaveBeenCalledTimes(requests);
    expect(selectNewThreadDrafts(getState())).toEqual([]);
  },
);
