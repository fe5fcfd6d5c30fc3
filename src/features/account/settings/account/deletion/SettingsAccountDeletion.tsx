/*
 * Lets the user pick a reason for leaving and then opens the dialog that deletes the account. The
 * chosen option is kept as a full message id and is shortened only when it is handed to the
 * dialog. The button that opens the dialog stays disabled until a reason is chosen, so the
 * deletion does not start without one from here.
 */
import { useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { InputSelect } from '#components/dropdowns/InputSelect.tsx';
import { InputSelectItem } from '#components/dropdowns/InputSelectItem.tsx';
import { PageSettingsSectionContainer } from '#components/page-settings/PageSettingsSectionContainer.tsx';
import { PageSettingsTitle } from '#components/page-settings/PageSettingsTitle.tsx';
import { useScrollToHashSection } from '#components/page-settings/useScrollToHashSection.ts';
import { Button } from '#ui/button/Button.tsx';
import styles from '../../section.module.css';
import { AccountSectionAnchor } from '../AccountSectionAnchor.ts';
import { ModalsAccountDeletion } from './ModalsAccountDeletion.tsx';
import { getDeletionReasonId, useAccountDeletionReasons } from './useAccountDeletionReasons.ts';

export function SettingsAccountDeletion() {
  const { formatMessage } = useIntl();
  // Labels follow the language but values are message ids, so a choice stays valid when the
  // language changes.
  const reasons = useAccountDeletionReasons();
  // Empty until an option is chosen. With 'Settings.AccountDeletion.reason_other' selected,
  // getDeletionReasonId takes what follows the last dot and the dialog gets 'reason_other'.
  const [reason, setReason] = useState('');
  // Closing the dialog changes only this flag, so the chosen reason is still selected afterwards.
  const [isModalOpen, setIsModalOpen] = useState(false);
  useScrollToHashSection(AccountSectionAnchor.ACCOUNT_DELETION);

  return (
    <PageSettingsSectionContainer dataHashId={AccountSectionAnchor.ACCOUNT_DELETION} className={styles.section}>
      <PageSettingsTitle>
        <FormattedMessage id="Settings.AccountDeletion.title" />
      </PageSettingsTitle>
      <div className={styles.fields}>
        <InputSelect
          selected={reason}
          onChange={setReason}
          placeholder={formatMessage({ id: 'Settings.AccountDeletion.reason_placeholder' })}
        >
          {reasons.map(({ value, label }) => (
            <InputSelectItem key={value} id={value}>
              {label}
            </InputSelectItem>
          ))}
        </InputSelect>
        <Button
          variant="outline"
          colorScheme="destructive"
          disabled={reason === ''}
          className={styles.button}
          onClick={() => setIsModalOpen(true)}
        >
          <FormattedMessage id="Settings.AccountDeletion.button" />
        </Button>
      </div>
      <ModalsAccountDeletion
        isOpen={isModalOpen}
        deletionReasonId={getDeletionReasonId(reason)}
        onClose={() => setIsModalOpen(false)}
      />
    </PageSettingsSectionContainer>
  );
}
