/*
 * Renders a microphone select and a speaker select from the lists and preferences that
 * useAudioDevices gives. Both use DeviceField, which turns a list of devices into a labelled
 * dropdown and passes the chosen id to the hook's handler. Where the browser cannot switch
 * speakers, the second select stays visible but disabled.
 */
import { useIntl } from 'react-intl';
import {
  getAudioDeviceLabel,
  getSystemDefaultDeviceLabel,
  isSpeakerSelectionSupported,
  SYSTEM_DEFAULT_DEVICE_ID,
} from '#calling/audio/audioDevices.ts';
import { useAudioDevices } from '#calling/audio/useAudioDevices.ts';
import type { MessageId } from '#core/intl.ts';
import { InputLabel } from '#ui/input/InputLabel.tsx';
import { Select } from '#ui/select/Select.tsx';
import { InfoHint } from '../info-hint/InfoHint.tsx';

type Props = {
  texts: Record<'microphone' | 'chooseMicrophone' | 'speaker' | 'chooseSpeaker', MessageId> & {
    /** Explains why the speaker cannot be chosen, where the browser has no way to. */
    speakerUnsupported?: MessageId;
  };
  isDisabled?: boolean;
};

/** The two selects of the microphone and the speaker for calls. A choice is stored at once. */
export function AudioDeviceFields({ texts, isDisabled = false }: Props) {
  const { formatMessage } = useIntl();
  const devices = useAudioDevices();
  // Decides four things about the speaker field: its hint, its items, its selection and whether it
  // is disabled.
  const canChooseSpeaker = isSpeakerSelectionSupported();
  // The single item when the speaker cannot be chosen. Its id is also the selected one then, so
  // the disabled select has a matching entry.
  const systemDefault = {
    deviceId: SYSTEM_DEFAULT_DEVICE_ID,
    label: getSystemDefaultDeviceLabel(devices.audioOutputDevices),
  };

  return (
    <>
      <DeviceField
        label={formatMessage({ id: texts.microphone })}
        placeholder={formatMessage({ id: texts.chooseMicrophone })}
        devices={devices.audioInputDevices}
        selected={devices.preferredMicrophone?.deviceId}
        isDisabled={isDisabled}
        onChange={devices.onMicrophoneChange}
      />
      <DeviceField
        label={formatMessage({ id: texts.speaker })}
        hint={
          canChooseSpeaker ? undefined : texts.speakerUnsupported && formatMessage({ id: texts.speakerUnsupported })
        }
        placeholder={formatMessage({ id: texts.chooseSpeaker })}
        devices={canChooseSpeaker ? devices.audioOutputDevices : [systemDefault]}
        selected={canChooseSpeaker ? devices.preferredSpeaker?.deviceId : SYSTEM_DEFAULT_DEVICE_ID}
        isDisabled={isDisabled || !canChooseSpeaker}
        onChange={devices.onSpeakerChange}
      />
    </>
  );
}

type FieldProps = {
  label: string;
  hint?: string;
  placeholder: string;
  /**
   * Just two properties are asked for, so that the system default built above fits as well as a
   * real MediaDeviceInfo.
   */
  devices: Pick<MediaDeviceInfo, 'deviceId' | 'label'>[];
  /**
   * Undefined when the hook has no preferred device.
   */
  selected?: string;
  isDisabled: boolean;
  onChange: (deviceId: string) => void;
};

/**
 * The label serves twice: as the visible text, and as the aria-label that names the trigger for
 * screen readers.
 */
const DeviceField = ({ label, hint, devices, ...selectProps }: FieldProps) => (
  <div>
    <InputLabel.Text>
      {label} {hint && <InfoHint text={hint} placement="right" />}
    </InputLabel.Text>
    <Select {...selectProps} usePortal triggerElementProps={{ 'aria-label': label }}>
      {devices.map((device) => (
        <Select.Item key={device.deviceId} id={device.deviceId}>
          {getAudioDeviceLabel(device)}
        </Select.Item>
      ))}
    </Select>
  </div>
);
