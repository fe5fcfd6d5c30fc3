import { asBoolean, asId, asNumber, asText, listOf, type Reader, recordOf, required, withDefault } from '../readers.ts';
import type {
  CallReference,
  IceServer,
  IncomingCallPush,
  PreparedCall,
  ServiceSipConfig,
  SipCredentials,
  WssServer,
} from './connectionTypes.ts';
import type { CallGreeting } from './types.ts';

/** WebRTC allows a single address in place of a list. */
const asAddresses: Reader<string[]> = (value) => listOf(asId)([value].flat());

const readSipConfig = recordOf<ServiceSipConfig>({
  domain: asText,
  techDomain: asText,
  wss: listOf(recordOf<WssServer>({ name: required(asId), port: asNumber, priority: asNumber })),
  iceServers: listOf(recordOf<IceServer>({ urls: required(asAddresses), username: asText, credential: asText })),
});

const readSipCredentials = recordOf<SipCredentials>({
  sipUsername: required(asId),
  sipSecret: required(asId),
  instanceId: required(asId),
});

export const readIncomingCallPush = recordOf<IncomingCallPush>({
  incomingCallId: asText,
  transactionId: asText,
  calleeId: asText,
  callerId: asText,
  clir: asBoolean,
  recording: asBoolean,
  greeting: recordOf<CallGreeting>({ greetingNumber: withDefault(asText, ''), greetingName: withDefault(asText, '') }),
  sipConfig: readSipConfig,
  sipCredentials: readSipCredentials,
  callId: asText,
});

export const readCallReference = recordOf<CallReference>({ transactionId: asText, callId: asText });

export const readPreparedCall = recordOf<PreparedCall>({
  calleeNumber: asText,
  categoryId: asText,
  transactionId: asText,
  callId: asText,
  recording: asBoolean,
  sipConfig: readSipConfig,
  sipCredentials: readSipCredentials,
});
