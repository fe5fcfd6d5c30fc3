/** What starts a session. */
export type CampaignStart = { campaignId: string; campaignName: string };

/** The prospect whom the user called last, and the user's number chosen for it. */
export type DialledProspect = {
  id: string;
  phoneNumber: string;
  categoryId: string;
  /** The calls that were on record before the user dialled. None of them is the call to this prospect. */
  earlierTransactionIds: string[];
  /** The user wants to call, but the service must first confirm the lock. */
  isAwaitingLock?: boolean;
};

/** What remains of an answered call, while the user notes its outcome. */
export type WrapUp = { callIdentifier: string; phoneNumber: string; durationSeconds: number };

/** What the user has picked in the wrap-up so far. */
export type WrapUpChoices = {
  salesPitch: SalesPitchStage | null;
  callOutcome: CallOutcome | null;
  callback: {
    /** A local day as `YYYY-MM-DD`. */
    date: string | null;
    /** What was typed in place of a date. */
    unreadableDate: string;
    /** `HH:mm` */
    time: string | null;
  };
};

export type WrapUpFormValues = WrapUpChoices & { callTagIds: string[]; notes: string };

export type PowerDialerSession = CampaignStart & {
  /** The last call whose attempt was logged. */
  dialledCallTransactionId: string;
  dialledProspect: DialledProspect | null;
  /** When the service was last asked for the lock, or to extend it, with success. */
  lockedAt: number;
  wrapUp: WrapUp | null;
  wrapUpChoices: WrapUpChoices;
  isCallDropped: boolean;
  callTagIds: string[];
  callNotes: string;
};

/** To which prospect of which campaign a call went. */
export type CampaignCall = { campaignId: string; campaignProspectId: string };

/** The phases of a session, as the pages see them. */
export const PowerDialerSessionState = {
  IDLE: 'IDLE',
  PROSPECT_FETCHING: 'PROSPECT_FETCHING',
  READY: 'READY',
  CALLING: 'CALLING',
  WRAP_UP: 'WRAP_UP',
  CALL_DROPPED: 'CALL_DROPPED',
} as const;
export type PowerDialerSessionState = (typeof PowerDialerSessionState)[keyof typeof PowerDialerSessionState];

export const ProspectSortOrder = {
  DATE_ADDED_RECENT: 'createdAt-desc',
  DATE_ADDED_OLDEST: 'createdAt-asc',
  NAME_ASCENDING: 'name-asc',
  NAME_DESCENDING: 'name-desc',
} as const;
export type ProspectSortOrder = (typeof ProspectSortOrder)[keyof typeof ProspectSortOrder];

/** What becomes of a prospect after a call. */
export const ProspectOutcome = { CALLBACK: 'CALLBACK', REQUEUE: 'REQUEUE', REMOVE: 'REMOVE' } as const;
export type ProspectOutcome = (typeof ProspectOutcome)[keyof typeof ProspectOutcome];

/** How an attempt to reach a prospect ended. The user chooses among the first eight; the service sets the others. */
export const CallOutcome = {
  WON: 'WON',
  LOST: 'LOST',
  CALLBACK_AGREED: 'CALLBACK_AGREED',
  UNDECIDED: 'UNDECIDED',
  VOICEMAIL_LEFT: 'VOICEMAIL_LEFT',
  VOICEMAIL_NOT_LEFT: 'VOICEMAIL_NOT_LEFT',
  IVR_DROPPED: 'IVR_DROPPED',
  WRONG_NUMBER: 'WRONG_NUMBER',
  DO_NOT_CALL_MANUAL: 'DO_NOT_CALL_MANUAL',
  DO_NOT_CALL_AUTO: 'DO_NOT_CALL_AUTO',
  INVALID_NUMBER: 'INVALID_NUMBER',
  SKIPPED: 'SKIPPED',
  NO_ANSWER: 'NO_ANSWER',
} as const;
export type CallOutcome = (typeof CallOutcome)[keyof typeof CallOutcome];

/** How much of the sales talk the prospect heard. */
export const SalesPitchStage = {
  NOT_ARGUED: 'NOT_ARGUED',
  PARTIALLY_ARGUED: 'PARTIALLY_ARGUED',
  FULLY_ARGUED: 'FULLY_ARGUED',
} as const;
export type SalesPitchStage = (typeof SalesPitchStage)[keyof typeof SalesPitchStage];

/** An earlier attempt to reach a prospect. */
export type ProspectHistoryEntry = {
  callAttemptId?: string;
  attemptNumber?: number;
  /** The user who called. */
  employeeId?: string;
  callOutcome?: CallOutcome;
  salesPitch?: SalesPitchStage;
  notes?: string;
  startedAt?: string;
  endedAt?: string;
};
export type ProspectHistory = { history?: ProspectHistoryEntry[]; maxCallAttempts?: number };

/** What a campaign recorded about one of its calls. */
export type CampaignCallDetails = {
  campaignName?: string;
  prospect?: { firstName?: string; lastName?: string; company?: string };
  salesPitch?: SalesPitchStage;
  callOutcome?: CallOutcome;
  /** Which attempt this call was. */
  callAttempts?: number;
  maxCallAttempts?: number;
  prospectNote?: string;
};

export const CampaignPriority = { HIGH: 'HIGH', MEDIUM: 'MEDIUM', LOW: 'LOW' } as const;
export type CampaignPriority = (typeof CampaignPriority)[keyof typeof CampaignPriority];

export type Campaign = {
  id: string;
  name: string;
  description: string;
  priority: CampaignPriority;
  /** The user holds the lock of one of its prospects right now. */
  hasActiveLock: boolean;
  totalProspects: number;
  totalProspectsCalled: number;
  /** The prospects who need no further call. */
  totalProspectsCompleted: number;
};

export type CampaignSortParams = { sortBy: 'createdAt' | 'name'; sortDirection: 'ASC' | 'DESC' };
export type CampaignListRequest = CampaignSortParams & {
  search?: string;
  priority?: CampaignPriority[];
  limit: number;
};
/** The last page has no `nextOffsetId`. */
export type CampaignListPage = { campaigns: Campaign[]; nextOffsetId?: string };

export type ProspectCustomField = { name: string; value: string };
export type ProspectPreviousOutcome = { id?: string; value?: CallOutcome; startTime?: string; endTime?: string };

export type Prospect = {
  id: string;
  /** The number as the service stores it; it may contain spaces. */
  phoneNumber: string;
  firstName: string;
  lastName: string;
  company: string;
  email: string;
  customFields: ProspectCustomField[];
  /** The attempts made before the one that is about to start. */
  callAttempts: number;
  maxCallAttempts: number;
  previousOutcomes: ProspectPreviousOutcome[];
};

/** Without a prospect, nobody is left for this user to call, and no lock is held. */
export type NextProspectResult = { prospect?: Prospect };

export type ProspectReference = { campaignId: string; prospectId: string };
export type CallAttemptReport = ProspectReference & { callId: string; callTransactionId: string };
export type CallOutcomeReport = ProspectReference & {
  callOutcome: CallOutcome;
  salesPitch: SalesPitchStage;
  notes?: string;
};
