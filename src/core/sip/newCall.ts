/*
 * Builds a complete call record from the little that is known when a call starts. Defaults are
 * written first and the caller's partial ids and statuses spread over them: passing only `webRTC:
 * PUSH_INCOMING` still leaves the call UNMUTED and UNHELD. `greeting` and `metaData` become keys
 * only when given. Nothing is stored here; the caller has to add the record to the list.
 */
import {
  CallDetailsModalStatus,
  CallDTMFStatus,
  CallHoldStatus,
  CallInitialisingStatus,
  CallMuteStatus,
  CallRecordingStatus,
  CallRingtoneStatus,
  CallTransferModalStatus,
  CallUnHoldStatus,
  CallUnMuteStatus,
  CallViewStatus,
  CallWebRTCStatus,
  type SipCall,
} from './types.ts';

type KnownAtStart = Pick<SipCall, 'originator' | 'phoneNumbers' | 'greeting' | 'metaData'> & {
  /**
   * An id left out becomes an empty string, so code that compares ids must rule out '' first, or
   * two unknown ids would match. An explicit undefined would overwrite that default.
   */
  ids: Partial<SipCall['ids']>;
  statuses: Partial<SipCall['statuses']>;
  /**
   * Supplied by the caller, as the clock is not read here. The other three timestamps start at 0.
   */
  callCreated: number;
};

/** A call without a session: neither muted nor held, with nothing open over it. */
export const createCall = ({
  ids,
  statuses,
  originator,
  phoneNumbers,
  callCreated,
  greeting,
  metaData,
}: KnownAtStart): SipCall => ({
  ids: {
    initialising: '',
    callIdentifier: '',
    categoryLocal: '',
    call: '',
    transaction: '',
    webRTC: '',
    callTransfer: '',
    ...ids,
  },
  statuses: {
    callInitialising: CallInitialisingStatus.INITIALISED,
    webRTC: CallWebRTCStatus.DEFAULT,
    featureMute: CallMuteStatus.DEFAULT,
    featureUnMute: CallUnMuteStatus.UNMUTED,
    featureHold: CallHoldStatus.DEFAULT,
    featureUnHold: CallUnHoldStatus.UNHELD,
    featureDTMF: CallDTMFStatus.DEFAULT,
    view: CallViewStatus.DEFAULT,
    ringtone: CallRingtoneStatus.DEFAULT,
    callRecording: CallRecordingStatus.OFF,
    modalCallDetails: CallDetailsModalStatus.CLOSED,
    modalCallTransfer: CallTransferModalStatus.CLOSED,
    ...statuses,
  },
  originator,
  phoneNumbers,
  timestamps: { callCreated, callRang: 0, callAnswered: 0, callTerminated: 0 },
  values: { webRTCDTMF: '' },
  statistics: { isEstablishmentSent: false },
  ...(greeting && { greeting }),
  ...(metaData && { metaData }),
});

/**
 * The result belongs in `statuses.callRecording`; a call created without it counts as OFF.
 */
export const getRecordingStatus = (isRecorded: boolean): CallRecordingStatus =>
  isRecorded ? CallRecordingStatus.ON : CallRecordingStatus.OFF;
