/*
 * Shows the end button of a call that is not active yet. The session status gives three outcomes:
 * disabled while the call is being prepared, usable while it is unanswered, and hidden otherwise.
 */
import { useIntl } from 'react-intl';
import { IconName } from '#components/icon/IconName.ts';
import { CallWebRTCStatus, type SipCall } from '#core/sip/types.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { CallButton } from '../CallButton.tsx';
import { useSIPCallActions } from '../call-actions/useSIPCallActions.ts';
import { logCallButton } from './logCallButton.ts';

const { DEFAULT, PUSH_OUTGOING, RINGING_180, RINGING_183, ANSWER, ANSWERED } = CallWebRTCStatus;

/** There is no session yet that could be ended. */
const IN_PREPARATION: readonly CallWebRTCStatus[] = [DEFAULT, PUSH_OUTGOING];
/**
 * ANSWER and ANSWERED belong here too, so the button stays until the status moves on, for example
 * to ACTIVE.
 */
const UNANSWERED: readonly CallWebRTCStatus[] = [RINGING_180, RINGING_183, ANSWER, ANSWERED];

/** Declines a call, or takes back one that nobody has answered yet. */
export function SIPCallsListItemButtonFeaturesReject({ call }: { call: SipCall }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { sipCallReject } = useSIPCallActions();
  const { webRTC: status } = call.statuses;
  const { webRTC: idWebRTC } = call.ids;
  const isInPreparation = IN_PREPARATION.includes(status);

  // A call with any transfer role is left to SIPCallsListItemButtonFeaturesTerminate. Otherwise
  // DEFAULT shows a disabled button, RINGING_180 a usable one, and ACTIVE, which is in neither
  // list, shows nothing.
  if (call.metaData?.transferType || (!isInPreparation && !UNANSWERED.includes(status))) return null;
  return (
    <CallButton
      label={formatMessage({ id: 'SIP.Calls.UI.ButtonTooltips.end_call' })}
      placement="bottom-end"
      look="end"
      iconName={IconName.CALL_END}
      isDisabled={isInPreparation}
      propTestId={testIds.sipCallsListItemButtonFeatureRejectRoot}
      onClick={() => {
        dispatch(logCallButton('onClickHandlerButtonReject', { idWebRTC }));
        sipCallReject({ idWebRTC });
      }}
    />
  );
}
