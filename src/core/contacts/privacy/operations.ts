import { isAnswerLost } from '../../http/lostAnswer.ts';
import { askForCurrent } from '../../store/paging.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import type { AppThunk } from '../../store/types.ts';
import { selectBlockedNumbers, selectIsNumberBlocked } from './selectors.ts';
import {
  addBlockedNumber,
  removeBlockedNumber,
  setBlockedNumbers,
  setBlockNumberStatus,
  setFetchBlockedNumbersStatus,
  setUnblockNumberStatus,
} from './state.ts';

/** A failure reaches the caller. */
export const loadBlockedNumbers =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { privacyService }) => {
    dispatch(setFetchBlockedNumbersStatus(RequestStatus.LOADING));
    try {
      const readKnown = () => selectBlockedNumbers(getState());
      dispatch(setBlockedNumbers(await askForCurrent(readKnown, privacyService.fetchBlockedNumbers)));
      dispatch(setFetchBlockedNumbersStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      dispatch(setFetchBlockedNumbersStatus(RequestStatus.FAILED));
      throw error;
    }
  };

/** No push tells of this change: if its answer is lost, the list is read again. */
const setNumberBlocked =
  (phoneNumber: string, blocked: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState, { privacyService }) => {
    const setStatus = blocked ? setBlockNumberStatus : setUnblockNumberStatus;
    dispatch(setStatus(RequestStatus.LOADING));
    try {
      await privacyService.blockNumber({ phoneNumber, blocked });
      dispatch(blocked ? addBlockedNumber(phoneNumber) : removeBlockedNumber(phoneNumber));
      dispatch(setStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      const list = isAnswerLost(error) && (await privacyService.fetchBlockedNumbers().catch(() => undefined));
      if (list) dispatch(setBlockedNumbers(list));
      const isDone = list && selectIsNumberBlocked(phoneNumber)(getState()) === blocked;
      dispatch(setStatus(isDone ? RequestStatus.SUCCEEDED : RequestStatus.FAILED));
    }
  };

/** Never fails: screens tell of the outcome by the status. */
export const blockPhoneNumber = (phoneNumber: string) => setNumberBlocked(phoneNumber, true);

/** Never fails: screens tell of the outcome by the status. */
export const unblockPhoneNumber = (phoneNumber: string) => setNumberBlocked(phoneNumber, false);
