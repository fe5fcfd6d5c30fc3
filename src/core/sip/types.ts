/** Who started a call; the system only in reports of errors. */
export const CallOriginator = { LOCAL: 'local', REMOTE: 'remote', SYSTEM: 'system' } as const;
export type CallOriginator = (typeof CallOriginator)[keyof typeof CallOriginator];

export const SipCallDirection = { INCOMING: 'incoming', OUTGOING: 'outgoing' } as const;
export type SipCallDirection = (typeof SipCallDirection)[keyof typeof SipCallDirection];

/** From where in the program a call was started. */
export const CallCTA = {
  CTA_DEBUG: 'DEBUG',
  CTA_DIALPAD: 'dialpad',
  CTA_CALLLOGS: 'callLogs_quickAction',
  CTA_VOICEMAILS: 'vm_quickAction',
  CTA_MESSAGES: 'msg_quickAction',
  CTA_CONTACTS: 'contacts_quickAction',
  CTA_QUALITY_ASSESSMENT: 'qualityAssessment',
  CTA_TASKS: 'tasks_quickAction',
  CTA_POWER_DIALER: 'powerDialer_quickAction',
  CTA_DEEPLINK: 'deeplink',
} as const;
export type CallCTA = (typeof CallCTA)[keyof typeof CallCTA];

/** Where a call stands. `ANSWER`, `REJECT` and `TERMINATE` are what a screen asks for. */
export const CallWebRTCStatus = {
  DEFAULT: 'default',
  PUSH_INCOMING: 'push_incoming',
  PUSH_OUTGOING: 'push_outgoing',
  BUSY: 'busy',
  FAILED: 'failed',
  RINGING_180: 'ringing_180',
  RINGING_183: 'ringing_183',
  ANSWER: 'answer',
  ANSWERED: 'answered',
  REJECT: 'reject',
  REJECTED: 'rejected',
  TERMINATE: 'terminate',
  TERMINATED: 'terminated',
  ACTIVE: 'active',
  WAITING: 'waiting',
} as const;
export type CallWebRTCStatus = (typeof CallWebRTCStatus)[keyof typeof CallWebRTCStatus];

/** Whether an outgoing call is still being prepared. */
export const CallInitialisingStatus = {
  DEFAULT: 'default',
  INITIALISING: 'initialising',
  INITIALISED: 'initialised',
} as const;
export type CallInitialisingStatus = (typeof CallInitialisingStatus)[keyof typeof CallInitialisingStatus];

export const CallMuteStatus = {
  DEFAULT: 'default',
  MUTE: 'mute',
  MUTED: 'muted',
  FAILED: 'failed',
  /** The operating system has muted the microphone. */
  OS_MUTED: 'os_muted',
} as const;
export type CallMuteStatus = (typeof CallMuteStatus)[keyof typeof CallMuteStatus];

export const CallUnMuteStatus = { DEFAULT: 'default', UNMUTE: 'unmute', UNMUTED: 'unmuted', FAILED: 'failed' } as const;
export type CallUnMuteStatus = (typeof CallUnMuteStatus)[keyof typeof CallUnMuteStatus];

export const CallHoldStatus = { DEFAULT: 'default', HOLD: 'hold', HELD: 'held', FAILED: 'failed' } as const;
export type CallHoldStatus = (typeof CallHoldStatus)[keyof typeof CallHoldStatus];

export const CallUnHoldStatus = { DEFAULT: 'default', UNHOLD: 'unhold', UNHELD: 'unheld', FAILED: 'failed' } as const;
export type CallUnHoldStatus = (typeof CallUnHoldStatus)[keyof typeof CallUnHoldStatus];

/** The sending of a key of the dial pad. */
export const CallDTMFStatus = { DEFAULT: 'default', SEND: 'send', SENT: 'sent', FAILED: 'failed' } as const;
export type CallDTMFStatus = (typeof CallDTMFStatus)[keyof typeof CallDTMFStatus];

