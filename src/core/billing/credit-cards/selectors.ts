import { createSelector } from '../../sessionMemo.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import type { RootState } from '../../store/rootReducer.ts';
import { filterValidCreditCards, findDefaultCreditCard, sortCreditCards } from './cardRules.ts';
import type { CreditCardInfo } from './types.ts';

export const selectCreditCardsState = (state: RootState) => state.creditCards;
export const selectCreditCardList = (state: RootState) => state.creditCards.data;
export const selectCreditCardsStatus = (state: RootState) => state.creditCards.status;

/** Gives a search for a card that is not known yet. Without a loaded list it finds none. */
export function selectNewCardSearch(state: RootState) {
  const isListKnown = selectCreditCardsStatus(state) === RequestStatus.SUCCEEDED;
  const knownIds = selectCreditCardList(state).map(({ methodId }) => methodId);
  return (cards: CreditCardInfo[]) => cards.find(({ methodId }) => isListKnown && !knownIds.includes(methodId));
}

export const selectSortedCreditCards = createSelector([selectCreditCardList], sortCreditCards);
export const selectValidCreditCards = createSelector([selectSortedCreditCards], filterValidCreditCards);
export const selectDefaultCreditCard = createSelector([selectValidCreditCards], findDefaultCreditCard);
