import { expect, test } from 'vitest';
import { callFromAnn } from '#testing/calls.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { setCalls } from '../sip/actions.ts';
import { CallEndCause } from '../sip/callEndCauses.ts';
import type { SipCall } from '../sip/types.ts';
import { dialProspect } from './operations.ts';
import { selectDialledProspectCall, selectDialledProspectInvalidNumberCall } from './selectors.ts';
import { startCampaignSession } from './state.ts';

const callTo = (remote: string, webRTC: SipCall['statuses']['webRTC'], failureCause?: CallEndCause) =>
  ({
    ids: { transaction: `${remote}-${webRTC}` },
    originator: 'local',
    phoneNumbers: { local: '33100000000', remote },
    statuses: { webRTC },
    failureCause,
  }) as SipCall;

const createStoreWith = (calls: SipCall[], earlierCalls: SipCall[] = []) => {
  const store = createTestStore();
  store.dispatch(startCampaignSession({ campaignId: 'spring', campaignName: 'Spring' }));
  store.dispatch(setCalls(earlierCalls));
  store.dispatch(dialProspect({ id: 'jane', phoneNumber: '+33612345678', categoryId: 'sales' }));
  store.dispatch(setCalls([...earlierCalls, ...calls]));
  return store.getState();
};

test('the call of a prospect is found while that prospect is the one dialled', () => {
  const call = callTo('33612345678', 'active');
  const state = createStoreWith([callTo('33698765432', 'waiting'), call]);
  expect(selectDialledProspectCall(state, { id: 'jane' })).toBe(call);
  expect(selectDialledProspectCall(state, { id: 'john' })).toBeUndefined();
});

test.each([
  { cause: CallEndCause.NOT_FOUND, isInvalid: true },
  { cause: CallEndCause.ADDRESS_INCOMPLETE, isInvalid: true },
  { cause: CallEndCause.BUSY, isInvalid: false },
])('a call that ends with "$cause" went to a number that does not exist: $isInvalid', ({ cause, isInvalid }) => {
  const call = callTo('33612345678', 'failed', cause);
  expect(selectDialledProspectInvalidNumberCall(createStoreWith([call]))).toBe(isInvalid ? call : undefined);
});

test('calls to the same number from before the prospect was dialled do not count', () => {
  const completed = callFromAnn('ann', {
    originator: 'local',
    statuses: { webRTC: 'terminated', view: 'completed' },
    timestamps: { callAnswered: 1 },
  });
  const earlierCalls = [completed, callTo('33612345678', 'failed', CallEndCause.NOT_FOUND)];
  const call = callTo('33612345678', 'active');

  expect(selectDialledProspectCall(createStoreWith([], earlierCalls), { id: 'jane' })).toBeUndefined();
  expect(selectDialledProspectCall(createStoreWith([call], earlierCalls), { id: 'jane' })).toBe(call);
  expect(selectDialledProspectInvalidNumberCall(createStoreWith([], earlierCalls))).toBeUndefined();
});
