/** What starts a session. */
export type CampaignStart = { campaignId: string; campaignName: string };

/** The prospect whom the user called last, and the user's number chosen for it. */
export type DialledProspect = { id: string; phoneNumber: string; categoryId: string };

/** What remains of an answered call, while the user notes its outcome. */
export type WrapUp = { callIdentifier: string; phoneNumber: string; durationSeconds: number };

export type PowerDialerSession = CampaignStart & {
  /** The last call whose attempt was logged. */
  dialledCallTransactionId: string;
  dialledProspect: DialledProspect | null;
  wrapUp: WrapUp | null;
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
  PROSPECT_LOCK_RELEASING: 'PROSPECT_LOCK_RELEASING',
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
