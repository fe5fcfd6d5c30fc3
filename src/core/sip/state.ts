import { RequestStatus, withStatuses } from '../store/requestStatus.ts';
import {
  type IncomingStartCallData,
  type OutgoingStartCallData,
  type SipConfig,
  type SipConnectData,
  type SipStartCallData,
  SipStatus,
  type WssRecord,
} from './connectionTypes.ts';
import type { SipCall, SipPopup } from './types.ts';

type CallsCapabilities = {
  isCallsIncomingRingtoneDisabled: boolean;
  isCallsWebRTCAdvancedMediaConstraintsEnabled: boolean;
  isCallsNoiseSuppressionEnabled: boolean;
  isCallsWebRTCHdCodecEnabled: boolean;
};

export type SipState = {
  statuses: {
    statusSIP: SipStatus;
    statusInitializeCall: RequestStatus;
    statusInitiateCallTransfer: RequestStatus;
    statusCompleteCallTransfer: RequestStatus;
    statusCancelCallTransfer: RequestStatus;
    statusCancelCallRecording: RequestStatus;
    statusUpdateCallNoiseCancellation: RequestStatus;
  };
  dataSIPStartCall: SipStartCallData;
  dataSIPConnect: SipConnectData;
  dataSIPConfig: SipConfig;
  /** In the order in which they are tried. */
  dataSIPWss: { records: WssRecord[]; availableUrlOrEmpty: string };
  /** Newest first. A call stays after its end, until something removes it. */
  dataCalls: SipCall[];
  /** By call identifier: the party who waits while the user asks another to take over. */
  warmTransferTransferableCalls: { byCallIds: Partial<Record<string, SipCall>> };
  dataCallsCapabilities: CallsCapabilities;
  popup: SipPopup | null;
};

export type SipAction =
  | { type: 'SIP_SET_STATUS_SIP'; statusSIP: SipStatus }
  | { type: 'SIP_SET_STATUS_CALL_INITIALIZATION'; statusInitializeCall: RequestStatus }
  | { type: 'SIP_SET_STATUS_INITIATE_CALL_TRANSFER'; statusInitiateCallTransfer: RequestStatus }
  | { type: 'SIP_SET_STATUS_COMPLETE_CALL_TRANSFER'; statusCompleteCallTransfer: RequestStatus }
  | { type: 'SIP_SET_STATUS_CANCEL_CALL_TRANSFER'; statusCancelCallTransfer: RequestStatus }
  | { type: 'SIP_SET_STATUS_CANCEL_CALL_RECORDING'; statusCancelCallRecording: RequestStatus }
  | {
      type: 'SIP_SET_STATUS_UPDATE_CALL_NOISE_SUPPRESSION';
      statusUpdateCallNoiseCancellationStatus: RequestStatus;
    }
  | { type: 'SIP_SET_DATA_START_CALL_INCOMING'; incoming: Partial<IncomingStartCallData> }
  | { type: 'SIP_SET_DATA_START_CALL_OUTGOING'; outgoing: Partial<OutgoingStartCallData> }
  | { type: 'SIP_CLEAR_DATA_START_CALL' }
  | { type: 'SIP_SET_DATA_CONNECT'; dataSIPConnect: SipConnectData }
  | { type: 'SIP_SET_DATA_CONFIG'; dataSIPConfig: SipConfig }
  | { type: 'SIP_SET_DATA_WSS_RECORDS'; wssRecords: WssRecord[] }
  | { type: 'SIP_SET_DATA_WSS_UNAVAILABLE_URL_OR_EMPTY'; wssUnavailableUrlOrEmpty: string }
  | { type: 'SIP_SET_DATA_CALL'; dataCall: SipCall }
  | { type: 'SIP_SET_DATA_CALLS'; dataCalls: SipCall[] }
  | { type: 'SIP_UPDATE_DATA_CALL_BY_CALL_ID'; callId: string; dataCall: SipCall }
  | { type: 'SIP_UPDATE_DATA_CALL_BY_INITIALISING_ID'; initialisingId: string; dataCall: SipCall }
  | { type: 'SIP_REMOVE_DATA_CALL_BY_INITIALISING_ID'; initialisingId: string }
  | { type: 'SIP_REMOVE_DATA_CALL_BY_CALL_IDENTIFIER'; callIdentifier: string }
  | { type: 'SIP_SET_WARM_TRANSFER_TRANSFERABLE_CALL'; callId: string; transferableCall: SipCall }
  | { type: 'SIP_UPDATE_WARM_TRANSFER_TRANSFERABLE_CALL_BY_CALL_ID'; callId: string; transferableCall: SipCall }
  | { type: 'SIP_REMOVE_WARM_TRANSFER_TRANSFERABLE_CALL_BY_CALL_ID'; callId: string }
  | {
      type: 'SIP_SET_DATA_CALLS_CAPABILITIES_INCOMING_RINGTONE_DISABLED';
      isCallsIncomingRingtoneDisabled: boolean;
    }
  | {
      type: 'SIP_SET_DATA_CALLS_CAPABILITIES_ADVANCED_MEDIA_CONSTRAINTS_ENABLED';
      isCallsWebRTCAdvancedMediaConstraintsEnabled: boolean;
    }
  | {
      type: 'SIP_SET_DATA_CALLS_CAPABILITIES_NOISE_SUPPRESSION_ENABLED';
      isCallsNoiseSuppressionEnabled: boolean;
    }
  | { type: 'SIP_SET_DATA_CALLS_CAPABILITIES_HD_CODEC_ENABLED'; isCallsWebRTCHdCodecEnabled: boolean }
  | { type: 'SIP_OPEN_POPUP'; popup: SipPopup }
  | { type: 'SIP_CLOSE_POPUP' };

