/*
 * Lets the user pick a language in a select and store it with a separate button. The pick is local
 * state, the current language comes from the store, and the button works only while the two differ
 * and no save is running. A successful save ends in a toast, a failed one in the general error
 * handler. A language that changes in the store replaces a pick that was not saved.
 */
import { useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { InputSelect } from '#components/dropdowns/InputSelect.tsx';
import { InputSelectItem } from '#components/dropdowns/InputSelectItem.tsx';
import { FlagRound } from '#components/flags/FlagRound.tsx';
import { LANGUAGE_LABELS } from '#components/flags/languageLabels.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { type Language, translate } from '#core/intl.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { changeLanguage } from '#core/user/language.ts';
import { selectUserLanguage, selectUserStatuses } from '#core/user/selectors.ts';
import { setUpdateLanguageStatus } from '#core/user/state.ts';
import { isKeyOf } from '#core/values.ts';
import { Button } from '#ui/button/Button.tsx';
import { InputLabel } from '#ui/input/InputLabel.tsx';
import { showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { SettingsSection } from '../SettingsSection.tsx';
import section from '../section.module.css';
import { PreferencesSectionAnchor } from './PreferencesSectionAnchor.ts';

export function SettingsPreferencesLanguage() {
  const dispatch = useAppDispatch();
  const label = useIntl().formatMessage({ id: 'Settings.application_language' });
  const language = useAppSelector(selectUserLanguage);
  // Read from the store and not kept locally, so a field that is mounted while `updateLanguage` is
  // LOADING starts out with its button disabled.
  const isSaving = useAppSelector(selectUserStatuses).updateLanguage === RequestStatus.LOADING;
  const [selected, setSelected] = useState<Language>(language);
  // The select goes back to the current language whenever that changes.
  const [seenLanguage, setSeenLanguage] = useState(language);
  // Setting state during render makes React render again at once, before the old pick can be
  // painted. `seenLanguage` has to be updated too, or the condition would stay true and the render
  // would loop. If the store changes to 'FR' while another pick is pending, `selected` becomes
  // 'FR' and the button is disabled.
  if (language !== seenLanguage) {
    setSeenLanguage(language);
    setSelected(language);
  }

  const save = async () => {
    try {
      await dispatch(changeLanguage(selected));
    } catch (error) {
      handleApiError({ error });
      return;
    }
    // Reached only after a success, since the catch block returns.
    dispatch(setUpdateLanguageStatus(RequestStatus.IDLE));
    // The `formatMessage` of this render would still speak the old language.
    showSuccessToast({ message: translate('Settings.set_language_notification_success_description') });
  };

  // The select hands back an id, which becomes the pick only if it is a key of LANGUAGE_LABELS. An
  // unknown id leaves the pick as it was.
  return (
    <SettingsSection anchor={PreferencesSectionAnchor.LANGUAGE} title={<FormattedMessage id="Settings.language" />}>
      <div className={section.fields}>
        <div>
          <InputLabel.Text>{label}</InputLabel.Text>
          <InputSelect
            ariaLabel={label}
            selected={selected}
            onChange={(id) => isKeyOf(LANGUAGE_LABELS, id) && setSelected(id)}
          >
            {Object.entries(LANGUAGE_LABELS).map(([id, { nameId, flag }]) => (
              <InputSelectItem key={id} id={id} leftElement={<FlagRound country={flag} />}>
                {translate(nameId)}
              </InputSelectItem>
            ))}
          </InputSelect>
        </div>
        <Button
          variant="outline"
          className={section.button}
          disabled={selected === language || isSaving}
          onClick={save}
        >
          <FormattedMessage id="Settings.set_language_button" />
        </Button>
      </div>
    </SettingsSection>
  );
}
