import { showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { translate } from '../../intl.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import type { AppThunk } from '../../store/types.ts';
import { findDefaultCreditCard } from '../credit-cards/cardRules.ts';
import { fetchCreditCards } from '../credit-cards/operations.ts';
import { selectCreditCardList, selectCreditCardsStatus } from '../credit-cards/selectors.ts';
import { PaymentMethodType } from '../credit-cards/types.ts';
import { restoreListedRenewalPlan } from '../purchase/operations.ts';
import { selectSelectedPaymentMethod } from './selectors.ts';
import { type SelectedPaymentMethod, setPurchaseFlowStatus, setSelectedPaymentMethod } from './state.ts';

/** Selects how to pay. A renewal price that held for the country of the previous card goes with that card. */
export const choosePaymentMethod =
  (method: SelectedPaymentMethod): AppThunk =>
  (dispatch, getState) => {
    const previous = selectSelectedPaymentMethod(getState());
    if (previous?.type === method.type && previous.id === method.id) return;
    dispatch(restoreListedRenewalPlan());
    dispatch(setSelectedPaymentMethod(method));
  };

/** Selects a saved card. Without an id, it selects paying by card, but no card yet. */
export const chooseCreditCard = (id: string | undefined) =>
  choosePaymentMethod({ type: PaymentMethodType.CREDIT_CARD, id });

/**
 * Loads the cards if they are not there, and selects the default card unless a card or the wallet is selected already.
 * If the cards cannot be loaded, it selects paying by card, so that the page offers to add one.
 */
export const initialisePaymentMethod = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const hasCardList = () => selectCreditCardsStatus(getState()) === RequestStatus.SUCCEEDED;
  const setStatus = (status: RequestStatus) => dispatch(setPurchaseFlowStatus('initialisePaymentMethod', status));

  setStatus(RequestStatus.LOADING);
  const cards = hasCardList() ? selectCreditCardList(getState()) : (await dispatch(fetchCreditCards())).creditCards;
  const defaultCard = findDefaultCreditCard(cards);
  const selected = selectSelectedPaymentMethod(getState());
  const isOpenChoice = !selected || (selected.type === PaymentMethodType.CREDIT_CARD && !selected.id);
  if (isOpenChoice && (defaultCard || !hasCardList())) dispatch(chooseCreditCard(defaultCard?.methodId));
  setStatus(hasCardList() ? RequestStatus.SUCCEEDED : RequestStatus.FAILED);
};

export const showCardAddedToast = () => showSuccessToast({ message: translate('General.credit_card_added') });

/** Takes up a card that the service has saved without a confirmation. It is the new default card. */
export const adoptSavedCard = (): AppThunk<Promise<void>> => async (dispatch) => {
  // The previous card must not stay selected, even if the new list never comes.
  dispatch(chooseCreditCard(undefined));
  showCardAddedToast();
  const { creditCards } = await dispatch(fetchCreditCards());
  dispatch(chooseCreditCard(findDefaultCreditCard(creditCards)?.methodId));
};
