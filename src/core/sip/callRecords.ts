import { withStatuses } from '../store/requestStatus.ts';
import type { AppThunk } from '../store/types.ts';
import { setCalls } from './actions.ts';
import { isCallOver } from './isCallOver.ts';
import { selectSipCalls } from './selectors.ts';
import {
  type CallDetailsModalStatus,
  type CallDTMFStatus,
  CallHoldStatus,
  CallMuteStatus,
  type CallRecordingStatus,
  type CallRingtoneStatus,
  type CallTransferModalStatus,
  CallUnHoldStatus,
  CallUnMuteStatus,
  type CallViewStatus,
  CallWebRTCStatus,
  type SipCall,
} from './types.ts';

/* These operations write the screens' requests and the engine's results. Each changes the calls with the given id. */

type BySession = { propCallIdWebRTC: string };
type ByTransaction = { propCallIdTransaction: string };
type CallChange = (call: SipCall) => SipCall;

/** An empty id stands for one that is not known yet, so it finds no call. */
const changeCalls =
  (key: 'webRTC' | 'transaction', id: string, change: CallChange, changeOther: CallChange = (call) => call): AppThunk =>
  (dispatch, getState) => {
    const { dataSIPCalls } = selectSipCalls(getState());
    const isMeant = ({ ids }: SipCall) => ids[key] === id;
    if (!id || !dataSIPCalls.some(isMeant)) return;
    const calls = dataSIPCalls.map((call) => (isMeant(call) ? change(call) : changeOther(call)));
    if (calls.some((call, index) => call !== dataSIPCalls[index])) dispatch(setCalls(calls));
  };

const setStatuses = (propCallIdWebRTC: string, statuses: Partial<SipCall['statuses']>) =>
  changeCalls('webRTC', propCallIdWebRTC, (call) => withStatuses(call, statuses));

const isActive = ({ statuses }: SipCall) => statuses.webRTC === CallWebRTCStatus.ACTIVE;

const REQUESTS: readonly CallWebRTCStatus[] = [
  CallWebRTCStatus.ANSWER,
  CallWebRTCStatus.REJECT,
  CallWebRTCStatus.TERMINATE,
];

/**
 * The user speaks in one call at a time: one that becomes active puts the others on hold. A request that comes just after
 * the end of the call is dropped, since nobody would ever serve it.
 */
export const setCallWebRtcStatus = ({
  propCallIdWebRTC,
  propCallStatusWebRTC: webRTC,
}: BySession & { propCallStatusWebRTC: CallWebRTCStatus }) =>
  changeCalls(
    'webRTC',
    propCallIdWebRTC,
    (call) => (isCallOver(call) && REQUESTS.includes(webRTC) ? call : withStatuses(call, { webRTC })),
    (other) =>
      webRTC === CallWebRTCStatus.ACTIVE && isActive(other)
        ? withStatuses(other, { webRTC: CallWebRTCStatus.WAITING, featureHold: CallHoldStatus.HOLD })
        : other,
  );

export const setCallMuteStatus = ({
  propCallIdWebRTC,
  propCallStatusFeatureMute: featureMute,
}: BySession & { propCallStatusFeatureMute: CallMuteStatus }) =>
  setStatuses(propCallIdWebRTC, {
    featureMute,
    ...(featureMute === CallMuteStatus.MUTED && { featureUnMute: CallUnMuteStatus.DEFAULT }),
  });

export const setCallUnMuteStatus = ({
  propCallIdWebRTC,
  propCallStatusFeatureUnMute: featureUnMute,
}: BySession & { propCallStatusFeatureUnMute: CallUnMuteStatus }) =>
  setStatuses(propCallIdWebRTC, {
    featureUnMute,
    ...(featureUnMute === CallUnMuteStatus.UNMUTED && { featureMute: CallMuteStatus.DEFAULT }),
  });

export const setCallHoldStatus = ({
  propCallIdWebRTC,
  propCallStatusFeatureHold: featureHold,
}: BySession & { propCallStatusFeatureHold: CallHoldStatus }) =>
  setStatuses(propCallIdWebRTC, {
    featureHold,
    ...(featureHold === CallHoldStatus.HELD && {
      webRTC: CallWebRTCStatus.WAITING,
      featureUnHold: CallUnHoldStatus.DEFAULT,
    }),
  });

