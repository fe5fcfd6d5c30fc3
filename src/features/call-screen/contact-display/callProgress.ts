import { CallViewStatus, type SipCall } from '#core/sip/types.ts';

/** Somebody has answered, and nobody has hung up. */
export const isCallOngoing = ({ callAnswered, callTerminated }: SipCall['timestamps']): boolean =>
  callAnswered > 0 && callTerminated === 0;

/** Over, and still shown until the user dismisses it. */
export const isCallCompleted = ({ statuses }: SipCall): boolean => statuses.view === CallViewStatus.COMPLETED;
