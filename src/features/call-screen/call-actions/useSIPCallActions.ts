import { useMemo } from 'react';
import { removeCallRecord } from '#core/sip/callList.ts';
import {
  setCallDTMFStatus,
  setCallDTMFValue,
  setCallHoldStatus,
  setCallMuteStatus,
  setCallRingtoneStatus,
  setCallUnHoldStatus,
  setCallUnMuteStatus,
  setCallViewStatus,
  setCallWebRtcStatus,
} from '#core/sip/callRecords.ts';
import {
  CallDTMFStatus,
  CallHoldStatus,
  CallMuteStatus,
  type CallRingtoneStatus,
  CallUnHoldStatus,
  CallUnMuteStatus,
  type CallViewStatus,
  CallWebRTCStatus,
} from '#core/sip/types.ts';
import { setCallViewStatusByCallIdentifier } from '#core/sip/warmTransfer.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import type { AppDispatch } from '#core/store/types.ts';

type BySession = { idWebRTC: string };

/** The actions on a call. Each writes a request into the call's record, which the engine then carries out. */
function createCallActions(dispatch: AppDispatch) {
  const createRequest =
    (propCallStatusWebRTC: CallWebRTCStatus) =>
    ({ idWebRTC: propCallIdWebRTC }: BySession): void => {
      dispatch(setCallWebRtcStatus({ propCallIdWebRTC, propCallStatusWebRTC }));
    };

  return {
    sipCallAnswer: createRequest(CallWebRTCStatus.ANSWER),
    sipCallReject: createRequest(CallWebRTCStatus.REJECT),
    sipCallTerminate: createRequest(CallWebRTCStatus.TERMINATE),

    sipCallMute({ idWebRTC: propCallIdWebRTC }: BySession): void {
      dispatch(setCallMuteStatus({ propCallIdWebRTC, propCallStatusFeatureMute: CallMuteStatus.MUTE }));
    },
    sipCallUnMute({ idWebRTC: propCallIdWebRTC }: BySession): void {
      dispatch(setCallUnMuteStatus({ propCallIdWebRTC, propCallStatusFeatureUnMute: CallUnMuteStatus.UNMUTE }));
    },
    sipCallHold({ idWebRTC: propCallIdWebRTC }: BySession): void {
      dispatch(setCallHoldStatus({ propCallIdWebRTC, propCallStatusFeatureHold: CallHoldStatus.HOLD }));
    },
    sipCallUnHold({ idWebRTC: propCallIdWebRTC }: BySession): void {
      dispatch(setCallUnHoldStatus({ propCallIdWebRTC, propCallStatusFeatureUnHold: CallUnHoldStatus.UNHOLD }));
    },

    /** The status comes first: the engine sends once it finds the key. */
    sipCallSendDTMF({ idWebRTC: propCallIdWebRTC, valueWebRTCDTMF }: BySession & { valueWebRTCDTMF: string }): void {
      dispatch(setCallDTMFStatus({ propCallIdWebRTC, propCallStatusFeatureDTMF: CallDTMFStatus.SEND }));
      dispatch(setCallDTMFValue({ propCallIdWebRTC, propCallValueWebRTCDTMF: valueWebRTCDTMF }));
    },

    sipCallChangeView({ idWebRTC, statusView }: BySession & { statusView: CallViewStatus }): void {
      dispatch(setCallViewStatus({ propCallIdWebRTC: idWebRTC, propCallStatusView: statusView }));
    },
    /** For the party on hold during a warm transfer. */
    sipTransferableCallChangeView(change: { callId: string; statusView: CallViewStatus }): void {
      dispatch(setCallViewStatusByCallIdentifier(change));
    },
    sipCallChangeRingtone({ idWebRTC, statusRingtone }: BySession & { statusRingtone: CallRingtoneStatus }): void {
      dispatch(setCallRingtoneStatus({ propCallIdWebRTC: idWebRTC, propCallStatusRingtone: statusRingtone }));
    },
    sipCallDismiss({ idWebRTC }: BySession): void {
      dispatch(removeCallRecord({ propCallIdWebRTC: idWebRTC }));
    },
  };
}

export function useSIPCallActions() {
  const dispatch = useAppDispatch();
  return useMemo(() => createCallActions(dispatch), [dispatch]);
}
