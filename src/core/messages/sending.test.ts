/*
 * Runs the sending thunks against a test store with stubbed services, then looks at what the
 * store, the toasts and the stubs have recorded. Some tests hold the service's answer back until
 * they call `answer`, so that a push or a deletion can be placed before or after it. The toasts
 * and the modal stack live outside the store that each test creates, so they have to be emptied
 * before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { ownNumber, textFromAnn, threadWithAnn } from '#testing/conversations.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { setAllCategories } from '../categories/state.ts';
import { ModalId } from '../modals/modalIds.ts';
import { closeAllModals, closeModal } from '../modals/modalStackStore.ts';
import { addPushedMessage, removePushedThreads } from './pushedMessages.ts';
import { selectMessagesByThread, selectMessagesStatuses } from './selectors.ts';
import { resendMessage, sendThreadMessage } from './sending.ts';
import type { messagesService } from './service.ts';
import { selectThreads } from './threads/selectors.ts';
import { addThreads } from './threads/state.ts';

type Store = ReturnType<typeof createTestStore>;
type SendMessage = (typeof messagesService)['sendMessage'];

/**
 * Has no `threadId`: a test that adds none sends to a conversation that must first be looked up.
 */
const toAnn = { content: 'Hello', category: ownNumber, targetPhoneNumbers: ['+33612345678'] };
const sent = { id: 'sent', createdAt: '2025-02-03T11:00:00Z' };
/** The push by which the service tells all devices of the message that this one has sent. */
const pushOfSent = textFromAnn('sent', { ...sent, body: 'Hello', incoming: false, creatorId: 'me' });

/**
 * Marks a text that failed, so 'Hello!' stands for an unsent 'Hello'.
 */
const textsWithAnn = (store: Store) =>
  (selectMessagesByThread(store.getState()).ann ?? []).map(({ body, failedToSend }) =>
    failedToSend ? `${body}!` : body,
  );
const shownMessages = () => toastNotifications.getState().toasts.map(({ message }) => message);

beforeEach(() => {
  toastNotifications.reset();
  closeAllModals();
});

// The four cases cross two questions: is the conversation in the store already, and does the push
// or the answer come first? The end state must be the same for all.
test.each([
  { conversation: 'a listed conversation', order: 'push first', isListed: true, isPushFirst: true },
  { conversation: 'a listed conversation', order: 'answer first', isListed: true, isPushFirst: false },
  { conversation: 'a new conversation', order: 'push first', isListed: false, isPushFirst: true },
  { conversation: 'a new conversation', order: 'answer first', isListed: false, isPushFirst: false },
])('$conversation, $order: the sent text stands there once', async ({ isListed, isPushFirst }) => {
  const { request, answer } = answerLater<typeof sent>();
  const store = createTestStore({
    services: {
      threadsService: { fetchThreadId: () => Promise.resolve({ threadId: 'ann' }) },
      messagesService: { sendMessage: request },
    },
  });
  if (isListed) store.dispatch(addThreads([threadWithAnn()]));
  const push = () => store.dispatch(addPushedMessage({ message: pushOfSent }));

  const sending = store.dispatch(sendThreadMessage({ ...toAnn, threadId: isListed ? 'ann' : undefined }));
  // With the push first, the answer must find the id `sent` in the list and add nothing.
  if (isPushFirst) await push();
  answer(sent);
  await sending;
  if (!isPushFirst) await push();

  // On an array, `toMatchObject` also compares the length, so a second copy of the text would fail
  // here.
  expect(selectMessagesByThread(store.getState()).ann).toMatchObject([pushOfSent]);
  // The text is the user's own, so it must not count as unread, whichever way it arrives.
  expect(selectThreads(store.getState())).toMatchObject([{ threadId: 'ann', body: 'Hello', unreadMessages: 0 }]);
  expect(selectMessagesStatuses(store.getState()).sendMessage).toBe('SUCCEEDED');
});

test.each([
  { conversation: 'listed', threadId: 'ann', isPushed: true },
  { conversation: 'listed', threadId: 'ann', isPushed: false },
  { conversation: 'new', threadId: undefined, isPushed: true },
])(
  'a $conversation conversation that is deleted before the answer comes stays away (text pushed: $isPushed)',
  async ({ threadId, isPushed }) => {
    const { request, answer } = answerLater<typeof sent>();
    const { dispatch, getState } = createTestStore({
      services: {
        threadsService: { fetchThreadId: async () => ({ threadId: 'ann' }) },
        messagesService: { sendMessage: request },
      },
    });
    if (threadId) dispatch(addThreads([threadWithAnn()]));

    const sending = dispatch(sendThreadMessage({ ...toAnn, threadId }));
    if (isPushed) await dispatch(addPushedMessage({ message: pushOfSent }));
    // The deletion falls between the start of the sending and its answer. `sendThreadMessage`
    // noted the number of deletions at the start, here 0, so it looks for 'ann' among those from
    // index 0 on and drops the sent message if it finds it.
    dispatch(removePushedThreads({ threadIds: ['ann'] }));
    answer(sent);
    await sending;

    expect(selectThreads(getState())).toEqual([]);
    // The entry itself must be gone: an empty list left under 'ann' would not equal `{}`.
    expect(selectMessagesByThread(getState())).toEqual({});
  },
);

test('a new conversation holds its number as the service writes it, by which blocked ones are known', async () => {
  const { dispatch, getState } = createTestStore({
    services: {
      threadsService: { fetchThreadId: async () => ({ threadId: 'ann' }) },
      messagesService: { sendMessage: async () => sent },
    },
  });
  await dispatch(sendThreadMessage({ ...toAnn, targetPhoneNumbers: ['+33 6 12 34 56 78'] }));
  // '+33 6 12 34 56 78' has to lose its plus sign and its spaces, which leaves 33612345678.
  expect(selectThreads(getState())).toMatchObject([{ targetPhoneNumber: '33612345678' }]);
});

