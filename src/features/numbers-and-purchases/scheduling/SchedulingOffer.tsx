/*
 * Draws a popup with a picture, a heading, a text and two buttons, whose wording the caller picks
 * by message id. Both buttons close the surrounding modal instance, and only the confirming one
 * then calls back to the caller. The component keeps no state of its own, so what follows an
 * acceptance is up to whoever renders it.
 */
import type { ReactNode } from 'react';
import { FormattedMessage } from 'react-intl';
import styles from '#components/modals/dialogWithDrawing.module.css';
import type { MessageId } from '#core/intl.ts';
import { useModalInstance } from '#core/modals/ModalInstance.ts';
import { Button } from '#ui/button/Button.tsx';
import { classNames } from '#ui/classNames.ts';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';

type Action = { textId: MessageId; testId: string };

type Props = {
  drawing: ReactNode;
  titleId: MessageId;
  descriptionId: MessageId;
  confirm: Action;
  dismiss: Action;
  /** Runs after the dialog has closed. */
  onConfirm: () => void;
};

/** The card of the paywall, the promotion and the announcement. */
export function SchedulingOffer({ drawing, titleId, descriptionId, confirm, dismiss, onConfirm }: Props) {
  const { close } = useModalInstance();
  // `close` is called before `onConfirm`, which keeps the order promised in `Props`. If the
  // callback throws, the dialog has already been told to close.
  const accept = () => {
    close();
    onConfirm();
  };

  return (
    <PopupVertical>
      <PopupVertical.Body className={styles.body}>
        {drawing}
        <PopupVertical.Heading className={styles.title}>
          <FormattedMessage id={titleId} />
        </PopupVertical.Heading>
        <p className={styles.text}>
          <FormattedMessage id={descriptionId} />
        </p>
        <div className={classNames(styles.actions, styles.fullWidth)}>
          <Button size="large" testId={confirm.testId} onClick={accept}>
            <FormattedMessage id={confirm.textId} />
          </Button>
          <Button size="large" variant="ghost" colorScheme="black" testId={dismiss.testId} onClick={() => close()}>
            <FormattedMessage id={dismiss.textId} />
          </Button>
        </div>
      </PopupVertical.Body>
    </PopupVertical>
  );
}
