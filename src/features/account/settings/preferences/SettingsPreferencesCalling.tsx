/*
 * Renders the calling preferences as a column of toggles, some of which depend on the browser or
 * on the user. Most values come from the store and are changed by dispatched operations. The TURN
 * setting goes another way: it is read through useIceMode and written through the preferences
 * mutation. Noise suppression appears only where audio worklets are supported, the advanced media
 * constraints are hidden in Safari, and the TURN part is there for B2B users alone.
 */
import { FormattedMessage } from 'react-intl';
import { useIceMode } from '#calling/iceMode.ts';
import { PageSettingsRetryWarning } from '#components/page-settings/PageSettingsRetryWarning.tsx';
import { handleApiError } from '#core/http/handleApiError.ts';
import { getBrowserName, isAudioWorkletSupported } from '#core/interface/browser.ts';
import { selectCallsCapabilities, selectUpdateCallNoiseCancellationStatus } from '#core/sip/selectors.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { toggleCallQualitySurvey } from '#core/user/operations.ts';
import {
  IceMode,
  UserPreferenceKey,
  useGetPreferencesQuery,
  useUpdatePreferenceMutation,
} from '#core/user/preferencesApi.ts';
import { selectCallQualitySurveyEnabled } from '#core/user/selectors.ts';
import { Radio } from '#ui/radio/Radio.tsx';
import { SettingsSection } from '../SettingsSection.tsx';
import {
  switchHdCodec,
  switchLegacyNoiseOption,
  switchNoiseCancellation,
  switchRingtoneOff,
} from './callingOptions.ts';
import { PreferencesSectionAnchor } from './PreferencesSectionAnchor.ts';
import styles from './SettingsPreferencesCalling.module.css';
import { SettingsPreferencesToggle } from './SettingsPreferencesToggle.tsx';

/**
 * These names are parts of message ids, so renaming one also means renaming its two messages.
 */
type Option =
  | 'disable_incoming_ringtone'
  | 'enable_noise_suppression'
  | 'enable_webrtc_advanced_media_constraints'
  | 'enable_webrtc_hd_codec'
  | 'enable_quality_survey'
  | 'enable_turn';

/**
 * Builds both ids from one option: 'enable_turn' gives
 * 'Settings.Calling.Preferences.calls_enable_turn_title' and the same with '_description'. as
 * const keeps them literal types, so they can be checked as message ids.
 */
const getTexts = (option: Option) =>
  ({
    titleId: `Settings.Calling.Preferences.calls_${option}_title`,
    descriptionId: `Settings.Calling.Preferences.calls_${option}_description`,
  }) as const;

export function SettingsPreferencesCalling() {
  const dispatch = useAppDispatch();
  const { isUserB2B } = useUserCapabilities();
  // The ringtone flag is the negative one: its toggle is on when the ringtone is off, and the
  // value goes to switchRingtoneOff without being inverted.
  const capabilities = useAppSelector(selectCallsCapabilities);
  // The survey operation takes no value and flips what is stored, which is why its toggle ignores
  // the argument of onSwitch.
  const isSurveyEnabled = useAppSelector(selectCallQualitySurveyEnabled);
  // Disables both noise toggles, the suppression and the advanced media constraints, so neither
  // can be switched while this status is loading.
  const isSavingNoise = useAppSelector(selectUpdateCallNoiseCancellationStatus) === RequestStatus.LOADING;

  return (
    <SettingsSection anchor={PreferencesSectionAnchor.CALLING} title={<FormattedMessage id="Settings.Calling.title" />}>
      <SettingsPreferencesToggle
        {...getTexts('disable_incoming_ringtone')}
        isSwitchedOn={capabilities.isCallsIncomingRingtoneDisabled}
        onSwitch={(isOff) => dispatch(switchRingtoneOff(isOff))}
      />
      {isAudioWorkletSupported() && (
        <SettingsPreferencesToggle
          {...getTexts('enable_noise_suppression')}
          isSwitchedOn={capabilities.isCallsNoiseSuppressionEnabled}
          isDisabled={isSavingNoise}
          onSwitch={(isOn) => void dispatch(switchNoiseCancellation(isOn))}
        />
      )}
      {getBrowserName().toLowerCase() !== 'safari' && (
        <SettingsPreferencesToggle
          {...getTexts('enable_webrtc_advanced_media_constraints')}
          isSwitchedOn={capabilities.isCallsWebRTCAdvancedMediaConstraintsEnabled}
          isDisabled={isSavingNoise}
          onSwitch={(isOn) => void dispatch(switchLegacyNoiseOption(isOn))}
        />
      )}
      <SettingsPreferencesToggle
        {...getTexts('enable_webrtc_hd_codec')}
        isSwitchedOn={capabilities.isCallsWebRTCHdCodecEnabled}
        onSwitch={(isOn) => dispatch(switchHdCodec(isOn))}
      />
      <SettingsPreferencesToggle
        {...getTexts('enable_quality_survey')}
        isSwitchedOn={isSurveyEnabled}
        onSwitch={() => void dispatch(toggleCallQualitySurvey()).catch((error) => handleApiError({ error }))}
      />
      {isUserB2B && <SettingsPreferencesTurn />}
    </SettingsSection>
  );
}

