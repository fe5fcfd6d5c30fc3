/*
 * Checks that the list of blocked numbers and the request statuses agree with the service when
 * answers are lost, refused or overtaken by other changes. The stubbed blockNumber serves both
 * blocking and unblocking, as the operations tell them apart by a flag in its argument. Where
 * order matters, answerLater holds one answer back while another change goes through.
 */
import { expect, test, vi } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { blockPhoneNumber, loadBlockedNumbers, unblockPhoneNumber } from './operations.ts';
import { selectBlockedNumbers, selectPrivacyStatuses } from './selectors.ts';
import { setBlockedNumbers } from './state.ts';

const noAnswer = { code: 'unknown_error' };
const refusal = { code: 'internal.error', status: 209 };

// After a lost answer the list that is read anew decides: with 'ann' in it the block has
// succeeded, with 'joris' alone it has failed.
test.each([
  { outcome: 'carried out, without an answer', error: noAnswer, atService: ['ann', 'joris'], status: 'SUCCEEDED' },
  { outcome: 'lost on its way', error: noAnswer, atService: ['joris'], status: 'FAILED' },
  { outcome: 'refused', error: refusal, atService: undefined, status: 'FAILED' },
])('a request to block that is $outcome: $status', async ({ error, atService, status }) => {
  // In the refused row a read would fail too, and the stored ['joris'] would stay.
  const fetchBlockedNumbers = () => (atService ? Promise.resolve(atService) : Promise.reject(refusal));
  const { dispatch, getState } = createTestStore({
    services: { privacyService: { blockNumber: () => Promise.reject(error), fetchBlockedNumbers } },
  });
  dispatch(setBlockedNumbers(['joris']));

  await dispatch(blockPhoneNumber('ann'));
  expect(selectBlockedNumbers(getState())).toEqual(atService ?? ['joris']);
  expect(selectPrivacyStatuses(getState()).blockNumber).toBe(status);
});

test('a number that was unblocked without an answer is off the list', async () => {
  const { dispatch, getState } = createTestStore({
    services: {
      privacyService: { blockNumber: () => Promise.reject(noAnswer), fetchBlockedNumbers: async () => [] },
    },
  });
  dispatch(setBlockedNumbers(['ann']));

  await dispatch(unblockPhoneNumber('ann'));
  expect(selectBlockedNumbers(getState())).toEqual([]);
  // The empty list lacks 'ann', which is what unblocking asked for, so the lost answer still
  // counts as a success.
  expect(selectPrivacyStatuses(getState()).unblockNumber).toBe('SUCCEEDED');
});

test.each([
  { cause: 'at the start', load: loadBlockedNumbers },
  { cause: 'after a lost answer', load: () => unblockPhoneNumber('bea') },
])('a number that is blocked while the list loads $cause stays blocked', async ({ load }) => {
  const early = answerLater<string[]>();
  // The first read is held back and will be out of date; later reads include 'ann'.
  const fetchBlockedNumbers = vi.fn().mockImplementationOnce(early.request).mockResolvedValue(['joris', 'ann']);
  const blockNumber = ({ phoneNumber }: { phoneNumber: string }) =>
    phoneNumber === 'bea' ? Promise.reject(noAnswer) : Promise.resolve();
  const { dispatch, getState } = createTestStore({
    services: { privacyService: { blockNumber, fetchBlockedNumbers } },
  });
  const loading = dispatch(load());
  // The list must already be on its way when 'ann' is blocked. After a lost answer, that read
  // starts only once the request for 'bea' has been rejected.
  await vi.waitFor(() => expect(fetchBlockedNumbers).toHaveBeenCalled());
  await dispatch(blockPhoneNumber('ann'));
  early.answer(['joris']);
  await loading;
  expect(selectBlockedNumbers(getState())).toEqual(['joris', 'ann']);
});

test.each([
  { next: 'stays blocked, though the list cannot be read again', isUnblocked: false, blocked: ['ann'] },
  { next: 'is unblocked', isUnblocked: true, blocked: [] },
])('a number that the list shows before its blocking is answered, and that then $next', async (row) => {
  const blocking = answerLater<object>();
  // Only the first request waits; the unblocking that may follow is answered at once.
  const blockNumber = vi.fn(async () => ({})).mockImplementationOnce(blocking.request);
  const fetchBlockedNumbers = vi.fn(async (): Promise<string[]> => (row.isUnblocked ? [] : Promise.reject(noAnswer)));
  // The first read shows 'ann'. Later ones give an empty list or fail, depending on the row.
  fetchBlockedNumbers.mockResolvedValueOnce(['ann']);
  const { dispatch, getState } = createTestStore({
    services: { privacyService: { blockNumber, fetchBlockedNumbers } },
  });

  const change = dispatch(blockPhoneNumber('ann'));
  // This replaces the list while the block is pending, so the late answer counts as overtaken and
  // causes another read.
  await dispatch(loadBlockedNumbers());
  if (row.isUnblocked) await dispatch(unblockPhoneNumber('ann'));
  blocking.answer({});
  await change;

  // The operation does not wait for that last read, so the expected list may appear only after the
  // change has resolved.
  await vi.waitFor(() => expect(selectBlockedNumbers(getState())).toEqual(row.blocked));
});
