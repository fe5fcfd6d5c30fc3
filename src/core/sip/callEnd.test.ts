import { expect, test } from 'vitest';
import { callFromAnn } from '#testing/calls.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { setDialledProspect, startCampaignSession } from '../power-dialer/state.ts';
import { setCalls } from './actions.ts';
import { handlePowerDialerCallEnd } from './callEnd.ts';
import type { SipCall } from './types.ts';

function startCampaign(call: SipCall) {
  const store = createTestStore({ state: { sip: { dataCalls: [call] } } });
  store.dispatch(startCampaignSession({ campaignId: 'spring', campaignName: 'Spring' }));
  store.dispatch(
    setDialledProspect({ id: 'ann', phoneNumber: '+33 612345678', categoryId: 'office', earlierTransactionIds: [] }),
  );
  return store;
}

test.each([
  {
    end: 'after a hang-up its outcome is noted',
    cause: 'Terminated',
    session: { wrapUp: { callIdentifier: 'ann-call', phoneNumber: '33612345678', durationSeconds: 65 } },
  },
  { end: 'after a lost connection it counts as dropped', cause: 'Connection Error', session: { isCallDropped: true } },
])('a call to a prospect leaves the screen: $end', ({ cause, session }) => {
  const call = callFromAnn('ann', {
    originator: 'local',
    timestamps: { callAnswered: 10_000, callTerminated: 75_999 },
  });
  const store = startCampaign(call);

  store.dispatch(handlePowerDialerCallEnd({ idTransaction: 'ann-transaction', idWebRTC: 'ann', cause }));

  expect(store.getState().sip.dataCalls).toEqual([]);
  expect(store.getState().powerDialer.session).toMatchObject(session);
});

test('a second call to the prospect leaves the wrap-up of the first one alone', () => {
  const store = startCampaign(callFromAnn('ann', { originator: 'local' }));
  store.dispatch(handlePowerDialerCallEnd({ idTransaction: 'ann-transaction', idWebRTC: 'ann', cause: 'Terminated' }));
  const { session } = store.getState().powerDialer;

  store.dispatch(setCalls([callFromAnn('again', { originator: 'local' })]));
  store.dispatch(
    handlePowerDialerCallEnd({ idTransaction: 'again-transaction', idWebRTC: 'again', cause: 'Connection Error' }),
  );

  expect(store.getState().powerDialer.session).toEqual(session);
  expect(store.getState().sip.dataCalls[0]?.statuses.view).toBe('completed');
});

test('any other call stays on the screen as completed', () => {
  const store = createTestStore({ state: { sip: { dataCalls: [callFromAnn('ann')] } } });
  store.dispatch(handlePowerDialerCallEnd({ idTransaction: 'ann-transaction', idWebRTC: 'ann', cause: 'Terminated' }));
  expect(store.getState().sip.dataCalls[0]?.statuses.view).toBe('completed');
});
