import { AnalyticsEvent } from '../../analytics/events.ts';
import { askForCurrent } from '../../store/paging.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import type { AppThunk } from '../../store/types.ts';
import { selectCreditCardList } from './selectors.ts';
import { setCreditCards, setCreditCardsStatus } from './state.ts';
import type { CreditCardInfo, PaymentMethodType } from './types.ts';

/* None of these operations throws or shows a toast: a failure shows in the status of the list. */

/** Loads the saved cards. After a failure the result is empty. */
export const fetchCreditCards =
  (): AppThunk<Promise<{ creditCards: CreditCardInfo[] }>> =>
  async (dispatch, getState, { purchaseService }) => {
    dispatch(setCreditCardsStatus(RequestStatus.LOADING));
    const { isFailure, creditCards } = await askForCurrent(
      () => selectCreditCardList(getState()),
      purchaseService.fetchCreditCardsList,
    );
    if (!isFailure) dispatch(setCreditCards(creditCards));
    dispatch(setCreditCardsStatus(isFailure ? RequestStatus.FAILED : RequestStatus.SUCCEEDED));
    return { creditCards };
  };

/** Sends a change of the cards, and loads the list again if the service has accepted it. */
const changeCreditCards =
  <Outcome extends { isFailure: boolean }>(send: () => Promise<Outcome>): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    dispatch(setCreditCardsStatus(RequestStatus.LOADING));
    const outcome = await send();
    if (outcome.isFailure) dispatch(setCreditCardsStatus(RequestStatus.FAILED));
    else await dispatch(fetchCreditCards());
    return outcome;
  };

type ConfirmedCard = { sid: string; isDefaultCreditCard?: boolean; wallet: PaymentMethodType };

/** Saves a card that its holder has confirmed. A saved card has its id even if the list cannot be loaded again. */
export const addCreditCard =
  (card: ConfirmedCard): AppThunk<Promise<{ paymentMethodId?: string }>> =>
  async (dispatch, _getState, { purchaseService }) => {
    const { isFailure, paymentMethodId } = await dispatch(changeCreditCards(() => purchaseService.addCreditCard(card)));
    return isFailure ? {} : { paymentMethodId };
  };

export const deleteCreditCard =
  (card: { paymentMethodId: string }): AppThunk<Promise<{ isFailure: boolean }>> =>
  async (dispatch, _getState, { purchaseService, analyticsService }) => {
    const { isFailure } = await dispatch(changeCreditCards(() => purchaseService.deleteCreditCard(card)));
    if (!isFailure) analyticsService.pushToDataLayer({ event: AnalyticsEvent.REMOVE_CREDIT_CARD_SUCCESS });
    return { isFailure };
  };

export const setAsDefaultCreditCard =
  (card: { paymentMethodId: string }): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { purchaseService }) => {
    await dispatch(changeCreditCards(() => purchaseService.setAsDefaultCreditCard(card)));
  };
