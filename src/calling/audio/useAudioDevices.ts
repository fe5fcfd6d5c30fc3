import { useCallback, useEffect, useState } from 'react';
import { selectMicrophonePermission } from '#core/interface/browser-permissions/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { enumerateAudioDevices, findDeviceById, isDefaultDevice, isSpeakerSelectionSupported } from './audioDevices.ts';
import {
  getPreferredAudioDevices,
  PREFERRED_MICROPHONE_CHANGED_EVENT,
  PREFERRED_SPEAKER_CHANGED_EVENT,
  type PreferredAudioDevices,
  setPreferredMicrophone,
  setPreferredSpeaker,
} from './preferredDevices.ts';

type ListedDevices = Awaited<ReturnType<typeof enumerateAudioDevices>>;

function readPreferredDevices(): PreferredAudioDevices {
  const { preferredInputDevice, preferredOutputDevice } = getPreferredAudioDevices();
  return {
    preferredInputDevice,
    preferredOutputDevice: isSpeakerSelectionSupported() ? preferredOutputDevice : undefined,
  };
}

/** Returns the stored devices that are still plugged in, under their current names. */
function findPreferredDevices({ inputDevices, outputDevices }: ListedDevices): PreferredAudioDevices {
  const { preferredInputDevice: microphone, preferredOutputDevice: speaker } = readPreferredDevices();
  return {
    preferredInputDevice:
      microphone && (isDefaultDevice(microphone) ? microphone : findDeviceById(inputDevices, microphone.deviceId)),
    preferredOutputDevice: speaker && findDeviceById(outputDevices, speaker.deviceId),
  };
}

/** The microphones and speakers there are, and those that the user prefers for calls. Follows what is plugged in and out. */
export function useAudioDevices() {
  const permission = useAppSelector(selectMicrophonePermission);
  const [{ inputDevices, outputDevices }, setDevices] = useState<ListedDevices>({
    inputDevices: [],
    outputDevices: [],
  });
  const [preferred, setPreferred] = useState<PreferredAudioDevices>({});

  // biome-ignore lint/correctness/useExhaustiveDependencies: the browser names the devices once the microphone is allowed.
  useEffect(() => {
    let isStale = false;
    void enumerateAudioDevices().then((devices) => {
      if (isStale) return;
      setDevices(devices);
      setPreferred(findPreferredDevices(devices));
    });
    return () => {
      isStale = true;
    };
  }, [permission]);

  useEffect(() => {
    const listDevices = () => void enumerateAudioDevices().then(setDevices);
    const readPreferred = () => setPreferred(readPreferredDevices());
    navigator.mediaDevices.addEventListener('devicechange', listDevices);
    window.addEventListener(PREFERRED_MICROPHONE_CHANGED_EVENT, readPreferred);
    window.addEventListener(PREFERRED_SPEAKER_CHANGED_EVENT, readPreferred);
    return () => {
      navigator.mediaDevices.removeEventListener('devicechange', listDevices);
      window.removeEventListener(PREFERRED_MICROPHONE_CHANGED_EVENT, readPreferred);
      window.removeEventListener(PREFERRED_SPEAKER_CHANGED_EVENT, readPreferred);
    };
  }, []);

  // Storing a choice fires the event above, which also moves the running calls to the device.
  const onMicrophoneChange = useCallback(
    (deviceId: string) => {
      const device = findDeviceById(inputDevices, deviceId);
      if (device) setPreferredMicrophone(device);
    },
    [inputDevices],
  );
  const onSpeakerChange = useCallback(
    (deviceId: string) => {
      const device = findDeviceById(outputDevices, deviceId);
      if (device) setPreferredSpeaker(device);
    },
    [outputDevices],
  );

  return {
    audioInputDevices: inputDevices,
    audioOutputDevices: outputDevices,
    preferredMicrophone: preferred.preferredInputDevice,
    preferredSpeaker: preferred.preferredOutputDevice,
    onMicrophoneChange,
    onSpeakerChange,
  };
}
