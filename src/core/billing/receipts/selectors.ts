/*
 * Reads the load status and the data from the receipts slice.
 */
import type { RootState } from '../../store/rootReducer.ts';

export const selectReceiptsStatus = (state: RootState) => state.receipts.statuses.getReceiptsList;
export const selectReceiptsData = (state: RootState) => state.receipts.data;
