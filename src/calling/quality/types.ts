import type { SipSession } from '../sip/types.ts';

/** One sample of a call. The fields are sent in this order. */
export type CallQualityReport = {
  packetLoss: number;
  jitter: number;
  rtt: number;
  latency: number;
  bytesSent: number;
  bytesReceived: number;
  networkTypes: string[];
  codec: string;
  mos?: number;
};

export type CallQualityResults = {
  report: CallQualityReport | undefined;
  detectedNetworkChange: boolean;
  MOS: { score: number; description: string };
};

/** What `useWebRTCCallQuality` gives; the same operations for as long as it is mounted. */
export type CallQualityMeasurement = {
  webRTCStartMeasuringCallQuality: (call: {
    webRTCId: string;
    connection: RTCPeerConnection;
    session: SipSession;
  }) => void;
  webRTCStopAndGetCallQualityResults: (call: {
    idWebRTC: string;
    callStart: Date | null;
    callEnd: Date | null;
    callAnswered: number;
  }) => CallQualityResults | undefined;
  webRTCGetCallQualityReport: (call: { idWebRTC: string }) => CallQualityReport | undefined;
};
