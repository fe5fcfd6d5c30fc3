/*
 * Shows a sound button on an incoming call that rings. It works in one direction: a press mutes,
 * and once the ringtone is off the button stays as a disabled sign of that. Its state comes from
 * the store and not from the single call.
 */
import { useIntl } from 'react-intl';
import { IconName } from '#components/icon/IconName.ts';
import { selectCallsCapabilities, selectCanRingtonePlay } from '#core/sip/selectors.ts';
import { CallOriginator, CallRingtoneStatus, type SipCall } from '#core/sip/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { CallButton } from '../CallButton.tsx';
import { useSIPCallActions } from '../call-actions/useSIPCallActions.ts';
import { isCallRinging } from '../contact-display/callProgress.ts';
import { logCallButton } from './logCallButton.ts';

/** Silences the ringtone, for all calls that ring. */
export function SIPCallsListItemButtonUIRingtone({ call }: { call: SipCall }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { sipCallChangeRingtone } = useSIPCallActions();
  const { canRingtonePlay } = useAppSelector(selectCanRingtonePlay);
  const { isCallsIncomingRingtoneDisabled } = useAppSelector(selectCallsCapabilities);
  const { webRTC: idWebRTC } = call.ids;
  // Tells whether the ringtone can be heard, not whether the call rings. If canRingtonePlay is
  // true but incoming ringtones are disabled, it is false, and the button shows VOLUME_OFF.
  const isRinging = canRingtonePlay && !isCallsIncomingRingtoneDisabled;

  // Outgoing calls have no button here, even while they ring.
  if (call.originator !== CallOriginator.REMOTE || !isCallRinging(call)) return null;
  return (
    <CallButton
      label={formatMessage({
        id: isRinging ? 'SIP.Calls.UI.ButtonTooltips.ringtone_mute' : 'SIP.Calls.UI.ButtonTooltips.ringtone_unmute',
      })}
      look="quiet"
      iconName={isRinging ? IconName.VOLUME_ON : IconName.VOLUME_OFF}
      isDisabled={!isRinging}
      propTestId={testIds.sipCallsListItemButtonUIRingtoneRoot}
      onClick={() => {
        dispatch(logCallButton('onClickHandlerChangeRingtoneAsMute', { idWebRTC }));
        sipCallChangeRingtone({ idWebRTC, statusRingtone: CallRingtoneStatus.MUTE });
      }}
    />
  );
}
