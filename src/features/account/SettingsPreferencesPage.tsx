/*
 * Lays out the preference sections in a fixed order: language, audio, calling and browser
 * notifications. Only the audio section is put together here, from a shared set of device fields;
 * the others are complete components that take no props. The one piece of state read here is the
 * microphone permission, which decides whether the audio fields can be used.
 */
import { FormattedMessage } from 'react-intl';
import { AudioDeviceFields } from '#components/audio-devices/AudioDeviceFields.tsx';
import { PageViewTracker } from '#components/error-page/PageViewTracker.tsx';
import { PageSettingsWrapper } from '#components/page-settings/PageSettingsWrapper.tsx';
import { selectMicrophonePermission } from '#core/interface/browser-permissions/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { PreferencesSectionAnchor } from './settings/preferences/PreferencesSectionAnchor.ts';
import { SettingsPreferencesBrowserNotifications } from './settings/preferences/SettingsPreferencesBrowserNotifications.tsx';
import { SettingsPreferencesCalling } from './settings/preferences/SettingsPreferencesCalling.tsx';
import { SettingsPreferencesLanguage } from './settings/preferences/SettingsPreferencesLanguage.tsx';
import { SettingsSection } from './settings/SettingsSection.tsx';
import section from './settings/section.module.css';

/**
 * These are message ids, not finished texts. The const assertion keeps each one as its literal
 * type, where a plain object would widen them to string.
 */
const AUDIO_TEXTS = {
  microphone: 'Settings.Audio.microphone_label',
  chooseMicrophone: 'Settings.Audio.choose_preferred_microphone',
  speaker: 'Settings.Audio.speaker_label',
  chooseSpeaker: 'Settings.Audio.choose_preferred_speaker',
  speakerUnsupported: 'Settings.Audio.speaker_selection_unsupported',
} as const;

export default function SettingsPreferencesPage() {
  // Any answer but granted, including one still to be given, disables the speaker choice along
  // with the microphone. Browsers hold back the names of audio devices until access is allowed, so
  // there would be little to choose from.
  const hasMicrophone = useAppSelector(selectMicrophonePermission) === 'granted';
  return (
    <PageSettingsWrapper>
      <SettingsPreferencesLanguage />
      <SettingsSection anchor={PreferencesSectionAnchor.AUDIO} title={<FormattedMessage id="Settings.Audio.title" />}>
        <div className={section.fields}>
          <AudioDeviceFields texts={AUDIO_TEXTS} isDisabled={!hasMicrophone} />
        </div>
      </SettingsSection>
      <SettingsPreferencesCalling />
      <SettingsPreferencesBrowserNotifications />
      <PageViewTracker />
    </PageSettingsWrapper>
  );
}