const initialState: SipState = {
  statuses: {
    statusSIP: SipStatus.IDLE,
    statusInitializeCall: RequestStatus.IDLE,
    statusInitiateCallTransfer: RequestStatus.IDLE,
    statusCompleteCallTransfer: RequestStatus.IDLE,
    statusCancelCallTransfer: RequestStatus.IDLE,
    statusCancelCallRecording: RequestStatus.IDLE,
    statusUpdateCallNoiseCancellation: RequestStatus.IDLE,
  },
  dataSIPStartCall: {
    incomingPhoneNumberLocal: '',
    incomingPhoneNumberRemote: '',
    incomingTransactionID: '',
    incomingCategoryID: '',
    incomingCallIdentifier: '',
    incomingInstanceId: '',
    outgoingPhoneNumberLocal: '',
    outgoingPhoneNumberRemote: '',
    outgoingTransactionID: '',
    outgoingCategoryID: '',
    outgoingCallIdentifier: '',
    outgoingInstanceId: '',
  },
  dataSIPConnect: { idUser: '', idCategory: '', ipAddress: '' },
  dataSIPConfig: {
    sipUsername: '',
    sipSecret: '',
    sipDomain: '',
    sipTechDomain: '',
    wssSrvRecord: [],
    iceServers: [],
  },
  dataSIPWss: { records: [], availableUrlOrEmpty: '' },
  dataCalls: [],
  warmTransferTransferableCalls: { byCallIds: {} },
  dataCallsCapabilities: {
    isCallsIncomingRingtoneDisabled: false,
    isCallsWebRTCAdvancedMediaConstraintsEnabled: false,
    isCallsNoiseSuppressionEnabled: false,
    isCallsWebRTCHdCodecEnabled: false,
  },
  popup: null,
};

const setCapability = (state: SipState, capability: Partial<CallsCapabilities>): SipState => ({
  ...state,
  dataCallsCapabilities: { ...state.dataCallsCapabilities, ...capability },
});

/** An empty id stands for one that is not known yet, so it matches no call. */
const hasId = (call: SipCall, key: keyof SipCall['ids'], id: string) => id !== '' && call.ids[key] === id;

const replaceCalls = (state: SipState, key: keyof SipCall['ids'], id: string, call: SipCall): SipState => ({
  ...state,
  dataCalls: state.dataCalls.map((known) => (hasId(known, key, id) ? call : known)),
});

const removeCalls = (state: SipState, key: keyof SipCall['ids'], id: string): SipState => ({
  ...state,
  dataCalls: state.dataCalls.filter((call) => !hasId(call, key, id)),
});

const setTransferableCalls = (state: SipState, byCallIds: Partial<Record<string, SipCall>>): SipState => ({
  ...state,
  warmTransferTransferableCalls: { byCallIds },
});

