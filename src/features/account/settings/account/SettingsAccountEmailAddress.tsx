import { type FormEvent, useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { InputCommon } from '#components/inputs/InputCommon.tsx';
import { PageSettingsFormTitle } from '#components/page-settings/PageSettingsFormTitle.tsx';
import { PageSettingsSectionContainer } from '#components/page-settings/PageSettingsSectionContainer.tsx';
import { PageSettingsTitle } from '#components/page-settings/PageSettingsTitle.tsx';
import { useScrollToHashSection } from '#components/page-settings/useScrollToHashSection.ts';
import { isValidEmail } from '#core/contacts/isValidEmail.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { selectUserEmail } from '#core/user/selectors.ts';
import { Button } from '#ui/button/Button.tsx';
import styles from '../section.module.css';
import { AccountSectionAnchor } from './AccountSectionAnchor.ts';
import { ChangeEmailPopup } from './change-email/ChangeEmailPopup.tsx';

export function SettingsAccountEmailAddress() {
  const { formatMessage } = useIntl();
  const { isUserB2C } = useUserCapabilities();
  const email = useAppSelector(selectUserEmail);
  useScrollToHashSection(AccountSectionAnchor.EMAIL);

  return (
    <PageSettingsSectionContainer dataHashId={AccountSectionAnchor.EMAIL} className={styles.section}>
      <PageSettingsTitle>
        <FormattedMessage id="Settings.email_address" />
      </PageSettingsTitle>
      <div className={styles.fields}>
        <div>
          <PageSettingsFormTitle>
            <FormattedMessage id="Settings.email_address" />
          </PageSettingsFormTitle>
          <InputCommon
            type="email"
            value={email}
            ariaLabel={formatMessage({ id: 'Settings.email_address' })}
            isDisabled
          />
        </div>
        {isUserB2C && <NewEmailAddress currentEmail={email} />}
      </div>
    </PageSettingsSectionContainer>
  );
}

function NewEmailAddress({ currentEmail }: { currentEmail: string }) {
  const { formatMessage } = useIntl();
  const [newEmail, setNewEmail] = useState('');
  const [isPopupOpen, setIsPopupOpen] = useState(false);

  const openPopup = (event: FormEvent) => {
    event.preventDefault();
    setIsPopupOpen(true);
  };
  const closePopup = () => {
    setIsPopupOpen(false);
    setNewEmail('');
  };

  return (
    <>
      {/* The button shows whether the address is valid, so the browser's own validation is off. */}
      <form noValidate className={styles.fields} onSubmit={openPopup}>
        <div>
          <PageSettingsFormTitle>
            <FormattedMessage id="Settings.new_email_address" />
          </PageSettingsFormTitle>
          <InputCommon
            type="email"
            value={newEmail}
            onChange={setNewEmail}
            placeholder={formatMessage({ id: 'Settings.EmailAddress.new_email_address_placeholder' })}
            ariaLabel={formatMessage({ id: 'Settings.new_email_address' })}
            autoComplete="email"
          />
        </div>
        <Button
          type="submit"
          variant="outline"
          disabled={!isValidEmail(newEmail) || newEmail === currentEmail}
          className={styles.button}
        >
          <FormattedMessage id="Settings.change_email" />
        </Button>
      </form>
      <ChangeEmailPopup email={newEmail} isOpen={isPopupOpen} onClose={closePopup} />
    </>
  );
}
