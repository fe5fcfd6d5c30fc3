/*
 * Shows a dialog with a QR code of the given address. The code is computed in the browser and
 * embedded in the image as a data URL, so no server has to draw it. The caller owns the open
 * state, and both the modal and the button report through the same onClose.
 */
import { FormattedMessage, useIntl } from 'react-intl';
import { renderSVG } from 'uqr';
import { Button } from '#ui/button/Button.tsx';
import { Modal } from '#ui/modal/Modal.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import styles from './ModalMobileAppQR.module.css';

type Props = { appUrl: string; isOpen: boolean; onClose: () => void };

/** Hands the address of the mobile app over to the user's phone. */
export function ModalMobileAppQR({ appUrl, isOpen, onClose }: Props) {
  const { formatMessage } = useIntl();
  // The SVG markup is percent-encoded because a raw "#" in it would start the URL's fragment and
  // cut the image off.
  return (
    <Modal isOpen={isOpen} onClose={onClose}>
      <PopupVertical>
        <PopupVertical.Body className={styles.body}>
          <img
            src={`data:image/svg+xml,${encodeURIComponent(renderSVG(appUrl, { ecc: 'M', border: 2 }))}`}
            alt={formatMessage({ id: 'Feature.GetStarted.ModalMobileAppQR.image' })}
            className={styles.code}
          />
          <PopupVertical.Heading className={styles.title}>
            <FormattedMessage id="Feature.GetStarted.ModalMobileAppQR.heading" />
          </PopupVertical.Heading>
          <p className={styles.description}>
            <FormattedMessage id="Feature.GetStarted.ModalMobileAppQR.description" />
          </p>
          <Button size="large" onClick={onClose}>
            <FormattedMessage id="Feature.GetStarted.ModalMobileAppQR.close_button" />
          </Button>
        </PopupVertical.Body>
      </PopupVertical>
    </Modal>
  );
}
