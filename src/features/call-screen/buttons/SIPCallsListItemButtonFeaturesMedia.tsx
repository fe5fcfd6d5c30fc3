/*
 * Shows the mute button of an ongoing call with the device menu beside it. The call's mute status
 * decides label, look, icon and test id, and a press asks for the opposite state. A mute by the
 * operating system looks like a normal one but cannot be lifted here, so it disables the button
 * and adds a warning icon.
 */
import { useIntl } from 'react-intl';
import { IconColor } from '#components/icon/IconColor.ts';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { selectMicrophonePermission } from '#core/interface/browser-permissions/selectors.ts';
import type { MessageId } from '#core/intl.ts';
import { CallMuteStatus, CallTransferRole, type SipCall } from '#core/sip/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { CallButton } from '../CallButton.tsx';
import { useSIPCallActions } from '../call-actions/useSIPCallActions.ts';
import { isCallOngoing, isCallWaiting } from '../contact-display/callProgress.ts';
import { DeviceMenu } from './DeviceMenu.tsx';
import { logCallButton } from './logCallButton.ts';
import styles from './SIPCallsListItemButtonFeaturesMedia.module.css';

/**
 * Partial on purpose: a status without an entry falls back to the mute label when the button is
 * drawn.
 */
const LABELS: Partial<Record<CallMuteStatus, MessageId>> = {
  [CallMuteStatus.MUTED]: 'SIP.Calls.UI.ButtonTooltips.unmute',
  [CallMuteStatus.OS_MUTED]: 'SIP.Calls.UI.ButtonTooltips.os_muted',
};

/** The mute button of a call, and the menu of audio devices beside it. */
export function SIPCallsListItemButtonFeaturesMedia({ call }: { call: SipCall }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { sipCallMute, sipCallUnMute } = useSIPCallActions();
  const isDenied = useAppSelector(selectMicrophonePermission) === 'denied';
  const { webRTC: idWebRTC } = call.ids;
  const { featureMute } = call.statuses;
  const isMutedBySystem = featureMute === CallMuteStatus.OS_MUTED;
  // OS_MUTED sets both flags, MUTED only this one.
  const isMuted = isMutedBySystem || featureMute === CallMuteStatus.MUTED;
  // Shared by the mute button and the device menu. A system mute is left out and added for the
  // button alone, so the user can still pick another microphone then.
  const isDisabled = isCallWaiting(call) || isDenied || call.metaData?.transferType === CallTransferRole.TRANSFERABLE;

  // The direction follows the status of the current render. OS_MUTED would take the unmute branch,
  // but the button is disabled in that case.
  const toggle = () => {
    dispatch(logCallButton(isMuted ? 'onClickHandlerButtonUnMute' : 'onClickHandlerButtonMute', { idWebRTC }));
    if (isMuted) sipCallUnMute({ idWebRTC });
    else sipCallMute({ idWebRTC });
  };

  if (!isCallOngoing(call.timestamps)) return null;
  return (
    <div className={styles.microphone}>
      <CallButton
        label={formatMessage({ id: LABELS[featureMute] ?? 'SIP.Calls.UI.ButtonTooltips.mute' })}
        placement={isMutedBySystem ? 'top' : 'bottom-start'}
        look={isMuted ? 'on' : 'plain'}
        iconName={isMuted ? IconName.MICROPHONE_OFF : IconName.MICROPHONE}
        isDisabled={isDisabled || isMutedBySystem}
        propTestId={
          isMuted ? testIds.sipCallsListItemButtonFeatureUnMuteRoot : testIds.sipCallsListItemButtonFeatureMuteRoot
        }
        onClick={toggle}
      />
      {isMutedBySystem && (
        <IconCommon
          name={IconName.WARNING}
          size={IconSize.MINI}
          iconColor={IconColor.WARNING}
          className={styles.attention}
        />
      )}
      <DeviceMenu isDisabled={isDisabled} />
    </div>
  );
}
