/*
 * Shows the selected card, a way to add another and, when there is a real choice, a button that
 * opens the picker. A pick is dispatched to the store, and the new card comes back through the
 * selectedId prop, so the only state kept here is whether the picker is open.
 */
import { useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { TextButton } from '#components/buttons/TextButton.tsx';
import { selectCreditCardList, selectValidCreditCards } from '#core/billing/credit-cards/selectors.ts';
import { chooseCreditCard } from '#core/billing/purchase-flow/operations.ts';
import type { AppRoute } from '#core/constants/routes.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { CreditCardAddNew } from '../../payments/CreditCardAddNew.tsx';
import { SavedCreditCard } from '../../payments/SavedCreditCard.tsx';
import { ModalsSelectCreditCard } from './ModalsSelectCreditCard.tsx';
import styles from './PaymentCreditCardManagement.module.css';

type Props = { selectedId: string | undefined; callbackRoute: AppRoute };

/** Shows the card that will pay, and the ways to another one. */
export function PaymentCreditCardManagement({ selectedId, callbackRoute }: Props) {
  const dispatch = useAppDispatch();
  // Searched in the full list rather than among the valid cards, so a selected card that is not
  // one of those is still shown. With no id, or one that is not in the list, no card is drawn and
  // only the way to add one remains.
  const selectedCard = useAppSelector(selectCreditCardList).find(({ methodId }) => methodId === selectedId);
  // Feeds both the number on the button and the picker, so the two agree. With fewer than 2 valid
  // cards there is nothing to switch to, and the button is left out.
  const validCards = useAppSelector(selectValidCreditCards);
  const [isPickerOpen, setIsPickerOpen] = useState(false);

  return (
    <>
      {validCards.length >= 2 && (
        <TextButton className={styles.showAll} onClick={() => setIsPickerOpen(true)}>
          <FormattedMessage id="Purchase.CreditCardManagement.button_show_all_cards" /> ({validCards.length})
        </TextButton>
      )}
      <div className={styles.cards}>
        {selectedCard && <SavedCreditCard card={selectedCard} size="small" isSelected />}
        <CreditCardAddNew callbackRoute={callbackRoute} hasAddCreditCardLimit={false} className={styles.addNew} />
      </div>
      <ModalsSelectCreditCard
        isOpen={isPickerOpen}
        cards={validCards}
        selectedId={selectedId}
        onSelect={(methodId) => dispatch(chooseCreditCard(methodId))}
        onClose={() => setIsPickerOpen(false)}
      />
    </>
  );
}
