import { CallWebRTCStatus, type SipCall } from './types.ts';

const OVER: readonly CallWebRTCStatus[] = [
  CallWebRTCStatus.BUSY,
  CallWebRTCStatus.FAILED,
  CallWebRTCStatus.REJECTED,
  CallWebRTCStatus.TERMINATED,
];

/** Nothing can be asked of such a call any more: its session is gone. */
export const isCallOver = ({ statuses }: Pick<SipCall, 'statuses'>): boolean => OVER.includes(statuses.webRTC);