/** The others stay active until they are on hold. */
export const setCallUnHoldStatus = ({
  propCallIdWebRTC,
  propCallStatusFeatureUnHold: featureUnHold,
}: BySession & { propCallStatusFeatureUnHold: CallUnHoldStatus }) => {
  const isUnheld = featureUnHold === CallUnHoldStatus.UNHELD;
  return changeCalls(
    'webRTC',
    propCallIdWebRTC,
    (call) =>
      withStatuses(call, {
        featureUnHold,
        ...(isUnheld && { webRTC: CallWebRTCStatus.ACTIVE, featureHold: CallHoldStatus.DEFAULT }),
      }),
    (other) => (isUnheld && isActive(other) ? withStatuses(other, { featureHold: CallHoldStatus.HOLD }) : other),
  );
};

export const setCallDTMFStatus = ({
  propCallIdWebRTC,
  propCallStatusFeatureDTMF: featureDTMF,
}: BySession & { propCallStatusFeatureDTMF: CallDTMFStatus }) => setStatuses(propCallIdWebRTC, { featureDTMF });

export const setCallDTMFValue = ({
  propCallIdWebRTC,
  propCallValueWebRTCDTMF: webRTCDTMF,
}: BySession & { propCallValueWebRTCDTMF: string }) =>
  changeCalls('webRTC', propCallIdWebRTC, (call) => ({ ...call, values: { ...call.values, webRTCDTMF } }));

export const setCallRingtoneStatus = ({
  propCallIdWebRTC,
  propCallStatusRingtone: ringtone,
}: BySession & { propCallStatusRingtone: CallRingtoneStatus }) => setStatuses(propCallIdWebRTC, { ringtone });

export const setCallViewStatus = ({
  propCallIdWebRTC,
  propCallStatusView: view,
}: BySession & { propCallStatusView: CallViewStatus }) => setStatuses(propCallIdWebRTC, { view });

export const setCallFailureCause = ({
  propCallIdWebRTC,
  propCallFailureCause: failureCause,
}: BySession & { propCallFailureCause: string }) =>
  changeCalls('webRTC', propCallIdWebRTC, (call) => ({ ...call, failureCause }));

export const setCallEstablishmentSent = ({
  propCallIdWebRTC,
  propCallIsEstablishmentSent: isEstablishmentSent,
}: BySession & { propCallIsEstablishmentSent: boolean }) =>
  changeCalls('webRTC', propCallIdWebRTC, (call) => ({ ...call, statistics: { isEstablishmentSent } }));

/** Only the first time counts. */
const setTimestamp = (idWebRTC: string, moment: keyof SipCall['timestamps'], time: number) =>
  changeCalls('webRTC', idWebRTC, (call) => ({
    ...call,
    timestamps: { ...call.timestamps, [moment]: call.timestamps[moment] || time },
  }));

export const setCallRangTimestamp = ({
  propCallIdWebRTC,
  propCallTimestampRang,
}: BySession & { propCallTimestampRang: number }) => setTimestamp(propCallIdWebRTC, 'callRang', propCallTimestampRang);

export const setCallAnsweredTimestamp = ({
  propCallIdWebRTC,
  propCallTimestampAnswered,
}: BySession & { propCallTimestampAnswered: number }) =>
  setTimestamp(propCallIdWebRTC, 'callAnswered', propCallTimestampAnswered);

export const setCallTerminatedTimestamp = ({
  propCallIdWebRTC,
  propCallTimestampTerminated,
}: BySession & { propCallTimestampTerminated: number }) =>
  setTimestamp(propCallIdWebRTC, 'callTerminated', propCallTimestampTerminated);

export const setCallRecordingStatus = ({
  propCallIdTransaction,
  propCallStatusCallRecording: callRecording,
}: ByTransaction & { propCallStatusCallRecording: CallRecordingStatus }) =>
  changeCalls('transaction', propCallIdTransaction, (call) => withStatuses(call, { callRecording }));

export const setCallDetailsModalStatus = ({
  propCallIdTransaction,
  propCallStatusModalCallDetails: modalCallDetails,
}: ByTransaction & { propCallStatusModalCallDetails: CallDetailsModalStatus }) =>
  changeCalls('transaction', propCallIdTransaction, (call) => withStatuses(call, { modalCallDetails }));

export const setCallTransferModalStatus = ({
  propCallIdTransaction,
  propCallStatusModalCallTransfer: modalCallTransfer,
}: ByTransaction & { propCallStatusModalCallTransfer: CallTransferModalStatus }) =>
  changeCalls('transaction', propCallIdTransaction, (call) => withStatuses(call, { modalCallTransfer }));

/** Gives a call its session, once. */
export const linkWebRtcIdByTransaction = ({
  propCallIdWebRTC: webRTC,
  propCallIdTransaction,
}: BySession & ByTransaction) =>
  changeCalls('transaction', propCallIdTransaction, (call) =>
    call.ids.webRTC ? call : { ...call, ids: { ...call.ids, webRTC } },
  );
