/*
 * Lets the user pick one of the saved cards in a dialog. The choice is kept in the dialog until it
 * is confirmed, and only then handed to the parent, so cancelling changes nothing. The outer
 * component controls the opening, and the inner one holds the choice and draws the list.
 */
import { useId, useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { ModalBody } from '#components/modals/ModalBody.tsx';
import { ModalCore } from '#components/modals/ModalCore.tsx';
import { ModalFooter } from '#components/modals/ModalFooter.tsx';
import { ModalHeader } from '#components/modals/ModalHeader.tsx';
import { ModalSize } from '#components/modals/ModalSize.ts';
import type { CreditCardInfo } from '#core/billing/credit-cards/types.ts';
import { padTwoDigits } from '#core/text.ts';
import { Button } from '#ui/button/Button.tsx';
import { renderCardBrandImage } from '#ui/credit-card/cardImages.tsx';
import { Dialog } from '#ui/modal-frame/Dialog.tsx';
import { Radio } from '#ui/radio/Radio.tsx';
import { SavedCreditCard } from '../../payments/SavedCreditCard.tsx';
import styles from './ModalsSelectCreditCard.module.css';

type ContentProps = {
  cards: CreditCardInfo[];
  /**
   * The card in use when the dialog opens, or undefined if there is none. It is only the starting
   * point of the choice.
   */
  selectedId: string | undefined;
  /**
   * Called on confirming, just before onClose, and not on cancelling.
   */
  onSelect: (methodId: string) => void;
  onClose: () => void;
};

/**
 * The choice lives in the content component, so it lasts only as long as ModalCore keeps that
 * component mounted.
 */
export function ModalsSelectCreditCard({ isOpen, ...content }: ContentProps & { isOpen: boolean }) {
  return (
    <ModalCore isOpen={isOpen} size={ModalSize.L} onRequestClose={content.onClose}>
      <ModalsSelectCreditCardContent {...content} />
    </ModalCore>
  );
}

function ModalsSelectCreditCardContent({ cards, selectedId, onSelect, onClose }: ContentProps) {
  const title = useIntl().formatMessage({ id: 'Purchase.CreditCardManagement.Modal.title' });
  // Joins the radio buttons into one group that is separate from any other on the page behind.
  const groupName = useId();
  // The initial value is read on the first render only; if selectedId changes while the content
  // stays mounted, the choice here does not move.
  const [chosenId, setChosenId] = useState(selectedId);

  // The check mirrors the disabled state of the button and also narrows chosenId to a string.
  // Confirming the card that was already selected still calls onSelect with its id.
  function confirm() {
    if (chosenId) onSelect(chosenId);
    onClose();
  }

  return (
    <Dialog>
      <ModalHeader title={title} />
      <ModalBody>
        <div role="radiogroup" aria-label={title} className={styles.cards}>
          {cards.map((card) => (
            <Radio
              key={card.methodId}
              name={groupName}
              colorScheme="b2c"
              className={styles.row}
              checked={card.methodId === chosenId}
              onChange={() => setChosenId(card.methodId)}
            >
              <CardDescription card={card} />
            </Radio>
          ))}
        </div>
      </ModalBody>
      <ModalFooter>
        <Button variant="ghost" colorScheme="black" size="large" onClick={onClose}>
          <FormattedMessage id="Purchase.CreditCardManagement.Modal.button_cancel" />
        </Button>
        <Button colorScheme="brand-b2c" size="large" disabled={!chosenId} onClick={confirm}>
          <FormattedMessage id="Purchase.CreditCardManagement.Modal.button_continue" />
        </Button>
      </ModalFooter>
    </Dialog>
  );
}

/**
 * Both pictures are hidden from assistive technology, so the text alone names the radio button:
 * the brand, four dots, the last digits and the expiry. Without those lines the cards could not be
 * told apart by a screen reader.
 */
function CardDescription({ card }: { card: CreditCardInfo }) {
  return (
    <>
      <span className={styles.brandTile} aria-hidden="true">
        {renderCardBrandImage(card.brand)}
      </span>
      <span className={styles.picture} aria-hidden="true">
        <SavedCreditCard card={card} />
      </span>
      <span className={styles.lines}>
        <span className={styles.number}>{`${card.brand} •••• ${card.last4}`}</span>
        <span>{`${padTwoDigits(card.expiryMonth)} / ${card.expiryYear}`}</span>
      </span>
    </>
  );
}
