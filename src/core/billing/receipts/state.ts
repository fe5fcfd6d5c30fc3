/*
 * Stores the loaded receipts beside the status of their request. The two have separate actions, so
 * `fetchReceiptsList` sets the status to loading, stores the data and then reports success.
 */
import { RequestStatus } from '../../store/requestStatus.ts';
import type { ReceiptsData } from './types.ts';

export type ReceiptsState = {
  statuses: { getReceiptsList: RequestStatus };
  data: ReceiptsData;
};

export type ReceiptsAction =
  | { type: 'RECEIPTS_SET_STATUS_GET_RECEIPTS_LIST'; status: RequestStatus }
  | { type: 'RECEIPTS_SET_DATA_RECEIPTS_LIST'; data: ReceiptsData };

export const setReceiptsStatus = (status: RequestStatus): ReceiptsAction => ({
  type: 'RECEIPTS_SET_STATUS_GET_RECEIPTS_LIST',
  status,
});
export const setReceiptsData = (data: ReceiptsData): ReceiptsAction => ({
  type: 'RECEIPTS_SET_DATA_RECEIPTS_LIST',
  data,
});

/**
 * The empty parts let readers use `data` before the first load without checking that it exists.
 */
const initialState: ReceiptsState = {
  statuses: { getReceiptsList: RequestStatus.IDLE },
  data: { categories: [], userOffer: {}, userCredits: {} },
};

export function receiptsReducer(state = initialState, action: ReceiptsAction): ReceiptsState {
  switch (action.type) {
    case 'RECEIPTS_SET_STATUS_GET_RECEIPTS_LIST':
      // Leaves `data` alone, so receipts from an earlier load remain while a new one runs or after
      // it fails.
      return { ...state, statuses: { getReceiptsList: action.status } };
    case 'RECEIPTS_SET_DATA_RECEIPTS_LIST':
      // Replaces the earlier receipts as a whole; nothing is merged.
      return { ...state, data: action.data };
    default:
      return state;
  }
}
