import { FormattedMessage } from 'react-intl';
import styles from '#components/modals/dialogWithDrawing.module.css';
import { Button } from '#ui/button/Button.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';

type Props = {
  /** True while the system's permission prompt is open. The buttons do nothing meanwhile. */
  isRequesting: boolean;
  onGrantPermissions: () => void;
  onDismiss: () => void;
};

export const GrantPermissions = ({ isRequesting, onGrantPermissions, onDismiss }: Props) => (
  <>
    <PopupVertical.Heading className={styles.title}>
      <FormattedMessage id="Modals.ModalMicrophonePermission.GrantPermissions.title" />
    </PopupVertical.Heading>
    <p className={styles.text}>
      <FormattedMessage id="Modals.ModalMicrophonePermission.GrantPermissions.description" />
    </p>
    <div className={styles.actions}>
      <Button size="large" disabled={isRequesting} onClick={onGrantPermissions}>
        <FormattedMessage id="Modals.ModalMicrophonePermission.GrantPermissions.button_grant" />
      </Button>
      <Button size="large" variant="ghost" colorScheme="black" disabled={isRequesting} onClick={onDismiss}>
        <FormattedMessage id="Modals.ModalMicrophonePermission.GrantPermissions.button_dismiss" />
      </Button>
    </div>
  </>
);
