import type { RequestStatus } from '../store/requestStatus.ts';
import type {
  IncomingStartCallData,
  OutgoingStartCallData,
  SipConfig,
  SipConnectData,
  SipStatus,
  WssRecord,
} from './connectionTypes.ts';
import type { SipAction } from './state.ts';
import type { SipCall, SipPopup } from './types.ts';

export const setSipStatus = (statusSIP: SipStatus): SipAction => ({ type: 'SIP_SET_STATUS_SIP', statusSIP });

export const setCallInitializationStatus = (statusInitializeCall: RequestStatus): SipAction => ({
  type: 'SIP_SET_STATUS_CALL_INITIALIZATION',
  statusInitializeCall,
});

export const setInitiateCallTransferStatus = (statusInitiateCallTransfer: RequestStatus): SipAction => ({
  type: 'SIP_SET_STATUS_INITIATE_CALL_TRANSFER',
  statusInitiateCallTransfer,
});

export const setCompleteCallTransferStatus = (statusCompleteCallTransfer: RequestStatus): SipAction => ({
  type: 'SIP_SET_STATUS_COMPLETE_CALL_TRANSFER',
  statusCompleteCallTransfer,
});

export const setCancelCallTransferStatus = (statusCancelCallTransfer: RequestStatus): SipAction => ({
  type: 'SIP_SET_STATUS_CANCEL_CALL_TRANSFER',
  statusCancelCallTransfer,
});

export const setCancelCallRecordingStatus = (statusCancelCallRecording: RequestStatus): SipAction => ({
  type: 'SIP_SET_STATUS_CANCEL_CALL_RECORDING',
  statusCancelCallRecording,
});

export const setUpdateCallNoiseCancellationStatus = (
  statusUpdateCallNoiseCancellationStatus: RequestStatus,
): SipAction => ({
  type: 'SIP_SET_STATUS_UPDATE_CALL_NOISE_SUPPRESSION',
  statusUpdateCallNoiseCancellationStatus,
});

export const setIncomingStartCallData = (incoming: Partial<IncomingStartCallData>): SipAction => ({
  type: 'SIP_SET_DATA_START_CALL_INCOMING',
  incoming,
});

export const setOutgoingStartCallData = (outgoing: Partial<OutgoingStartCallData>): SipAction => ({
  type: 'SIP_SET_DATA_START_CALL_OUTGOING',
  outgoing,
});

export const clearStartCallData = (): SipAction => ({ type: 'SIP_CLEAR_DATA_START_CALL' });

/** The incoming call is linked to its session, or will have none. */
export const clearIncomingStartCallData = (): SipAction =>
  setIncomingStartCallData({
    incomingPhoneNumberLocal: '',
    incomingPhoneNumberRemote: '',
    incomingTransactionID: '',
    incomingCategoryID: '',
    incomingCallIdentifier: '',
    incomingInstanceId: '',
  });

/** The outgoing call is on its way. */
export const clearOutgoingStartCallData = (): SipAction =>
  setOutgoingStartCallData({
    outgoingPhoneNumberLocal: '',
    outgoingPhoneNumberRemote: '',
    outgoingTransactionID: '',
    outgoingCategoryID: '',
    outgoingCallIdentifier: '',
    outgoingInstanceId: '',
  });

export const setSipConnectData = (dataSIPConnect: SipConnectData): SipAction => ({
  type: 'SIP_SET_DATA_CONNECT',
  dataSIPConnect,
});

export const setSipConfig = (dataSIPConfig: SipConfig): SipAction => ({ type: 'SIP_SET_DATA_CONFIG', dataSIPConfig });

export const setWssRecords = (wssRecords: WssRecord[]): SipAction => ({
  type: 'SIP_SET_DATA_WSS_RECORDS',
  wssRecords,
});

/** The server to connect to next, or an empty text when none is left. */
export const setAvailableWssUrl = (wssUnavailableUrlOrEmpty: string): SipAction => ({
  type: 'SIP_SET_DATA_WSS_UNAVAILABLE_URL_OR_EMPTY',
  wssUnavailableUrlOrEmpty,
});

export const addCall = (dataCall: SipCall): SipAction => ({ type: 'SIP_SET_DATA_CALL', dataCall });

export const setCalls = (dataCalls: SipCall[]): SipAction => ({ type: 'SIP_SET_DATA_CALLS', dataCalls });

export const replaceCallByIdentifier = (callId: string, dataCall: SipCall): SipAction => ({
  type: 'SIP_UPDATE_DATA_CALL_BY_CALL_ID',
  callId,
  dataCall,
});

export const replacePreparingCall = (initialisingId: string, dataCall: SipCall): SipAction => ({
  type: 'SIP_UPDATE_DATA_CALL_BY_INITIALISING_ID',
  initialisingId,
  dataCall,
});

export const removePreparingCall = (initialisingId: string): SipAction => ({
  type: 'SIP_REMOVE_DATA_CALL_BY_INITIALISING_ID',
  initialisingId,
});

export const removeCallsByIdentifier = (callIdentifier: string): SipAction => ({
  type: 'SIP_REMOVE_DATA_CALL_BY_CALL_IDENTIFIER',
  callIdentifier,
});

/** Keeps the other party's view of a call while a warm transfer runs. */
export const setTransferableCall = (callId: string, transferableCall: SipCall): SipAction => ({
  type: 'SIP_SET_WARM_TRANSFER_TRANSFERABLE_CALL',
  callId,
  transferableCall,
});

export const updateTransferableCall = (callId: string, transferableCall: SipCall): SipAction => ({
  type: 'SIP_UPDATE_WARM_TRANSFER_TRANSFERABLE_CALL_BY_CALL_ID',
  callId,
  transferableCall,
});

export const removeTransferableCall = (callId: string): SipAction => ({
  type: 'SIP_REMOVE_WARM_TRANSFER_TRANSFERABLE_CALL_BY_CALL_ID',
  callId,
});

export const setIncomingRingtoneDisabled = (isCallsIncomingRingtoneDisabled: boolean): SipAction => ({
  type: 'SIP_SET_DATA_CALLS_CAPABILITIES_INCOMING_RINGTONE_DISABLED',
  isCallsIncomingRingtoneDisabled,
});

export const setAdvancedMediaConstraintsEnabled = (
  isCallsWebRTCAdvancedMediaConstraintsEnabled: boolean,
): SipAction => ({
  type: 'SIP_SET_DATA_CALLS_CAPABILITIES_ADVANCED_MEDIA_CONSTRAINTS_ENABLED',
  isCallsWebRTCAdvancedMediaConstraintsEnabled,
});

export const setNoiseSuppressionEnabled = (isCallsNoiseSuppressionEnabled: boolean): SipAction => ({
  type: 'SIP_SET_DATA_CALLS_CAPABILITIES_NOISE_SUPPRESSION_ENABLED',
  isCallsNoiseSuppressionEnabled,
});

export const setHdCodecEnabled = (isCallsWebRTCHdCodecEnabled: boolean): SipAction => ({
  type: 'SIP_SET_DATA_CALLS_CAPABILITIES_HD_CODEC_ENABLED',
  isCallsWebRTCHdCodecEnabled,
});

export const openSipPopup = (popup: SipPopup): SipAction => ({ type: 'SIP_OPEN_POPUP', popup });
export const closeSipPopup = (): SipAction => ({ type: 'SIP_CLOSE_POPUP' });
