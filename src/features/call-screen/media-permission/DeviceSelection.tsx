import { FormattedMessage } from 'react-intl';
import { AudioDeviceFields } from '#components/audio-devices/AudioDeviceFields.tsx';
import styles from '#components/modals/dialogWithDrawing.module.css';
import { Button } from '#ui/button/Button.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';

const TEXTS = {
  microphone: 'Modals.ModalMicrophonePermission.DeviceSelection.microphone_label',
  chooseMicrophone: 'Modals.ModalMicrophonePermission.DeviceSelection.choose_preferred_microphone',
  speaker: 'Modals.ModalMicrophonePermission.DeviceSelection.speaker_label',
  chooseSpeaker: 'Modals.ModalMicrophonePermission.DeviceSelection.choose_preferred_speaker',
} as const;

export function DeviceSelection({ onConfirm }: { onConfirm: () => void }) {
  return (
    <>
      <PopupVertical.Heading className={styles.title}>
        <FormattedMessage id="Modals.ModalMicrophonePermission.DeviceSelection.title" />
      </PopupVertical.Heading>
      <div className={styles.fields}>
        <AudioDeviceFields texts={TEXTS} />
      </div>
      <Button size="large" onClick={onConfirm}>
        <FormattedMessage id="Modals.ModalMicrophonePermission.DeviceSelection.button_confirm" />
      </Button>
    </>
  );
}
