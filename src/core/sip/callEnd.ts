import { openCallDetailsReminder } from '../calls/call-tags/operations.ts';
import { isCallToDialledProspect } from '../power-dialer/prospects.ts';
import { selectPowerDialerSession } from '../power-dialer/selectors.ts';
import { setCallDropped, setWrapUp } from '../power-dialer/state.ts';
import type { AppThunk } from '../store/types.ts';
import { CallEndCause } from './callEndCauses.ts';
import { removeCallRecord } from './callList.ts';
import { setCallViewStatus } from './callRecords.ts';
import { SipReasonPhrase } from './connectionTypes.ts';
import { selectSipCalls } from './selectors.ts';
import { CallViewStatus } from './types.ts';

const HANG_UP_CAUSES: readonly string[] = [CallEndCause.BYE, SipReasonPhrase.NORMAL_CLEARING_200];

type EndedCall = { idTransaction: string; idWebRTC: string; cause: string };

/** After a call to a prospect the campaign goes on; any other call stays on the screen until the user dismisses it. */
export const handlePowerDialerCallEnd =
  ({ idTransaction, idWebRTC, cause }: EndedCall): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const call = selectSipCalls(state).dataSIPCalls.find(({ ids }) => idWebRTC !== '' && ids.webRTC === idWebRTC);
    const prospect = selectPowerDialerSession(state)?.dialledProspect ?? null;
    if (!call || !isCallToDialledProspect(prospect, call)) {
      dispatch(openCallDetailsReminder(idTransaction));
      dispatch(setCallViewStatus({ propCallIdWebRTC: idWebRTC, propCallStatusView: CallViewStatus.COMPLETED }));
      return;
    }

    const { callAnswered, callTerminated } = call.timestamps;
    dispatch(
      HANG_UP_CAUSES.includes(cause)
        ? setWrapUp({
            callIdentifier: call.ids.callIdentifier,
            phoneNumber: call.phoneNumbers.remote,
            durationSeconds: Math.floor((callTerminated - callAnswered) / 1000),
          })
        : setCallDropped(),
    );
    dispatch(removeCallRecord({ propCallIdWebRTC: idWebRTC }));
  };
