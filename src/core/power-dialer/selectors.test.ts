import { expect, test } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import { setCalls } from '../sip/actions.ts';
import { CallEndCause } from '../sip/callEndCauses.ts';
import type { SipCall } from '../sip/types.ts';
import { selectDialledProspectCall, selectDialledProspectInvalidNumberCall } from './selectors.ts';
import { setDialledProspect, startCampaignSession } from './state.ts';

const callTo = (remote: string, webRTC: SipCall['statuses']['webRTC'], failureCause?: CallEndCause) =>
  ({
    originator: 'local',
    phoneNumbers: { local: '33100000000', remote },
    statuses: { webRTC },
    failureCause,
  }) as SipCall;

const createStoreWith = (calls: SipCall[]) => {
  const store = createTestStore();
  store.dispatch(startCampaignSession({ campaignId: 'spring', campaignName: 'Spring' }));
  store.dispatch(setDialledProspect({ id: 'jane', phoneNumber: '+33612345678', categoryId: 'sales' }));
  store.dispatch(setCalls(calls));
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
