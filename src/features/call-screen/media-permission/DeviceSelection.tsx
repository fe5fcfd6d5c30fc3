import { FormattedMessage, useIntl } from 'react-intl';
import {
  getSystemDefaultDeviceLabel,
  isSpeakerSelectionSupported,
  SYSTEM_DEFAULT_DEVICE_ID,
} from '#calling/audio/audioDevices.ts';
import { useAudioDevices } from '#calling/audio/useAudioDevices.ts';
import styles from '#components/modals/dialogWithDrawing.module.css';
import { Button } from '#ui/button/Button.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { DeviceField } from './DeviceField.tsx';

export function DeviceSelection({ onConfirm }: { onConfirm: () => void }) {
  const { formatMessage } = useIntl();
  const devices = useAudioDevices();
  const canChooseSpeaker = isSpeakerSelectionSupported();
  const systemDefault = {
    deviceId: SYSTEM_DEFAULT_DEVICE_ID,
    label: getSystemDefaultDeviceLabel(devices.audioOutputDevices),
  };

  return (
    <>
      <PopupVertical.Heading className={styles.title}>
        <FormattedMessage id="Modals.ModalMicrophonePermission.DeviceSelection.title" />
      </PopupVertical.Heading>
      <div className={styles.fields}>
        <DeviceField
          label={formatMessage({ id: 'Modals.ModalMicrophonePermission.DeviceSelection.microphone_label' })}
          placeholder={formatMessage({
            id: 'Modals.ModalMicrophonePermission.DeviceSelection.choose_preferred_microphone',
          })}
          devices={devices.audioInputDevices}
          selected={devices.preferredMicrophone?.deviceId}
          onChange={devices.onMicrophoneChange}
        />
        <DeviceField
          label={formatMessage({ id: 'Modals.ModalMicrophonePermission.DeviceSelection.speaker_label' })}
          placeholder={formatMessage({
            id: 'Modals.ModalMicrophonePermission.DeviceSelection.choose_preferred_speaker',
          })}
          devices={canChooseSpeaker ? devices.audioOutputDevices : [systemDefault]}
          selected={canChooseSpeaker ? devices.preferredSpeaker?.deviceId : SYSTEM_DEFAULT_DEVICE_ID}
          onChange={devices.onSpeakerChange}
          isDisabled={!canChooseSpeaker}
        />
      </div>
      <Button size="large" onClick={onConfirm}>
        <FormattedMessage id="Modals.ModalMicrophonePermission.DeviceSelection.button_confirm" />
      </Button>
    </>
  );
}
