import { useEffect, useLayoutEffect, useState } from 'react';
import { describeOrder, type Order } from '#core/billing/checkout/notedOrder.ts';
import { selectCreditCardsStatus } from '#core/billing/credit-cards/selectors.ts';
import { setCreditCardsStatus } from '#core/billing/credit-cards/state.ts';
import { PaymentMethodType } from '#core/billing/credit-cards/types.ts';
import {
  chooseCreditCard,
  initialisePaymentMethod,
  showCardAddedToast,
} from '#core/billing/purchase-flow/operations.ts';
import { dismissPaymentErrorToast } from '#core/billing/purchase-flow/paymentErrors.ts';
import { selectSelectedPaymentMethod } from '#core/billing/purchase-flow/selectors.ts';
import { setSelectedPaymentMethod } from '#core/billing/purchase-flow/state.ts';
import type { Payment } from '#core/billing/purchase-flow/types.ts';
import type { AppRoute } from '#core/constants/routes.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { useEvent } from '#core/useEvent.ts';
import { useIsConfirmingCard } from '../payments/cardConfirmation.ts';
import { useAddCreditCardReturn } from '../payments/useAddCreditCardReturn.ts';
import { useGooglePay } from '../payments/useGooglePay.ts';

type Options = {
  route: AppRoute;
  /** What the page shows that it will charge. It is absent until the prices are loaded. */
  order: Order | undefined;
  arePricesLoading: boolean;
  /** Asks for the prices anew, which sets `arePricesLoading` at once. */
  loadPrices: () => void;
  /** The amount on the wallet's sheet, if that is not the price of the order. */
  walletAmount?: number;
  /** A payment is unanswered, or its success still shows. */
  isLocked: boolean;
  /** Sends the order, and tells the user the outcome. */
  pay: (payment: Payment) => void;
};

type AddedCard = { payment: Payment; notedOrder: string | null };

/**
 * Lets the user of a purchase page choose how to pay, confirm a new card, and pay. The page must keep it mounted while
 * it shows a spinner or an error.
 */
export function usePurchase({ route, order, arePricesLoading, loadPrices, walletAmount, isLocked, pay }: Options) {
  const dispatch = useAppDispatch();
  const method = useAppSelector(selectSelectedPaymentMethod);
  const areCardsLoading = useAppSelector(selectCreditCardsStatus) === RequestStatus.LOADING;
  const wallet = useGooglePay({ callbackRoute: route });
  const isConfirmingCard = useIsConfirmingCard();
  const [addedCard, setAddedCard] = useState<AddedCard>();
  const { isSavingCard } = useAddCreditCardReturn({
    order,
    onCardAdded(paymentMethodId, { addedAs, notedOrder }) {
      dispatch(chooseCreditCard(paymentMethodId));
      // The prices may have changed while the card holder was busy with the bank.
      loadPrices();
      setAddedCard({ payment: { paymentMethodId, addedAs }, notedOrder });
    },
  });

  useLayoutEffect(() => {
    dispatch(setSelectedPaymentMethod(null));
    // Other devices change the cards too, so each visit loads them anew.
    dispatch(setCreditCardsStatus(RequestStatus.IDLE));
  }, [dispatch]);
  // Saving a card loads the list too, and an older list must not arrive after that one.
  useEffect(() => {
    if (!isSavingCard) void dispatch(initialisePaymentMethod());
  }, [dispatch, isSavingCard]);

  /** A new card pays without a second click, but only for the order that the page showed before the confirmation. */
  const payWithAddedCard = useEvent(({ payment, notedOrder }: AddedCard) => {
    setAddedCard(undefined);
    dismissPaymentErrorToast();
    if (order && describeOrder(order) === notedOrder && !isLocked) pay(payment);
    else showCardAddedToast();
  });
  useEffect(() => {
    if (addedCard && !arePricesLoading) payWithAddedCard(addedCard);
  }, [addedCard, arePricesLoading, payWithAddedCard]);

  const isAddingCard = wallet.isConfirmationUrlPending || isConfirmingCard || isSavingCard || addedCard !== undefined;
  const isBusy = isAddingCard || isLocked;
  const isWalletSelected = method?.type === PaymentMethodType.GOOGLE_PAY;
  const isReady = order !== undefined && !areCardsLoading && !wallet.isLoadingCheckoutPublicKey;

  function submit() {
    if (!isReady || isBusy) return;
    dismissPaymentErrorToast();
    if (isWalletSelected) void wallet.triggerGooglePay({ ...order, price: walletAmount ?? order.price });
    else if (method?.id) pay({ paymentMethodId: method.id });
  }

  return {
    route,
    submit,
    /** Prices, cards and the provider's key have come. */
    isReady,
    /** The choices must stay as they are until a card is confirmed or a payment is answered. */
    isBusy,
    hasPaymentMethod: isWalletSelected || method?.id !== undefined,
    isGooglePayAvailable: wallet.isGooglePayAvailable,
  };
}

export type Purchase = ReturnType<typeof usePurchase>;
