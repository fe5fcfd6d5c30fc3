import { FormattedMessage } from 'react-intl';
import { testIdProps, testIds } from '#core/testIds.ts';
import { Button } from '#ui/button/Button.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { mfaPopupIllustration } from '../mfa/mfaPopupIllustration.tsx';
import styles from './LastBackupCodeWarningPopup.module.css';

type Props = { onGenerateClick: () => void; onClose: () => void };

export const LastBackupCodeWarningPopup = ({ onGenerateClick, onClose }: Props) => (
  <PopupVertical>
    <PopupVertical.Body className={styles.body}>
      {mfaPopupIllustration}
      <PopupVertical.Heading className={styles.title} {...testIdProps(testIds.modalMfaLastBackupCodeWarningTitle)}>
        <FormattedMessage id="Modals.MfaLastBackupCodeUsed.first_screen_title" />
      </PopupVertical.Heading>
      <p className={styles.text}>
        <FormattedMessage id="Modals.MfaLastBackupCodeUsed.first_screen_description" />
      </p>
      <Button size="large" testId={testIds.modalMfaLastBackupCodeWarningButtonGenerate} onClick={onGenerateClick}>
        <FormattedMessage id="Modals.MfaLastBackupCodeUsed.first_screen_generate_button" />
      </Button>
      <Button
        size="large"
        variant="ghost"
        colorScheme="black"
        testId={testIds.modalMfaLastBackupCodeWarningButtonCancel}
        onClick={onClose}
      >
        <FormattedMessage id="Modals.MfaLastBackupCodeUsed.not_now_button" />
      </Button>
    </PopupVertical.Body>
  </PopupVertical>
);
