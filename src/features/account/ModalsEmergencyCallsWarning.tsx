/*
 * Draws a warning with a picture, a text and one button, and closes the dialog when that button is
 * pressed. It keeps no state and writes nothing to the store itself.
 */
import { FormattedMessage } from 'react-intl';
import { emergencyCallsWarningImage } from '#components/illustrations/emergencyCallsWarningImage.ts';
import styles from '#components/modals/dialogWithDrawing.module.css';
import { useModalInstance } from '#core/modals/ModalInstance.ts';
import { Button } from '#ui/button/Button.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';

/** The button is the only way out, so that the user has read it. */
export default function ModalsEmergencyCallsWarning() {
  const { close } = useModalInstance();
  // The popup is given no close handler; close is reached from the button alone, and adding
  // another path would let users skip the text. The empty alt marks the picture as decoration,
  // which screen readers pass over.
  return (
    <PopupVertical>
      <PopupVertical.Body className={styles.body}>
        <img src={emergencyCallsWarningImage} alt="" width="200" height="200" />
        <PopupVertical.Heading className={styles.title}>
          <FormattedMessage id="Modals.EmergencyCallsWarning.title" />
        </PopupVertical.Heading>
        <p className={styles.text}>
          <FormattedMessage id="Modals.EmergencyCallsWarning.content" />
        </p>
        <div className={styles.actions}>
          <Button size="large" onClick={() => close()}>
            <FormattedMessage id="Modals.EmergencyCallsWarning.button_title" />
          </Button>
        </div>
      </PopupVertical.Body>
    </PopupVertical>
  );
}
