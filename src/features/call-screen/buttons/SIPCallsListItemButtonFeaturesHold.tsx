/*
 * Shows either a hold or a resume button for an ongoing call, depending on the call's hold status.
 * The component does not remember a press: the button changes only when the status in the call
 * does.
 */
import { useIntl } from 'react-intl';
import { IconName } from '#components/icon/IconName.ts';
import { isCallFeatureRestrictedInBrowser } from '#core/sip/callChecks.ts';
import { CallHoldStatus, CallTransferRole, type SipCall } from '#core/sip/types.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { CallButton } from '../CallButton.tsx';
import { useSIPCallActions } from '../call-actions/useSIPCallActions.ts';
import { isCallOngoing } from '../contact-display/callProgress.ts';
import { logCallButton } from './logCallButton.ts';

/**
 * Worked out once on import, as the browser stays the same while the app runs. Where holding is
 * restricted, neither button appears.
 */
const canHold = !isCallFeatureRestrictedInBrowser('CALL_HOLD');

export function SIPCallsListItemButtonFeaturesHold({ call }: { call: SipCall }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { sipCallHold, sipCallUnHold } = useSIPCallActions();
  const { webRTC: idWebRTC } = call.ids;
  const isDisabled = call.metaData?.transferType === CallTransferRole.TRANSFERABLE;

  if (!canHold || !isCallOngoing(call.timestamps)) return null;
  // Only HELD leads to the resume button; any other status shows the hold button.
  return call.statuses.featureHold === CallHoldStatus.HELD ? (
    <CallButton
      label={formatMessage({ id: 'SIP.Calls.UI.ButtonTooltips.resume' })}
      look="answer"
      iconName={IconName.PHONE_PLAY}
      isDisabled={isDisabled}
      propTestId={testIds.sipCallsListItemButtonFeatureUnHoldRoot}
      onClick={() => sipCallUnHold({ idWebRTC })}
    />
  ) : (
    <CallButton
      label={formatMessage({ id: 'SIP.Calls.UI.ButtonTooltips.hold' })}
      iconName={IconName.PHONE_PAUSED}
      isDisabled={isDisabled}
      propTestId={testIds.sipCallsListItemButtonFeatureHoldRoot}
      onClick={() => {
        // The press is logged before the action, so its entry precedes anything that holding the
        // call sets off.
        dispatch(logCallButton('onClickHandlerButtonHold', { idWebRTC }));
        sipCallHold({ idWebRTC });
      }}
    />
  );
}
