import { expect, test } from 'vitest';
import { callFromAnn } from '#testing/calls.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { selectCallToHold, selectCallToSendDtmf } from './requestSelectors.ts';
import {
  selectCanHandleIncomingCallPush,
  selectCanRingtonePlay,
  selectCanUserMakeCalls,
  selectIsCallInProgress,
  selectVisibleCalls,
} from './selectors.ts';
import type { SipState } from './state.ts';
import type { SipCall } from './types.ts';

const stateWith = (dataCalls: SipCall[], statuses: Partial<SipState['statuses']> = {}) => {
  const { sip } = createTestStore().getState();
  return createTestStore({ state: { sip: { dataCalls, statuses: { ...sip.statuses, ...statuses } } } }).getState();
};

const answered = { timestamps: { callAnswered: 2000 } };

test.each<{ call: string; fields: Parameters<typeof callFromAnn>[1]; visible: boolean; inProgress: boolean }>([
  { call: 'announced', fields: { statuses: { webRTC: 'push_incoming' } }, visible: false, inProgress: true },
  { call: 'ringing', fields: { statuses: { webRTC: 'ringing_180' } }, visible: true, inProgress: true },
  {
    call: 'being prepared',
    fields: { statuses: { callInitialising: 'initialising' } },
    visible: true,
    inProgress: true,
  },
  {
    call: 'missed',
    fields: { statuses: { webRTC: 'terminated', view: 'completed' } },
    visible: false,
    inProgress: false,
  },
  {
    call: 'answered and ended',
    fields: { ...answered, statuses: { webRTC: 'terminated', view: 'completed' } },
    visible: true,
    inProgress: false,
  },
  {
    call: 'ended while a transfer was being prepared',
    fields: { statuses: { webRTC: 'terminated', callInitialising: 'initialising' } },
    visible: false,
    inProgress: false,
  },
])('a call that is $call is visible: $visible, and in progress: $inProgress', ({ fields, visible, inProgress }) => {
  const state = stateWith([callFromAnn('ann', fields)]);
  expect(selectVisibleCalls(state).dataSIPCallsByVisibility).toHaveLength(visible ? 1 : 0);
  expect(selectIsCallInProgress(state)).toBe(inProgress);
});

const ringing = callFromAnn('ann', { statuses: { webRTC: 'ringing_180' } });
const active = callFromAnn('bob', { statuses: { webRTC: 'active' } });

test.each([
  { when: 'somebody calls', calls: [ringing], rings: true },
  { when: 'the user calls somebody', calls: [{ ...ringing, originator: 'local' as const }], rings: false },
  { when: 'somebody calls during a call', calls: [ringing, active], rings: false },
  {
    when: 'one of two was silenced',
    calls: [ringing, callFromAnn('dan', { statuses: { webRTC: 'ringing_183', ringtone: 'mute' } })],
    rings: false,
  },
])('the ringtone plays when $when: $rings', ({ calls, rings }) => {
  expect(selectCanRingtonePlay(stateWith(calls))).toEqual({ canRingtonePlay: rings });
});

test.each<{
  when: string;
  calls?: SipCall[];
  statuses?: Partial<SipState['statuses']>;
  places: boolean;
  takes: boolean;
}>([
  { when: 'nothing goes on', places: true, takes: true },
  { when: 'a call is being set up', statuses: { statusInitializeCall: 'LOADING' }, places: false, takes: false },
  { when: 'another server is tried', statuses: { statusSIP: 'trying_another_wss' }, places: false, takes: false },
  { when: 'the last connection is being closed', statuses: { statusSIP: 'disconnecting' }, places: false, takes: true },
  { when: 'the user is in a call', calls: [active], statuses: { statusSIP: 'registered' }, places: false, takes: true },
  {
    when: 'another call was just announced',
    calls: [callFromAnn('', { statuses: { webRTC: 'push_incoming' } })],
    places: false,
    takes: false,
  },
])('when $when, the user can call: $places, and be called: $takes', ({ calls = [], statuses, places, takes }) => {
  const state = stateWith(calls, statuses);
  expect(selectCanUserMakeCalls(state).canUserMakeCallsBySIPStates).toBe(places);
  expect(selectCanHandleIncomingCallPush(state).canHandleIncomingCallPubNubPush).toBe(takes);
});

test('the newest request is served first, and one of a call that is over holds up none', () => {
  const held = { statuses: { webRTC: 'active', featureHold: 'hold' } } as const;
  const state = stateWith([
    callFromAnn('over', { statuses: { webRTC: 'terminated', featureHold: 'hold' } }),
    callFromAnn('newer', held),
    callFromAnn('older', held),
  ]);
  expect(selectCallToHold(state)).toEqual({
    idWebRTCForHold: 'newer',
    idTransactionForHold: 'newer-transaction',
    originatorForHold: 'remote',
  });
  expect(selectCallToSendDtmf(state)).toEqual({
    idWebRTCForDTMF: '',
    idTransactionForDTMF: '',
    originatorForDTMF: undefined,
    valueWebRTCForDTMF: '',
  });
});
