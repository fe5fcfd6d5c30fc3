import { CallWebRTCStatus, type SipCall } from './types.ts';

const OVER: readonly CallWebRTCStatus[] = [
  CallWebRTCStatus.BUSY,
  CallWebRTCStatus.FAILED,
  CallWebRTCStatus.REJECTED,
  CallWebRTCStatus.TERMINATED,
];

/** A call that is over has no session, and takes no more requests. */
export const isCallOver = ({ statuses }: Pick<SipCall, 'statuses'>): boolean => OVER.includes(statuses.webRTC);