export const CallViewStatus = { DEFAULT: 'default', MINIMIZED: 'minimized', COMPLETED: 'completed' } as const;
export type CallViewStatus = (typeof CallViewStatus)[keyof typeof CallViewStatus];

export const CallRingtoneStatus = { DEFAULT: 'default', MUTE: 'mute' } as const;
export type CallRingtoneStatus = (typeof CallRingtoneStatus)[keyof typeof CallRingtoneStatus];

export const CallRecordingStatus = { ON: 'on', OFF: 'off', CANCELLED: 'cancelled' } as const;
export type CallRecordingStatus = (typeof CallRecordingStatus)[keyof typeof CallRecordingStatus];

export const CallDetailsModalStatus = {
  OPENED: 'opened',
  OPENED_BY_REMINDER: 'opened_by_reminder',
  CLOSED: 'closed',
} as const;
export type CallDetailsModalStatus = (typeof CallDetailsModalStatus)[keyof typeof CallDetailsModalStatus];

export const CallTransferModalStatus = { OPENED: 'opened', CLOSED: 'closed' } as const;
export type CallTransferModalStatus = (typeof CallTransferModalStatus)[keyof typeof CallTransferModalStatus];

/** The part of a call in a warm transfer: the one who is asked, or the one who is handed on. */
export const CallTransferRole = { TRANSFEREE: 'transferee', TRANSFERABLE: 'transferable' } as const;
export type CallTransferRole = (typeof CallTransferRole)[keyof typeof CallTransferRole];

export type CallGreeting = { greetingNumber: string; greetingName: string };

export type CallMetaData = { isPowerDialer?: boolean; transferType?: CallTransferRole };

/** A call, as the screens see it. They ask for something by writing its status; the engine writes what came of it. */
export type SipCall = {
  /** Each is empty until it is known. */
  ids: {
    /** The id of an outgoing call while it is being prepared. */
    initialising: string;
    /** The service's id of the call. */
    callIdentifier: string;
    /** The user's number on which the call runs. */
    categoryLocal: string;
    /** The service's id of the push that announced the call. */
    call: string;
    /** Ties the record to its SIP session. */
    transaction: string;
    /** The SIP session. */
    webRTC: string;
    /** The warm transfer under way. */
    callTransfer: string;
  };
  statuses: {
    callInitialising: CallInitialisingStatus;
    webRTC: CallWebRTCStatus;
    featureMute: CallMuteStatus;
    featureUnMute: CallUnMuteStatus;
    featureHold: CallHoldStatus;
    featureUnHold: CallUnHoldStatus;
    featureDTMF: CallDTMFStatus;
    view: CallViewStatus;
    ringtone: CallRingtoneStatus;
    callRecording: CallRecordingStatus;
    modalCallDetails: CallDetailsModalStatus;
    modalCallTransfer: CallTransferModalStatus;
  };
  originator: CallOriginator;
  phoneNumbers: { local: string; remote: string };
  /** In milliseconds since the epoch, 0 until it happens. */
  timestamps: { callCreated: number; callRang: number; callAnswered: number; callTerminated: number };
  /** The key of the dial pad that waits to be sent. */
  values: { webRTCDTMF: string };
  statistics: { isEstablishmentSent: boolean };
  /** The greeting through which the caller came. */
  greeting?: CallGreeting;
  metaData?: CallMetaData;
  /** Why the call failed, in the words of the SIP library. */
  failureCause?: string;
};

/** What is shown over a call. */
export const SipPopupType = { PLAYBOOKS: 'playbooks', TAGS_NOTES: 'tags_notes' } as const;
export type SipPopupType = (typeof SipPopupType)[keyof typeof SipPopupType];

/** `callId` is the call identifier of the call whose tags and notes are shown. */
export type SipPopup = { type: SipPopupType; callId?: string };