test('a picture is uploaded, then sent by the id of its upload', async () => {
  const steps: unknown[] = [];
  // Makes a stub that notes the name of its step and the arguments it got, then gives the answer.
  // `steps` thus shows the order of the calls as well as their content.
  const record =
    <Answer>(step: string, answer: Answer) =>
    (...details: unknown[]) => {
      steps.push([step, ...details]);
      return Promise.resolve(answer);
    };
  const store = createTestStore({
    services: {
      messagesService: {
        generateMessageContentUrl: record('ask', { preSignedUrl: 'https://storage/1', generatedId: 'upload' }),
        uploadFileToPreSignedUrl: record('upload', undefined as never),
        sendMessage: record('send', { ...sent, contentUrl: 'https://media/1' }),
      },
    },
  });
  store.dispatch(addThreads([threadWithAnn()]));
  // Five ASCII characters make five bytes, hence the 5 in `size` and `mediaLength` below.
  const picture = new File(['12345'], 'cat.png', { type: 'image/png' });

  await store.dispatch(sendThreadMessage({ ...toAnn, content: picture, threadId: 'ann' }));

  const media = { contentType: 'image/png', messageType: 'IMAGE' };
  // Each step feeds the next: the upload goes to the `preSignedUrl` of the first answer, and the
  // message carries its `generatedId` as `content`.
  expect(steps).toEqual([
    ['ask', { ...media, size: 5 }],
    ['upload', 'https://storage/1', picture],
    ['send', { ...media, content: 'upload', mediaLength: 5, originalFilename: 'cat.png', threadId: 'ann' }],
  ]);
  // The message in the store shows the `contentUrl` of the answer, not the upload id that was sent
  // as its content.
  expect(textsWithAnn(store)).toEqual(['https://media/1']);
});

test('a film cannot be sent: the user is told before anything is asked of the service', async () => {
  const fetchThreadId = vi.fn();
  const store = createTestStore({ services: { threadsService: { fetchThreadId } } });
  // Without a `threadId`, looking up the conversation would be the first call to the service. The
  // type is checked before that, and 'video' is neither of the two kinds accepted.
  await store.dispatch(sendThreadMessage({ ...toAnn, content: new File(['1'], 'cat.mp4', { type: 'video/mp4' }) }));
  expect(fetchThreadId).not.toHaveBeenCalled();
  expect(selectMessagesStatuses(store.getState()).sendMessage).toBe('FAILED');
  expect(shownMessages()).toHaveLength(1);
});

test('a text that did not go out stays in its conversation, and goes out at the next try', async () => {
  // The first call fails and the second succeeds, so the same stub serves both tries.
  const sendMessage = vi.fn<SendMessage>().mockRejectedValueOnce({ code: 'internal.error', description: 'Try later' });
  sendMessage.mockResolvedValueOnce(sent);
  const store = createTestStore({ services: { messagesService: { sendMessage } } });
  // `resendMessage` looks up the sending number in the store by the message's `sourceCategoryId`
  // and throws if it is not there.
  store.dispatch(setAllCategories([ownNumber]));
  store.dispatch(addThreads([threadWithAnn()]));

  await store.dispatch(sendThreadMessage({ ...toAnn, threadId: 'ann' }));
  expect(textsWithAnn(store)).toEqual(['Hello!']);
  expect(shownMessages()).toEqual(['Try later']);

  const unsentId = selectMessagesByThread(store.getState()).ann?.[0]?.id ?? '';
  await store.dispatch(resendMessage(unsentId, 'ann'));
  // `resendMessage` returns without waiting for the sending that it starts, so the outcome has to
  // be polled for.
  await vi.waitFor(() => expect(textsWithAnn(store)).toEqual(['Hello']));
  // The failed copy left the store when the second try began, so its id no longer finds a message.
  await expect(store.dispatch(resendMessage(unsentId, 'ann'))).rejects.toThrow('was not found');
});

// `requests` counts the calls of `sendMessage`: accepting sends the same request again, declining
// leaves it at one call and keeps the failed text in the list.
test.each([
  { choice: 'uses credits', isAccepted: true, texts: ['Hello'], requests: 2 },
  { choice: 'declines', isAccepted: false, texts: ['Hello!'], requests: 1 },
])('a number without free texts left: the user $choice', async ({ isAccepted, texts, requests }) => {
  const sendMessage = vi.fn<SendMessage>().mockRejectedValueOnce({ code: 'sms-limit-use-credits' });
  sendMessage.mockResolvedValueOnce(sent);
  const store = createTestStore({ services: { messagesService: { sendMessage } } });
  store.dispatch(addThreads([threadWithAnn()]));

  const sending = store.dispatch(sendThreadMessage({ ...toAnn, threadId: 'ann' }));
  // FAILED is set just before the question is put to the user, so it tells when the modal can be
  // answered. Awaiting `sending` here would hang, since it waits for that answer.
  await vi.waitFor(() => expect(selectMessagesStatuses(store.getState()).sendMessage).toBe('FAILED'));
  closeModal(ModalId.USE_CREDITS_FOR_SMS, isAccepted);

  // After acceptance this is the result of the second try, passed on through the first.
  expect(await sending).toBe(isAccepted);
  expect(sendMessage).toHaveBeenCalledTimes(requests);
  expect(textsWithAnn(store)).toEqual(texts);
  // The question takes the place of an error toast, even if the user declines.
  expect(shownMessages()).toEqual([]);
});
