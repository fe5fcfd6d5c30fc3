import {
  asBoolean,
  asId,
  asNumber,
  asText,
  asTime,
  listOf,
  oneOf,
  type Reader,
  recordOf,
  required,
  withDefault,
} from '../readers.ts';
import { isObject } from '../values.ts';
import {
  CallOutcome,
  type Campaign,
  type CampaignCallDetails,
  type CampaignListPage,
  CampaignPriority,
  type NextProspectResult,
  type Prospect,
  type ProspectCustomField,
  type ProspectHistory,
  type ProspectHistoryEntry,
  type ProspectPreviousOutcome,
  SalesPitchStage,
} from './types.ts';

const text = withDefault(asText, '');
const count = withDefault(asNumber, 0);
const asOutcome = oneOf(CallOutcome);
const asPitchStage = oneOf(SalesPitchStage);

const readCampaign = recordOf<Campaign>({
  id: text,
  name: text,
  description: text,
  priority: withDefault(oneOf(CampaignPriority), CampaignPriority.MEDIUM),
  hasActiveLock: withDefault(asBoolean, false),
  totalProspects: count,
  totalProspectsCalled: count,
  totalProspectsCompleted: count,
});

export const readCampaignListPage = recordOf<CampaignListPage>({
  campaigns: withDefault(listOf(readCampaign), []),
  nextOffsetId: asId,
});

const readCustomField = recordOf<ProspectCustomField>({ name: text, value: text });
const readPreviousOutcome = recordOf<ProspectPreviousOutcome>({
  id: asId,
  value: asOutcome,
  startTime: asTime,
  endTime: asTime,
});

const readProspect = recordOf<Prospect>({
  id: required(asId),
  phoneNumber: text,
  firstName: text,
  lastName: text,
  company: text,
  email: text,
  customFields: withDefault(listOf(readCustomField), []),
  callAttempts: count,
  maxCallAttempts: count,
  previousOutcomes: withDefault(listOf(readPreviousOutcome), []),
});

/** A damaged prospect fails the request. Left out, it would read as "nobody is left to call". */
export const readNextProspectResult: Reader<NextProspectResult> = (answer) => {
  if (!isObject(answer)) return undefined;
  if (answer.prospect === undefined) return {};
  const prospect = readProspect(answer.prospect);
  return prospect && { prospect };
};

export const readCampaignCallDetails = recordOf<CampaignCallDetails>({
  campaignName: asText,
  prospect: recordOf<NonNullable<CampaignCallDetails['prospect']>>({
    firstName: asText,
    lastName: asText,
    company: asText,
  }),
  salesPitch: asPitchStage,
  callOutcome: asOutcome,
  callAttempts: asNumber,
  maxCallAttempts: asNumber,
  prospectNote: asText,
});

const readHistoryEntry = recordOf<ProspectHistoryEntry>({
  callAttemptId: asId,
  attemptNumber: asNumber,
  employeeId: asId,
  callOutcome: asOutcome,
  salesPitch: asPitchStage,
  notes: asText,
  startedAt: asTime,
  endedAt: asTime,
});

export const readProspectHistory = recordOf<ProspectHistory>({
  history: listOf(readHistoryEntry),
  maxCallAttempts: asNumber,
});
