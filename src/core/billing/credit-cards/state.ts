import { RequestStatus } from '../../store/requestStatus.ts';
import type { CreditCardInfo } from './types.ts';

export type CreditCardsState = { status: RequestStatus; data: CreditCardInfo[] };

export type CreditCardsAction =
  { type: 'CREDITCARDS_SET_STATUS'; status: RequestStatus } | { type: 'CREDITCARDS_SET_DATA'; data: CreditCardInfo[] };

export const setCreditCardsStatus = (status: RequestStatus): CreditCardsAction => ({
  type: 'CREDITCARDS_SET_STATUS',
  status,
});
export const setCreditCards = (data: CreditCardInfo[]): CreditCardsAction => ({ type: 'CREDITCARDS_SET_DATA', data });

const initialState: CreditCardsState = { status: RequestStatus.IDLE, data: [] };

export function creditCardsReducer(state = initialState, action: CreditCardsAction): CreditCardsState {
  switch (action.type) {
    case 'CREDITCARDS_SET_STATUS':
      return { ...state, status: action.status };
    case 'CREDITCARDS_SET_DATA':
      return { ...state, data: action.data };
    default:
      return state;
  }
}
