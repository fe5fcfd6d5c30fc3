import { beforeEach, expect, test, vi } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { ownNumber, textFromAnn, threadWithAnn } from '#testing/conversations.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { UNREADABLE_ANSWER } from '../http/readAnswer.ts';
import { addPushedMessage } from './pushedMessages.ts';
import { selectThreadMessages } from './selectors.ts';
import { sendThreadMessage } from './sending.ts';
import { addOlderMessages } from './state.ts';
import { selectThreads } from './threads/selectors.ts';
import { addThreads } from './threads/state.ts';
import type { SentMessage } from './types.ts';

const noAnswer = { code: 'unknown_error' };
const refusal = { code: 'internal.error', status: 209 };
const createdAt = '2025-02-03T11:00:00Z';
const ourText = (id: string, body = 'Hello') => textFromAnn(id, { body, createdAt, incoming: false });

function createStore() {
  const { request, refuse } = answerLater<SentMessage>();
  const sendMessage = vi.fn(request);
  const store = createTestStore({ services: { messagesService: { sendMessage } } });
  store.dispatch(addThreads([threadWithAnn()]));
  const text = { content: 'Hello', category: ownNumber, targetPhoneNumbers: ['+33612345678'], threadId: 'ann' };
  return {
    ...store,
    sendMessage,
    refuse,
    /** Resolves when the request has left. */
    async send() {
      const requestCount = sendMessage.mock.calls.length;
      const sending = store.dispatch(sendThreadMessage(text));
      await vi.waitFor(() => expect(sendMessage).toHaveBeenCalledTimes(requestCount + 1), { interval: 1 });
      return { sending };
    },
    push: (id: string, body?: string) => store.dispatch(addPushedMessage({ message: ourText(id, body) })),
    readIds: () =>
      selectThreadMessages('ann')(store.getState()).map(({ id, failedToSend }) => (failedToSend ? 'failed' : id)),
  };
}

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
  expect(toastNotifications.getState().toasts).toHaveLength(isPushFirst ? 0 : 1);
});

test.each([
  { text: 'was refused', error: refusal, pushedBody: 'Hello' },
  { text: 'has other words than the pushed ones', error: noAnswer, pushedBody: 'Goodbye' },
])('a text that $text stays as failed', async ({ error, pushedBody }) => {
  const { push, readIds, refuse, send } = createStore();

  const { sending } = await send();
  await push('before', pushedBody);
  refuse(error);
  await sending;
  await push('after', pushedBody);

  expect(readIds()).toEqual(['failed', 'after', 'before']);
});

test('no earlier text with the same words is taken for one that got no answer', async () => {
  const { dispatch, push, readIds, refuse, send, sendMessage } = createStore();
  await push('from the phone');
  const { request, answer } = answerLater<SentMessage>();
  sendMessage.mockImplementationOnce(request);

  const [first, second] = [await send(), await send()];
  await push('answered');
  answer({ id: 'answered', createdAt });
  await first.sending;
  dispatch(addOlderMessages('ann', [ourText('old')]));
  refuse(noAnswer);
  await second.sending;
  await push('answered');

  expect(readIds()).toEqual(['failed', 'answered', 'from the phone', 'old']);
});
