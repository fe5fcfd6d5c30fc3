import { AnalyticsEvent } from '../../analytics/events.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import { askForCurrent } from '../../store/staleAnswers.ts';
import type { AppThunk } from '../../store/types.ts';
import { findDefaultCreditCard } from './cardRules.ts';
import { selectCreditCardList, selectNewCardSearch } from './selectors.ts';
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

/** Sends a change of the cards. The list, which is loaded again, tells what came of a change whose answer was lost. */
const changeCreditCards =
  <Outcome extends { isFailure: boolean }>(
    send: () => Promise<Outcome>,
    isDone: (cards: CreditCardInfo[], outcome: Outcome) => boolean,
  ): AppThunk<Promise<Outcome>> =>
  async (dispatch, getState) => {
    dispatch(setCreditCardsStatus(RequestStatus.LOADING));
    const outcome = await send();
    await dispatch(fetchCreditCards());
    const isFailure = outcome.isFailure && !isDone(selectCreditCardList(getState()), outcome);
    if (isFailure) dispatch(setCreditCardsStatus(RequestStatus.FAILED));
    return { ...outcome, isFailure };
  };

type ConfirmedCard = { sid: string; isDefaultCreditCard?: boolean; wallet: PaymentMethodType };

/**
 * Saves a card that its holder has confirmed. A saved card has its id even if the list cannot be loaded again. After a
 * lost answer it is the one that is new in the list.
 */
export const addCreditCard =
  (card: ConfirmedCard): AppThunk<Promise<{ paymentMethodId?: string }>> =>
  async (dispatch, getState, { purchaseService }) => {
    const findNewCard = selectNewCardSearch(getState());
    const isDone = (cards: CreditCardInfo[], { isLost = false }) => isLost && findNewCard(cards) !== undefined;
    const { isFailure, paymentMethodId } = await dispatch(
      changeCreditCards(() => purchaseService.addCreditCard(card), isDone),
    );
    if (isFailure) return {};
    return { paymentMethodId: paymentMethodId ?? findNewCard(selectCreditCardList(getState()))?.methodId };
  };

export const deleteCreditCard =
  (card: { paymentMethodId: string }): AppThunk<Promise<{ isFailure: boolean }>> =>
  async (dispatch, _getState, { purchaseService, analyticsService }) => {
    const isDone = (cards: CreditCardInfo[]) => cards.every(({ methodId }) => methodId !== card.paymentMethodId);
    const { isFailure } = await dispatch(changeCreditCards(() => purchaseService.deleteCreditCard(card), isDone));
    if (!isFailure) analyticsService.pushToDataLayer({ event: AnalyticsEvent.REMOVE_CREDIT_CARD_SUCCESS });
    return { isFailure };
  };

export const setAsDefaultCreditCard =
  (card: { paymentMethodId: string }): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { purchaseService }) => {
    const isDone = (cards: CreditCardInfo[]) => findDefaultCreditCard(cards)?.methodId === card.paymentMethodId;
    await dispatch(changeCreditCards(() => purchaseService.setAsDefaultCreditCard(card), isDone));
  };
