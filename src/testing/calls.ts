/*
 * Builds a call from Ann for tests by running `createCall` on fixed values and laying the test's
 * own fields over the result.
 */
import { createCall } from '#core/sip/newCall.ts';
import { CallOriginator, type SipCall } from '#core/sip/types.ts';

type CallFields = Partial<Omit<SipCall, 'ids' | 'statuses' | 'timestamps'>> & {
  ids?: Partial<SipCall['ids']>;
  statuses?: Partial<SipCall['statuses']>;
  timestamps?: Partial<SipCall['timestamps']>;
};

/** A call that Ann has made to the user. Its ids are made of `id`. */
export function callFromAnn(id: string, { ids, statuses = {}, timestamps, ...fields }: CallFields = {}): SipCall {
  // For the id `a`, the ids are `a-call`, `a-transaction` and `a`; an entry in `ids` replaces just
  // its own.
  const call = createCall({
    ids: { callIdentifier: `${id}-call`, transaction: `${id}-transaction`, webRTC: id, ...ids },
    statuses,
    originator: CallOriginator.REMOTE,
    phoneNumbers: { local: '33170000000', remote: '33612345678' },
    callCreated: 1000,
  });
  // The timestamps are merged one by one, so that giving one keeps those that `createCall` has
  // set.
  return { ...call, ...fields, timestamps: { ...call.timestamps, ...timestamps } };
}
