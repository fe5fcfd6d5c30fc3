/*
 * Presents a warning with two ways on: generate new codes, or not now. It keeps no state and sends
 * no request, so the caller decides what follows each click.
 */
import { FormattedMessage } from 'react-intl';
import styles from '#components/modals/dialogWithDrawing.module.css';
import { testIdProps, testIds } from '#core/testIds.ts';
import { Button } from '#ui/button/Button.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { mfaPopupIllustration } from '../mfa/mfaPopupIllustration.tsx';

/**
 * onGenerateClick reports a choice and carries no proof; the password is collected by
 * LastBackupCodeGeneratePopup.
 */
type Props = { onGenerateClick: () => void; onClose: () => void };

/**
 * The heading stands inside the body, after the illustration, so that the drawing comes first;
 * MfaPopupForm puts its title in a separate header instead.
 */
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
      <div className={styles.actions}>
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
      </div>
    </PopupVertical.Body>
  </PopupVertical>
);
