/*
 * Modal that puts the balance above a calculator, with a footer that either closes it or goes on
 * to buying credits. Whether it is open is up to the parent: the modal keeps no state and asks to
 * be closed through `onClose`. Buying closes this modal, starts a load of the credits and opens
 * the purchase modal.
 */
import { FormattedMessage } from 'react-intl';
import { loadCredits } from '#core/billing/credits/operations.ts';
import { ModalId } from '#core/modals/modalIds.ts';
import { showModal } from '#core/modals/modalStackStore.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { Button } from '#ui/button/Button.tsx';
import { Modal } from '#ui/modal/Modal.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { CreditsCalculator } from './CreditsCalculator.tsx';
import { CreditsOverview } from './CreditsOverview.tsx';
import styles from './ModalsCreditsOverview.module.css';

type Props = { isOpen: boolean; onClose: () => void };

/** Shows the balance, and what it buys between two countries. */
export default function ModalsCreditsOverview({ isOpen, onClose }: Props) {
  const dispatch = useAppDispatch();

  // Neither promise is awaited, so the purchase modal is requested at once, without waiting for
  // the credits to load.
  function buyCredits() {
    onClose();
    void dispatch(loadCredits());
    // The user came here by choice, not from an action that lacked credits, hence `false`.
    void showModal(ModalId.PURCHASE_CREDITS, { notEnoughCreditsForAction: false });
  }

  return (
    <Modal isOpen={isOpen} onClose={onClose}>
      <PopupVertical className={styles.card}>
        <PopupVertical.Header className={styles.header}>
          <PopupVertical.Heading>
            <FormattedMessage id="Modals.CreditsOverview.title" />
          </PopupVertical.Heading>
        </PopupVertical.Header>
        <PopupVertical.Body className={styles.content}>
          <CreditsOverview />
          <CreditsCalculator />
        </PopupVertical.Body>
        <PopupVertical.Footer>
          <Button variant="ghost" colorScheme="black" size="large" onClick={onClose}>
            <FormattedMessage id="Modals.CreditsOverview.button_cancel" />
          </Button>
          <Button size="large" onClick={buyCredits}>
            <FormattedMessage id="Modals.CreditsOverview.button_buy_credits" />
          </Button>
        </PopupVertical.Footer>
      </PopupVertical>
    </Modal>
  );
}
