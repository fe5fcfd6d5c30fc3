import type { CampaignCall } from '../power-dialer/types.ts';
import {
  asBoolean,
  asId,
  asNumber,
  asText,
  asTime,
  changesOf,
  emptiable,
  type Fields,
  listOf,
  oneOf,
  recordOf,
  required,
  withDefault,
} from '../readers.ts';
import { type CallLog, type CallLogGreeting, type CallRecordingInfo, RecordingProcessStatus } from './types.ts';

const readRecording = recordOf<CallRecordingInfo>({
  link: asText,
  duration: asNumber,
  accessStatus: asText,
  transcriptionStatus: oneOf(RecordingProcessStatus),
  evaluationStatus: oneOf(RecordingProcessStatus),
});

const readGreeting = recordOf<CallLogGreeting>({
  greetingNumber: asText,
  greetingName: asText,
  answeredUserName: asText,
  answeredPhoneNumber: asText,
  callbackUserName: asText,
  callbackPhoneNumber: asText,
});

export const CALL_LOG_FIELDS: Fields<Omit<CallLog, 'id'>> = {
  callId: withDefault(asText, ''),
  categoryId: withDefault(asText, ''),
  secondPartyPhone: withDefault(asText, ''),
  startedAt: withDefault(asTime, ''),
  endedAt: withDefault(asTime, ''),
  inboxLabel: withDefault(asText, 'UNKNOWN'),
  duration: withDefault(asNumber, 0),
  status: withDefault(asText, 'UNKNOWN'),
  incoming: withDefault(asBoolean, false),
  callRecording: emptiable(readRecording, {}),
  isTransferredCall: withDefault(asBoolean, false),
  transferorNumber: withDefault(asText, ''),
  transfereeNumber: withDefault(asText, ''),
  transferableNumber: withDefault(asText, ''),
  callNote: emptiable(asText, ''),
  callTagIds: emptiable(listOf(asId), []),
  greeting: emptiable(readGreeting, {}),
  b2bCampaign: recordOf<CampaignCall>({ campaignId: required(asId), campaignProspectId: required(asId) }),
};

export const readCallLog = recordOf<CallLog>({ id: required(asId), ...CALL_LOG_FIELDS });
export const readCallLogChanges = changesOf(CALL_LOG_FIELDS);