/**
 * DEFAULT is excluded because it means that no TURN transport is forced by this setting, so it
 * gets no radio button. Any other mode added to IceMode must get an entry here, or the code no
 * longer compiles. A value serves twice: 'tcp' is shown as 'TCP' and also completes the id
 * 'calls_turn_protocol_tcp_hint'.
 */
const TURN_PROTOCOLS = {
  TURN_TCP: 'tcp',
  TURN_UDP: 'udp',
  TURN_TLS: 'tls',
} as const satisfies Record<Exclude<IceMode, 'DEFAULT'>, string>;
/**
 * The radio buttons appear in the order of the table; the cast restores the key type that
 * Object.keys widens to string.
 */
const TURN_MODES = Object.keys(TURN_PROTOCOLS) as (keyof typeof TURN_PROTOCOLS)[];

/**
 * A separate component, so the preferences query runs only when this part is rendered.
 */
function SettingsPreferencesTurn() {
  const iceMode = useIceMode();
  // Used here for its outcome, not for the mode. The warning needs both an error and no data: if a
  // later fetch fails while earlier data is present, the switch stays.
  const { data, isError, refetch } = useGetPreferencesQuery();
  const [updatePreference] = useUpdatePreferenceMutation();
  // Both the switch and the radio buttons write through this function, under the same key.
  const setIceMode = (value: IceMode) => void updatePreference({ key: UserPreferenceKey.ICE_MODE, value });
  // Switch and radio buttons share one stored value, so switching off forgets the transport. From
  // TURN_UDP, off stores DEFAULT, and on again stores TURN_TCP, not TURN_UDP.
  const isOn = iceMode !== IceMode.DEFAULT;

  // The switch would show "off" whatever the service has stored.
  if (isError && !data) return <PageSettingsRetryWarning onClickRetry={refetch} />;
  return (
    <SettingsPreferencesToggle
      {...getTexts('enable_turn')}
      isSwitchedOn={isOn}
      onSwitch={() => setIceMode(isOn ? IceMode.DEFAULT : IceMode.TURN_TCP)}
    >
      {isOn && (
        <fieldset className={styles.transports}>
          <legend>
            <h4>
              <FormattedMessage id="Settings.Calling.Preferences.calls_turn_transport_protocol_title" />
            </h4>
          </legend>
          {TURN_MODES.map((mode) => (
            <Radio
              key={mode}
              name="turnTransportProtocol"
              colorScheme="b2b"
              checked={mode === iceMode}
              onChange={() => setIceMode(mode)}
            >
              <b>{TURN_PROTOCOLS[mode].toUpperCase()}</b>{' '}
              <span className={styles.hint}>
                <FormattedMessage
                  id={`Settings.Calling.Preferences.calls_turn_protocol_${TURN_PROTOCOLS[mode]}_hint`}
                />
              </span>
            </Radio>
          ))}
        </fieldset>
      )}
    </SettingsPreferencesToggle>
  );
}
