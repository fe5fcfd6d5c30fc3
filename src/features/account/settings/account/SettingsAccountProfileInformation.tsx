import { type FormEvent, useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { InputCommon } from '#components/inputs/InputCommon.tsx';
import { PageSettingsFormTitle } from '#components/page-settings/PageSettingsFormTitle.tsx';
import { PageSettingsSectionContainer } from '#components/page-settings/PageSettingsSectionContainer.tsx';
import { PageSettingsTitle } from '#components/page-settings/PageSettingsTitle.tsx';
import { useScrollToHashSection } from '#components/page-settings/useScrollToHashSection.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { changeName } from '#core/user/operations.ts';
import { selectNationalCountry, selectUserNames, selectUserStatuses } from '#core/user/selectors.ts';
import { setUpdateNameStatus } from '#core/user/state.ts';
import { Button } from '#ui/button/Button.tsx';
import { showSuccessToast } from '#ui/toast/toastNotifications.ts';
import styles from '../section.module.css';
import { AccountSectionAnchor } from './AccountSectionAnchor.ts';
import { SettingsAccountProfileInformationCountry } from './SettingsAccountProfileInformationCountry.tsx';

/** The user's name and country. The names of a business's users are managed elsewhere. */
export function SettingsAccountProfileInformation() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { isUserB2B } = useUserCapabilities();
  const country = useAppSelector(selectNationalCountry);
  const isSaving = useAppSelector(selectUserStatuses).updateName === RequestStatus.LOADING;
  const { storedNames, names, setNames } = useTypedNames();
  useScrollToHashSection(AccountSectionAnchor.PROFILE_INFORMATION);

  const isUnchanged = names.firstName === storedNames.firstName && names.lastName === storedNames.lastName;
  const isFixed = isUserB2B || isSaving;

  const save = async (event: FormEvent) => {
    event.preventDefault();
    try {
      await dispatch(changeName(names));
    } catch (error) {
      handleApiError({ error });
      return;
    }
    dispatch(setUpdateNameStatus(RequestStatus.IDLE));
    showSuccessToast({
      heading: formatMessage({ id: 'Notifications.Toast.title_success' }),
      message: formatMessage({ id: 'Settings.update_name_success' }),
    });
  };

  return (
    <PageSettingsSectionContainer dataHashId={AccountSectionAnchor.PROFILE_INFORMATION} className={styles.section}>
      <PageSettingsTitle>
        <FormattedMessage id="Settings.profile_information" />
      </PageSettingsTitle>
      <form className={styles.fields} onSubmit={save}>
        <div>
          <PageSettingsFormTitle>
            <FormattedMessage id="Settings.full_name" />
          </PageSettingsFormTitle>
          <div className={styles.names}>
            <InputCommon
              value={names.firstName}
              onChange={(firstName) => setNames({ ...names, firstName })}
              placeholder={formatMessage({ id: 'Settings.pl_first_name' })}
              ariaLabel={formatMessage({ id: 'Settings.pl_first_name' })}
              autoComplete="given-name"
              isDisabled={isFixed}
            />
            <InputCommon
              value={names.lastName}
              onChange={(lastName) => setNames({ ...names, lastName })}
              placeholder={formatMessage({ id: 'Settings.pl_last_name' })}
              ariaLabel={formatMessage({ id: 'Settings.pl_last_name' })}
              autoComplete="family-name"
              isDisabled={isFixed}
            />
          </div>
        </div>
        {country && (
          <div>
            <PageSettingsFormTitle>
              <FormattedMessage id="Settings.account_settings_country" />
            </PageSettingsFormTitle>
            <SettingsAccountProfileInformationCountry country={country} />
          </div>
        )}
        {!isUserB2B && (
          <Button
            type="submit"
            variant="outline"
            colorScheme="brand-b2c"
            disabled={isSaving || isUnchanged}
            className={styles.button}
          >
            <FormattedMessage id="Settings.save_changes" />
          </Button>
        )}
      </form>
    </PageSettingsSectionContainer>
  );
}

/** Holds the texts of the two name fields. They are reset whenever the user's stored names change. */
function useTypedNames() {
  const storedNames = useAppSelector(selectUserNames);
  const [names, setNames] = useState(storedNames);
  const [seenNames, setSeenNames] = useState(storedNames);
  if (storedNames !== seenNames) {
    setSeenNames(storedNames);
    setNames(storedNames);
  }
  return { storedNames, names, setNames };
}
