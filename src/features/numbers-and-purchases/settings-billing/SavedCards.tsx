/*
 * Loads the saved cards into the store on each mount and lists them, next to a control for adding
 * one. The request status in the store decides what shows: skeletons while loading, a toast after
 * a failure, and a retry warning as well if there are no cards to show. Each card dispatches its
 * own removal or change of default, and the list is read from the store again.
 */
import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { useIntl } from 'react-intl';
import { PageSettingsRetryWarning } from '#components/page-settings/PageSettingsRetryWarning.tsx';
import { isCreditCardExpired } from '#core/billing/credit-cards/cardRules.ts';
import { deleteCreditCard, fetchCreditCards, setAsDefaultCreditCard } from '#core/billing/credit-cards/operations.ts';
import { selectCreditCardsStatus, selectSortedCreditCards } from '#core/billing/credit-cards/selectors.ts';
import type { CreditCardInfo } from '#core/billing/credit-cards/types.ts';
import { AppRoute } from '#core/constants/routes.ts';
import { translate } from '#core/intl.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { showErrorToast, showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { CreditCardAddNew } from '../payments/CreditCardAddNew.tsx';
import { CreditCardLoading } from '../payments/CreditCardLoading.tsx';
import { SavedCreditCard } from '../payments/SavedCreditCard.tsx';
import styles from './SavedCards.module.css';

export function SavedCards({ isSavingCard }: { isSavingCard: boolean }) {
  const dispatch = useAppDispatch();
  const status = useAppSelector(selectCreditCardsStatus);
  const cards = useAppSelector(selectSortedCreditCards);

  // As an effect event this reads the current `isSavingCard` without making it a dependency.
  // Otherwise a change of that flag alone would run the effect again and could repeat the toast.
  const tellFailure = useEffectEvent(() => {
    // A card that could not be added has its own message.
    if (isSavingCard) return;
    showErrorToast({ heading: translate('Notifications.Toast.title_error'), message: translate('Errors.oops') });
  });
  // Tells this mount's first effect run from later ones. If the status is FAILED at mount, the
  // first run only sends the request; the toast comes when the status has changed and returns to
  // FAILED.
  const hasAsked = useRef(false);
  useLayoutEffect(() => {
    // Other devices change the cards too, so each visit loads them anew. It does not tell of the failure of an earlier one.
    if (!hasAsked.current) void dispatch(fetchCreditCards());
    else if (status === RequestStatus.FAILED) tellFailure();
    // Has to come after the check: set before it, the first run would skip the request.
    hasAsked.current = true;
  }, [dispatch, status]);

  return (
    <>
      {status === RequestStatus.FAILED && cards.length === 0 && (
        <PageSettingsRetryWarning onClickRetry={() => dispatch(fetchCreditCards())} />
      )}
      <div className={styles.cards}>
        {status === RequestStatus.LOADING ? (
          <CreditCardLoading skeletonCount={cards.length} />
        ) : (
          cards.map((card) => <SavedCard key={card.methodId} card={card} />)
        )}
        <CreditCardAddNew callbackRoute={AppRoute.SETTINGS_BILLING} hasAddCreditCardLimit />
      </div>
    </>
  );
}

function SavedCard({ card }: { card: CreditCardInfo }) {
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  const { methodId: paymentMethodId, expiryMonth: month, expiryYear: year } = card;

  const remove = {
    children: formatMessage({ id: 'Purchase.CreditCard.button_remove_card' }),
    onClick: async () => {
      const { isFailure } = await dispatch(deleteCreditCard({ paymentMethodId }));
      if (!isFailure) showSuccessToast({ message: translate('General.credit_card_removed') });
    },
  };
  const setAsDefault = {
    children: formatMessage({ id: 'Purchase.CreditCard.button_set_as_default' }),
    onClick: () => dispatch(setAsDefaultCreditCard({ paymentMethodId })),
  };
  // An expired card can only be removed, not made the default. The card that is the default now
  // gets no actions at all, expired or not.
  const actions = isCreditCardExpired({ month, year }) ? [remove] : [remove, setAsDefault];

  return <SavedCreditCard card={card} size="small" actions={card.default ? [] : actions} />;
}
