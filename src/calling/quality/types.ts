import type { SipSession } from '../sip/types.ts';

/** One sample of a call. The fields are sent in this order. */
export type CallQualityReport = {
  /** In percent. */
  packetLoss: number;
  /** These three are in milliseconds. */
  jitter: number;
  rtt: number;
  latency: number;
  bytesSent: number;
  bytesReceived: number;
  /** All that the call has used so far. */
  networkTypes: string[];
  codec: string;
  /** How good the call sounds, from 1 to 4.5. */
  mos?: number;
};

type CallQualityResults = {
  report: CallQualityReport | undefined;
  detectedNetworkChange: boolean;
  /** The score is 0 when there was none. */
  MOS: { score: number; description: string };
};

/** What `useWebRTCCallQuality` gives; the same operations for as long as it is mounted. */
export type CallQualityMeasurement = {
  webRTCStartMeasuringCallQuality: (call: {
    webRTCId: string;
    connection: RTCPeerConnection;
    session: Pick<SipSession, 'isEnded' | 'sendInfo'>;
  }) => void;
  /** Returns `undefined` if the call was never measured. */
  webRTCStopAndGetCallQualityResults: (call: {
    idWebRTC: string;
    callStart: Date | null;
    callEnd: Date | null;
    callAnswered: number;
  }) => CallQualityResults | undefined;
  webRTCGetCallQualityReport: (call: { idWebRTC: string }) => CallQualityReport | undefined;
};
