import { createSelector } from '../../sessionMemo.ts';
import type { RootState } from '../../store/rootReducer.ts';
import { filterValidCreditCards, findDefaultCreditCard, sortCreditCards } from './cardRules.ts';

export const selectCreditCardsState = (state: RootState) => state.creditCards;
export const selectCreditCardList = (state: RootState) => state.creditCards.data;
export const selectCreditCardsStatus = (state: RootState) => state.creditCards.status;

export const selectSortedCreditCards = createSelector([selectCreditCardList], sortCreditCards);
export const selectValidCreditCards = createSelector([selectSortedCreditCards], filterValidCreditCards);
export const selectDefaultCreditCard = createSelector([selectValidCreditCards], findDefaultCreditCard);
