import { RequestStatus, withStatuses } from '../../store/requestStatus.ts';

export type PrivacyState = {
  /** The numbers are in the service's own format. */
  blockedNumbers: string[];
  statuses: Record<'fetchBlockedNumbers' | 'blockNumber' | 'unblockNumber', RequestStatus>;
};

export type PrivacyAction =
  | { type: 'PRIVACY_SET_BLOCKED_NUMBERS'; data: string[] }
  | { type: 'PRIVACY_ADD_BLOCKED_NUMBER'; number: string }
  | { type: 'PRIVACY_REMOVE_BLOCKED_NUMBER'; number: string }
  | { type: 'PRIVACY_SET_STATUS_FETCH_BLOCKED_NUMBERS'; status: RequestStatus }
  | { type: 'PRIVACY_SET_STATUS_BLOCK_NUMBER'; status: RequestStatus }
  | { type: 'PRIVACY_SET_STATUS_UNBLOCK_NUMBER'; status: RequestStatus };

export const setBlockedNumbers = (data: string[]): PrivacyAction => ({ type: 'PRIVACY_SET_BLOCKED_NUMBERS', data });
export const addBlockedNumber = (number: string): PrivacyAction => ({ type: 'PRIVACY_ADD_BLOCKED_NUMBER', number });
export const removeBlockedNumber = (number: string): PrivacyAction => ({
  type: 'PRIVACY_REMOVE_BLOCKED_NUMBER',
  number,
});
export const setFetchBlockedNumbersStatus = (status: RequestStatus): PrivacyAction => ({
  type: 'PRIVACY_SET_STATUS_FETCH_BLOCKED_NUMBERS',
  status,
});
export const setBlockNumberStatus = (status: RequestStatus): PrivacyAction => ({
  type: 'PRIVACY_SET_STATUS_BLOCK_NUMBER',
  status,
});
export const setUnblockNumberStatus = (status: RequestStatus): PrivacyAction => ({
  type: 'PRIVACY_SET_STATUS_UNBLOCK_NUMBER',
  status,
});

const initialState: PrivacyState = {
  blockedNumbers: [],
  statuses: {
    fetchBlockedNumbers: RequestStatus.IDLE,
    blockNumber: RequestStatus.IDLE,
    unblockNumber: RequestStatus.IDLE,
  },
};

export function privacyReducer(state = initialState, action: PrivacyAction): PrivacyState {
  switch (action.type) {
    case 'PRIVACY_SET_BLOCKED_NUMBERS':
      return { ...state, blockedNumbers: action.data };
    case 'PRIVACY_ADD_BLOCKED_NUMBER':
      return { ...state, blockedNumbers: [...new Set([...state.blockedNumbers, action.number])] };
    case 'PRIVACY_REMOVE_BLOCKED_NUMBER':
      return { ...state, blockedNumbers: state.blockedNumbers.filter((number) => number !== action.number) };
    case 'PRIVACY_SET_STATUS_FETCH_BLOCKED_NUMBERS':
      return withStatuses(state, { fetchBlockedNumbers: action.status });
    case 'PRIVACY_SET_STATUS_BLOCK_NUMBER':
      return withStatuses(state, { blockNumber: action.status });
    case 'PRIVACY_SET_STATUS_UNBLOCK_NUMBER':
      return withStatuses(state, { unblockNumber: action.status });
    default:
      return state;
  }
}
