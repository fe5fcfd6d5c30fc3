/*
 * A button that opens the modal for a new card, unless the user already has as many cards as
 * allowed. The number of cards comes from the store, and whether the modal is open is local state.
 * The return path is stored just before opening, and ModalAddCreditCard clears it again when it
 * closes.
 */
import { useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { glyphs } from '#components/icon/glyphs.ts';
import { storeCheckoutCallbackPath } from '#core/billing/checkout/callbackPath.ts';
import { selectCreditCardList } from '#core/billing/credit-cards/selectors.ts';
import { PURCHASE_CONSTANTS } from '#core/constants/limits.ts';
import type { AppRoute } from '#core/constants/routes.ts';
import { translate } from '#core/intl.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { classNames } from '#ui/classNames.ts';
import { ModalAddCreditCard } from './add-card/ModalAddCreditCard.tsx';
import styles from './CreditCardAddNew.module.css';
import { showCardErrorToast } from './cardErrorToast.ts';

type Props = {
  /** The page to which a browser comes back from the confirmation. */
  callbackRoute: AppRoute;
  /**
   * With `false` the number of cards is not checked at all.
   */
  hasAddCreditCardLimit?: boolean;
  className?: string;
};

/** A tile of the size of a card. The page around it needs `useAddCreditCardReturn`. */
export function CreditCardAddNew({ callbackRoute, hasAddCreditCardLimit = true, className }: Props) {
  const cardCount = useAppSelector(selectCreditCardList).length;
  const [isOpen, setIsOpen] = useState(false);

  // A user who is exactly at the limit is refused, since the new card would be one too many.
  // Nothing is stored in that case.
  function open() {
    if (hasAddCreditCardLimit && cardCount >= PURCHASE_CONSTANTS.CREDIT_CARDS_LIMIT) {
      showCardErrorToast(translate('Purchase.Notifications.error_description_too_many_cards'));
      return;
    }
    // Must be in place before the confirmation, which may take the browser away from this page.
    storeCheckoutCallbackPath(callbackRoute);
    setIsOpen(true);
  }

  return (
    <>
      <button type="button" className={classNames(styles.tile, className)} onClick={open}>
        <glyphs.ADD className={styles.icon} />
        <FormattedMessage id="Purchase.CreditCard.button_add_new_card" />
      </button>
      <ModalAddCreditCard isOpen={isOpen} onRequestClose={() => setIsOpen(false)} />
    </>
  );
}
