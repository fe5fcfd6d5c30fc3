/*
 * Shows the announcement with a single button, which confirms it to the backend and then opens the
 * preferences. If the confirmation fails, the error is reported and the user stays where they are.
 * The dialog closes in both cases.
 */
import { FormattedMessage } from 'react-intl';
import { useNavigate } from 'react-router';
import styles from '#components/modals/dialogWithDrawing.module.css';
import { AppRoute } from '#core/constants/routes.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { useModalInstance } from '#core/modals/ModalInstance.ts';
import { AnnouncementType, useConfirmUserAnnouncementMutation } from '#core/user/announcementsApi.ts';
import { Button } from '#ui/button/Button.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { NoiseCancellationDrawing } from './announcements/NoiseCancellationDrawing.tsx';

/** Tells once of the noise cancellation, and leads to where it is switched on. */
export default function UserAnnouncements() {
  const navigate = useNavigate();
  const { close } = useModalInstance();
  // `isLoading` covers the time of the confirmation and shows on the button.
  const [confirm, { isLoading }] = useConfirmUserAnnouncementMutation();

  const openPreferences = async () => {
    try {
      // Without `unwrap()` the promise would resolve even for a failed request. The `catch` would
      // then never run, and the user would be led on as if it had succeeded.
      await confirm(AnnouncementType.NOISE_CANCELLATION).unwrap();
      void navigate(AppRoute.SETTINGS_PREFERENCES);
    } catch (error) {
      handleApiError({ error });
    } finally {
      // Runs after either outcome, so a failing confirmation cannot leave the user stuck behind
      // the dialog.
      close();
    }
  };

  return (
    <PopupVertical>
      <PopupVertical.Body className={styles.body}>
        <NoiseCancellationDrawing />
        <PopupVertical.Heading className={styles.title}>
          <FormattedMessage id="UserAnnouncements.NoiseCancellation.Title" />
        </PopupVertical.Heading>
        <p className={styles.text}>
          <FormattedMessage id="UserAnnouncements.NoiseCancellation.ContentParagraph1" />
        </p>
        <p className={styles.text}>
          <FormattedMessage id="UserAnnouncements.NoiseCancellation.ContentParagraph2" />
        </p>
        <div className={styles.actions}>
          <Button size="large" loading={isLoading} onClick={openPreferences}>
            <FormattedMessage id="UserAnnouncements.NoiseCancellation.ConfirmButton" />
          </Button>
        </div>
      </PopupVertical.Body>
    </PopupVertical>
  );
}