export function sipReducer(state = initialState, action: SipAction): SipState {
  const transferableCalls = state.warmTransferTransferableCalls.byCallIds;
  switch (action.type) {
    case 'SIP_SET_STATUS_SIP':
      return withStatuses(state, { statusSIP: action.statusSIP });
    case 'SIP_SET_STATUS_CALL_INITIALIZATION':
      return withStatuses(state, { statusInitializeCall: action.statusInitializeCall });
    case 'SIP_SET_STATUS_INITIATE_CALL_TRANSFER':
      return withStatuses(state, { statusInitiateCallTransfer: action.statusInitiateCallTransfer });
    case 'SIP_SET_STATUS_COMPLETE_CALL_TRANSFER':
      return withStatuses(state, { statusCompleteCallTransfer: action.statusCompleteCallTransfer });
    case 'SIP_SET_STATUS_CANCEL_CALL_TRANSFER':
      return withStatuses(state, { statusCancelCallTransfer: action.statusCancelCallTransfer });
    case 'SIP_SET_STATUS_CANCEL_CALL_RECORDING':
      return withStatuses(state, { statusCancelCallRecording: action.statusCancelCallRecording });
    case 'SIP_SET_STATUS_UPDATE_CALL_NOISE_SUPPRESSION':
      return withStatuses(state, { statusUpdateCallNoiseCancellation: action.statusUpdateCallNoiseCancellationStatus });

    case 'SIP_SET_DATA_START_CALL_INCOMING':
      return { ...state, dataSIPStartCall: { ...state.dataSIPStartCall, ...action.incoming } };
    case 'SIP_SET_DATA_START_CALL_OUTGOING':
      return { ...state, dataSIPStartCall: { ...state.dataSIPStartCall, ...action.outgoing } };
    case 'SIP_CLEAR_DATA_START_CALL':
      return { ...state, dataSIPStartCall: initialState.dataSIPStartCall };
    case 'SIP_SET_DATA_CONNECT':
      return { ...state, dataSIPConnect: action.dataSIPConnect };
    case 'SIP_SET_DATA_CONFIG':
      return { ...state, dataSIPConfig: action.dataSIPConfig };
    case 'SIP_SET_DATA_WSS_RECORDS':
      return { ...state, dataSIPWss: { ...state.dataSIPWss, records: action.wssRecords } };
    case 'SIP_SET_DATA_WSS_UNAVAILABLE_URL_OR_EMPTY':
      return { ...state, dataSIPWss: { ...state.dataSIPWss, availableUrlOrEmpty: action.wssUnavailableUrlOrEmpty } };

    case 'SIP_SET_DATA_CALL':
      return { ...state, dataCalls: [action.dataCall, ...state.dataCalls] };
    case 'SIP_SET_DATA_CALLS':
      return { ...state, dataCalls: action.dataCalls };
    case 'SIP_UPDATE_DATA_CALL_BY_CALL_ID':
      return replaceCalls(state, 'callIdentifier', action.callId, action.dataCall);
    case 'SIP_UPDATE_DATA_CALL_BY_INITIALISING_ID':
      return replaceCalls(state, 'initialising', action.initialisingId, action.dataCall);
    case 'SIP_REMOVE_DATA_CALL_BY_INITIALISING_ID':
      return removeCalls(state, 'initialising', action.initialisingId);
    case 'SIP_REMOVE_DATA_CALL_BY_CALL_IDENTIFIER':
      return removeCalls(state, 'callIdentifier', action.callIdentifier);

    case 'SIP_SET_WARM_TRANSFER_TRANSFERABLE_CALL':
      return setTransferableCalls(state, { ...transferableCalls, [action.callId]: action.transferableCall });
    case 'SIP_UPDATE_WARM_TRANSFER_TRANSFERABLE_CALL_BY_CALL_ID':
      return transferableCalls[action.callId]
        ? setTransferableCalls(state, { ...transferableCalls, [action.callId]: action.transferableCall })
        : state;
    case 'SIP_REMOVE_WARM_TRANSFER_TRANSFERABLE_CALL_BY_CALL_ID': {
      const { [action.callId]: _removed, ...remaining } = transferableCalls;
      return setTransferableCalls(state, remaining);
    }

    case 'SIP_SET_DATA_CALLS_CAPABILITIES_INCOMING_RINGTONE_DISABLED':
      return setCapability(state, { isCallsIncomingRingtoneDisabled: action.isCallsIncomingRingtoneDisabled });
    case 'SIP_SET_DATA_CALLS_CAPABILITIES_ADVANCED_MEDIA_CONSTRAINTS_ENABLED':
      return setCapability(state, {
        isCallsWebRTCAdvancedMediaConstraintsEnabled: action.isCallsWebRTCAdvancedMediaConstraintsEnabled,
      });
    case 'SIP_SET_DATA_CALLS_CAPABILITIES_NOISE_SUPPRESSION_ENABLED':
      return setCapability(state, { isCallsNoiseSuppressionEnabled: action.isCallsNoiseSuppressionEnabled });
    case 'SIP_SET_DATA_CALLS_CAPABILITIES_HD_CODEC_ENABLED':
      return setCapability(state, { isCallsWebRTCHdCodecEnabled: action.isCallsWebRTCHdCodecEnabled });

    case 'SIP_OPEN_POPUP':
      return { ...state, popup: action.popup };
    case 'SIP_CLOSE_POPUP':
      return { ...state, popup: null };
    default:
      return state;
  }
}
