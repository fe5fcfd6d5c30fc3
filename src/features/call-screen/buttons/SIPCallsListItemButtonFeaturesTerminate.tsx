/*
 * Shows the end button of an ongoing call and chooses between two ways to end it. A plain call is
 * terminated by its WebRTC id, while a call in a warm transfer goes through abortWarmTransfer.
 */
import { useIntl } from 'react-intl';
import { IconName } from '#components/icon/IconName.ts';
import { selectSipStatuses } from '#core/sip/selectors.ts';
import { CallTransferRole, type SipCall } from '#core/sip/types.ts';
import { abortWarmTransfer } from '#core/sip/warmTransfer.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { testIds } from '#core/testIds.ts';
import { CallButton } from '../CallButton.tsx';
import { useSIPCallActions } from '../call-actions/useSIPCallActions.ts';
import { isCallOngoing } from '../contact-display/callProgress.ts';
import { logCallButton } from './logCallButton.ts';

/** Hangs up. In a transfer it leads back to the first party, or, on the card of that party, ends both calls. */
export function SIPCallsListItemButtonFeaturesTerminate({ call }: { call: SipCall }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { sipCallTerminate } = useSIPCallActions();
  // The status is kept once for the whole store, so a cancellation in progress disables this
  // button on each card that shows it.
  const isCancellingTransfer = useAppSelector(
    (state) => selectSipStatuses(state).statusCancelCallTransfer === RequestStatus.LOADING,
  );
  const { webRTC: idWebRTC, callTransfer: transferCallId } = call.ids;
  const isTransfereeCall = call.metaData?.transferType === CallTransferRole.TRANSFEREE;
  const isTransferableCall = call.metaData?.transferType === CallTransferRole.TRANSFERABLE;

  const end = () => {
    // The event name is the same as that of the reject button; the transfer fields tell the two
    // apart.
    dispatch(
      logCallButton('onClickHandlerButtonReject', { idWebRTC, isTransfereeCall, transferCallId, isTransferableCall }),
    );
    // Needs both an id and a role, else the call ends as a plain one. TRANSFEREE passes
    // shouldEndAllTransferCalls as false, TRANSFERABLE as true.
    if (transferCallId && (isTransfereeCall || isTransferableCall)) {
      void dispatch(abortWarmTransfer({ transferCallId, shouldEndAllTransferCalls: isTransferableCall }));
    } else {
      sipCallTerminate({ idWebRTC });
    }
  };

  // The TRANSFEREE card shows the button even before the call is ongoing, because the reject
  // button hides itself for transfer calls.
  if (!isCallOngoing(call.timestamps) && !isTransfereeCall) return null;
  return (
    <CallButton
      label={formatMessage({
        id: isTransferableCall ? 'SIP.Calls.UI.ButtonTooltips.end_both_calls' : 'SIP.Calls.UI.ButtonTooltips.end_call',
      })}
      placement="bottom-end"
      look="end"
      iconName={IconName.CALL_END}
      isDisabled={isCancellingTransfer}
      propTestId={testIds.sipCallsListItemButtonFeatureTerminateRoot}
      onClick={end}
    />
  );
}
