/*
 * Shows the answer button for an incoming call that rings and is not yet ongoing. A press first
 * asks for media permission, then logs the result, and answers only if permission was given.
 */
import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { useSipMediaPermission } from '#calling/permissions/useSipMediaPermission.ts';
import { IconName } from '#components/icon/IconName.ts';
import { selectMicrophonePermission } from '#core/interface/browser-permissions/selectors.ts';
import { CallOriginator, type SipCall } from '#core/sip/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { CallButton } from '../CallButton.tsx';
import { useSIPCallActions } from '../call-actions/useSIPCallActions.ts';
import { isCallOngoing, isCallRinging } from '../contact-display/callProgress.ts';
import { logCallButton } from './logCallButton.ts';

export function SIPCallsListItemButtonFeaturesAnswer({ call }: { call: SipCall }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { sipCallAnswer } = useSIPCallActions();
  const { getSIPMediaPermission } = useSipMediaPermission();
  // Only a known denial disables the button. In any other state it can be pressed, and the check
  // in the handler decides.
  const isMicrophoneDenied = useAppSelector(selectMicrophonePermission) === 'denied';
  // A ref changes at once, whereas state would keep its old value for a second press until the
  // next render.
  const isAnswering = useRef(false);

  // A second press during the microphone check would answer a call that is already answered by then.
  const answer = async () => {
    if (isAnswering.current) return;
    isAnswering.current = true;
    const { hasMediaPermission } = await getSIPMediaPermission({ originator: CallOriginator.REMOTE });
    // Released once the check is done, so after a refusal the user can press again.
    isAnswering.current = false;
    // Logged in both cases, so a press that did not lead to an answer can be told by
    // hasMediaPermission being false.
    dispatch(logCallButton('onClickHandlerButtonAnswer', { hasMediaPermission }));
    if (hasMediaPermission) sipCallAnswer({ idWebRTC: call.ids.webRTC });
  };

  if (call.originator !== CallOriginator.REMOTE || isCallOngoing(call.timestamps) || !isCallRinging(call)) return null;
  return (
    <CallButton
      label={formatMessage({ id: 'SIP.Calls.UI.ButtonTooltips.answer' })}
      look="answer"
      iconName={IconName.ANSWER_CALL}
      isDisabled={isMicrophoneDenied}
      propTestId={testIds.sipCallsListItemButtonFeatureAnswerRoot}
      onClick={() => void answer()}
    />
  );
}
