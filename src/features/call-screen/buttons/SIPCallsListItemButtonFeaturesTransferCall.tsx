/*
 * Shows the button that completes a warm transfer, as long as useCanCompleteWarmTransfer allows
 * it. A press logs the role of the call and dispatches finishWarmTransfer; the request status in
 * the store then disables the button until the request is over.
 */
import { useIntl } from 'react-intl';
import { IconName } from '#components/icon/IconName.ts';
import { selectSipStatuses } from '#core/sip/selectors.ts';
import { CallTransferRole, type SipCall } from '#core/sip/types.ts';
import { useCanCompleteWarmTransfer } from '#core/sip/useCanCompleteWarmTransfer.ts';
import { finishWarmTransfer } from '#core/sip/warmTransfer.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { testIds } from '#core/testIds.ts';
import { CallButton } from '../CallButton.tsx';
import { logCallButton } from './logCallButton.ts';

/** Completes a warm transfer once its target has answered. */
export function SIPCallsListItemButtonFeaturesTransferCall({ call }: { call: SipCall }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { webRTC: idWebRTC, callTransfer: transferCallId } = call.ids;
  const transferType = call.metaData?.transferType;
  const canComplete = useCanCompleteWarmTransfer(transferType, idWebRTC);
  // One status serves the whole store, so it also blocks the button while another card completes a
  // transfer.
  const isTransferring = useAppSelector(
    (state) => selectSipStatuses(state).statusCompleteCallTransfer === RequestStatus.LOADING,
  );

  const complete = () => {
    // Both role flags are false for a call without a transfer role.
    dispatch(
      logCallButton('onClickHandlerButtonTransferCall', {
        idWebRTC,
        isTransfereeCall: transferType === CallTransferRole.TRANSFEREE,
        transferCallId,
        isTransferableCall: transferType === CallTransferRole.TRANSFERABLE,
      }),
    );
    // The transfer is named by transferCallId, not by the WebRTC id of this one call. The promise
    // is not awaited, since progress comes back through statusCompleteCallTransfer.
    void dispatch(finishWarmTransfer({ transferCallId }));
  };

  if (!canComplete) return null;
  return (
    <CallButton
      label={formatMessage({ id: 'SIP.Calls.UI.ButtonTooltips.call_transfer' })}
      look="answer"
      iconName={IconName.TRANSFER_CALL}
      isDisabled={isTransferring}
      propTestId={testIds.sipCallsListItemButtonFeatureTransferCallRoot}
      onClick={complete}
    />
  );
}
