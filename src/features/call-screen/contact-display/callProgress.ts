import {
  CallInitialisingStatus,
  CallOriginator,
  CallViewStatus,
  CallWebRTCStatus,
  type SipCall,
} from '#core/sip/types.ts';

/** Somebody has answered, and nobody has hung up. */
export const isCallOngoing = ({ callAnswered, callTerminated }: SipCall['timestamps']): boolean =>
  callAnswered > 0 && callTerminated === 0;

/** Over, and still shown until the user dismisses it. */
export const isCallCompleted = ({ statuses }: SipCall): boolean => statuses.view === CallViewStatus.COMPLETED;

export const isCallRinging = ({ statuses }: SipCall): boolean =>
  statuses.webRTC === CallWebRTCStatus.RINGING_180 || statuses.webRTC === CallWebRTCStatus.RINGING_183;

export const isCallWaiting = ({ statuses }: SipCall): boolean => statuses.webRTC === CallWebRTCStatus.WAITING;

/** The state of a call as its card shows it. */
export const CallStage = {
  INITIALIZING: 'initializing',
  OUTGOING_PREPARING: 'outgoing-preparing',
  OUTGOING_RINGING: 'outgoing-ringing',
  INCOMING_RINGING: 'incoming-ringing',
  INCOMING_CONNECTING: 'incoming-connecting',
  ONGOING: 'ongoing',
  ON_HOLD: 'on-hold',
} as const;
export type CallStage = (typeof CallStage)[keyof typeof CallStage];

export function getCallStage(call: SipCall): CallStage {
  const { statuses, originator, timestamps } = call;
  if (statuses.callInitialising === CallInitialisingStatus.INITIALISING) return CallStage.INITIALIZING;
  if (isCallOngoing(timestamps)) return isCallWaiting(call) ? CallStage.ON_HOLD : CallStage.ONGOING;
  if (originator === CallOriginator.LOCAL) {
    return isCallRinging(call) && timestamps.callRang > 0 ? CallStage.OUTGOING_RINGING : CallStage.OUTGOING_PREPARING;
  }
  return statuses.webRTC === CallWebRTCStatus.ANSWERED ? CallStage.INCOMING_CONNECTING : CallStage.INCOMING_RINGING;
}
