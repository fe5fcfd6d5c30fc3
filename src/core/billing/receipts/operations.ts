import { RequestStatus } from '../../store/requestStatus.ts';
import type { AppThunk } from '../../store/types.ts';
import { setReceiptsData, setReceiptsStatus } from './state.ts';

/** Loads the receipts of all that was bought by card. A failure shows in the status only. */
export const fetchReceiptsList =
  (): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { purchaseService }) => {
    dispatch(setReceiptsStatus(RequestStatus.LOADING));
    try {
      dispatch(setReceiptsData(await purchaseService.getReceiptsList()));
      dispatch(setReceiptsStatus(RequestStatus.SUCCEEDED));
    } catch {
      dispatch(setReceiptsStatus(RequestStatus.FAILED));
    }
  };
