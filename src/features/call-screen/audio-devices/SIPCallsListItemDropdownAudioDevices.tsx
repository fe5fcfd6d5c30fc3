/*
 * Draws a microphone tab and a speaker tab, each with a list of devices to pick from. The lists,
 * the preferred device of each kind and the change handlers all come from one useAudioDevices
 * call, so the component keeps no state: a choice goes from AudioDeviceList straight to the hook's
 * handler. The speaker tab exists only where speaker selection is supported.
 */
import { useIntl } from 'react-intl';
import { DEFAULT_DEVICE_ID, isSpeakerSelectionSupported } from '#calling/audio/audioDevices.ts';
import { useAudioDevices } from '#calling/audio/useAudioDevices.ts';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { Tabs } from '#components/tabs/Tabs.tsx';
import { testIds } from '#core/testIds.ts';
import { AudioDeviceList } from './AudioDeviceList.tsx';
import styles from './SIPCallsListItemDropdownAudioDevices.module.css';

/**
 * These values tie a trigger to its panel, so both must use the same one.
 */
const AudioDevicesTab = { MICROPHONE: 'MICROPHONE', SPEAKER: 'SPEAKER' } as const;

/** The microphones and speakers to choose from, to stand in a popover. */
export function SIPCallsListItemDropdownAudioDevices() {
  const { formatMessage } = useIntl();
  const devices = useAudioDevices();
  // Guards the speaker trigger and the speaker panel alike. They have to come and go together: a
  // trigger alone would open nothing, and a panel alone could not be reached.
  const canChooseSpeaker = isSpeakerSelectionSupported();

  // The microphone tab is the default because it is rendered on every browser. With no preferred
  // device, the selected id falls back to DEFAULT_DEVICE_ID, so the list still has an id to mark.
  return (
    <div className={styles.menu} data-testid={testIds.sipCallsListItemDropdownAudioDevicesRoot}>
      <Tabs defaultValue={AudioDevicesTab.MICROPHONE} lazyMount>
        <Tabs.List ariaLabel={formatMessage({ id: 'Settings.Audio.title' })} className={styles.tabs}>
          <Tabs.Trigger value={AudioDevicesTab.MICROPHONE} className={styles.tab}>
            <IconCommon name={IconName.MICROPHONE} size={IconSize.TINY} />
            {formatMessage({ id: 'SIP.Calls.UI.AudioDevices.tab_microphone' })}
          </Tabs.Trigger>
          {canChooseSpeaker && (
            <Tabs.Trigger value={AudioDevicesTab.SPEAKER} className={styles.tab}>
              <IconCommon name={IconName.VOLUME_ON} size={IconSize.TINY} />
              {formatMessage({ id: 'SIP.Calls.UI.AudioDevices.tab_speaker' })}
            </Tabs.Trigger>
          )}
        </Tabs.List>
        <Tabs.Panel value={AudioDevicesTab.MICROPHONE} navigateOnArrowKeys>
          <AudioDeviceList
            devices={devices.audioInputDevices}
            selectedDeviceId={devices.preferredMicrophone?.deviceId ?? DEFAULT_DEVICE_ID}
            onDeviceChange={devices.onMicrophoneChange}
          />
        </Tabs.Panel>
        {canChooseSpeaker && (
          <Tabs.Panel value={AudioDevicesTab.SPEAKER} navigateOnArrowKeys>
            <AudioDeviceList
              devices={devices.audioOutputDevices}
              selectedDeviceId={devices.preferredSpeaker?.deviceId ?? DEFAULT_DEVICE_ID}
              onDeviceChange={devices.onSpeakerChange}
            />
          </Tabs.Panel>
        )}
      </Tabs>
    </div>
  );
}
