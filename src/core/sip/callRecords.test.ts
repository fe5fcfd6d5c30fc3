import { expect, test } from 'vitest';
import { callFromAnn } from '#testing/calls.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import type { AppThunk } from '../store/types.ts';
import { addCallRecord, removeCallByIdentifier, removeCallRecord, removePushStateCalls } from './callList.ts';
import {
  linkWebRtcIdByTransaction,
  setCallHoldStatus,
  setCallMuteStatus,
  setCallRangTimestamp,
  setCallUnHoldStatus,
  setCallUnMuteStatus,
  setCallWebRtcStatus,
} from './callRecords.ts';
import type { SipCall } from './types.ts';

const createStore = (...dataCalls: SipCall[]) => createTestStore({ state: { sip: { dataCalls } } });
type Store = ReturnType<typeof createStore>;
const getCall = (store: Store, id: string) => store.getState().sip.dataCalls.find(({ ids }) => ids.webRTC === id);

const ann = { propCallIdWebRTC: 'ann' };

test.each<{ asked: string; operation: AppThunk; statuses: Partial<SipCall['statuses']> }>([
  {
    asked: 'muted is no longer unmuted',
    operation: setCallMuteStatus({ ...ann, propCallStatusFeatureMute: 'muted' }),
    statuses: { featureMute: 'muted', featureUnMute: 'default' },
  },
  {
    asked: 'about to be muted still is unmuted',
    operation: setCallMuteStatus({ ...ann, propCallStatusFeatureMute: 'mute' }),
    statuses: { featureMute: 'mute', featureUnMute: 'unmuted' },
  },
  {
    asked: 'unmuted is no longer muted',
    operation: setCallUnMuteStatus({ ...ann, propCallStatusFeatureUnMute: 'unmuted' }),
    statuses: { featureMute: 'default', featureUnMute: 'unmuted' },
  },
  {
    asked: 'held waits',
    operation: setCallHoldStatus({ ...ann, propCallStatusFeatureHold: 'held' }),
    statuses: { webRTC: 'waiting', featureHold: 'held', featureUnHold: 'default' },
  },
  {
    asked: 'that could not be held goes on',
    operation: setCallHoldStatus({ ...ann, propCallStatusFeatureHold: 'failed' }),
    statuses: { webRTC: 'active', featureHold: 'failed', featureUnHold: 'unheld' },
  },
])('a call $asked', ({ operation, statuses }) => {
  const store = createStore(callFromAnn('ann', { statuses: { webRTC: 'active' } }));
  store.dispatch(operation);
  expect(getCall(store, 'ann')?.statuses).toMatchObject(statuses);
});

test.each([
  {
    way: 'answers',
    operation: setCallWebRtcStatus({ ...ann, propCallStatusWebRTC: 'active' }),
    other: { webRTC: 'waiting', featureHold: 'hold' },
  },
  {
    way: 'resumes',
    operation: setCallUnHoldStatus({ ...ann, propCallStatusFeatureUnHold: 'unheld' }),
    other: { webRTC: 'active', featureHold: 'hold' },
  },
])('the user speaks in one call at a time: who $way one puts the others on hold', ({ operation, other }) => {
  const active = { statuses: { webRTC: 'active' } } as const;
  const store = createStore(
    callFromAnn('ann', { statuses: { webRTC: 'waiting' } }),
    callFromAnn('bob', active),
    callFromAnn('carl', active),
    callFromAnn('dan', { statuses: { webRTC: 'terminated' } }),
  );
  store.dispatch(operation);
  expect(getCall(store, 'ann')?.statuses).toMatchObject({ webRTC: 'active', featureHold: 'default' });
  expect(getCall(store, 'bob')?.statuses).toMatchObject(other);
  expect(getCall(store, 'carl')?.statuses).toMatchObject(other);
  expect(getCall(store, 'dan')?.statuses).toMatchObject({ webRTC: 'terminated', featureHold: 'default' });
});

test('what is asked of a call without a session reaches no other call that has none', () => {
  const store = createStore(callFromAnn(''), callFromAnn('ann'));
  const before = store.getState().sip;
  store.dispatch(setCallWebRtcStatus({ propCallIdWebRTC: '', propCallStatusWebRTC: 'active' }));
  store.dispatch(removeCallRecord({ propCallIdWebRTC: '' }));
  store.dispatch(removeCallByIdentifier({ propCallIdentifier: '' }));
  expect(store.getState().sip).toBe(before);
});

test.each(['terminated', 'failed', 'rejected', 'busy'] as const)(
  'who hangs up a call that is %s leaves nothing to be done',
  (webRTC) => {
    const store = createStore(callFromAnn('ann', { statuses: { webRTC } }));
    store.dispatch(setCallWebRtcStatus({ ...ann, propCallStatusWebRTC: 'terminate' }));
    expect(getCall(store, 'ann')?.statuses.webRTC).toBe(webRTC);
  },
);

test('of a moment only the first time counts', () => {
  const store = createStore(callFromAnn('ann'));
  for (const propCallTimestampRang of [0, 2000, 3000]) {
    store.dispatch(setCallRangTimestamp({ ...ann, propCallTimestampRang }));
  }
  expect(getCall(store, 'ann')?.timestamps.callRang).toBe(2000);
});

test('a session belongs to the call of its transaction; a later one changes nothing, or the engine would never rest', () => {
  const store = createStore(callFromAnn('', { ids: { transaction: 't1' } }), callFromAnn('bob'));
  const link = (propCallIdWebRTC: string) =>
    store.dispatch(linkWebRtcIdByTransaction({ propCallIdWebRTC, propCallIdTransaction: 't1' }));
  link('session');
  const { sip } = store.getState();
  expect(sip.dataCalls.map(({ ids }) => ids.webRTC)).toEqual(['session', 'bob']);
  link('later session');
  expect(store.getState().sip).toBe(sip);
});

test('a call is listed once, newest first, and leaves when it was announced but never came', () => {
  const store = createStore(callFromAnn('ann'));
  const announced = callFromAnn('', { ids: { transaction: 't1' }, statuses: { webRTC: 'push_incoming' } });
  store.dispatch(addCallRecord(announced));
  store.dispatch(addCallRecord({ ...announced, ids: { ...announced.ids, callIdentifier: 'again' } }));
  expect(store.getState().sip.dataCalls.map(({ ids }) => ids.transaction)).toEqual(['t1', 'ann-transaction']);

  store.dispatch(removePushStateCalls());
  expect(store.getState().sip.dataCalls.map(({ ids }) => ids.transaction)).toEqual(['ann-transaction']);
});
