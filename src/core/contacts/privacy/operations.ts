import { isAnswerLost } from '../../http/lostAnswer.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import { askForCurrent } from '../../store/staleAnswers.ts';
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

/** No push tells of a number that is blocked, so the list is read, and read again if the user changes it meanwhile. */
export const refreshBlockedNumbers =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { privacyService }) => {
    const readKnown = () => selectBlockedNumbers(getState());
    dispatch(setBlockedNumbers(await askForCurrent(readKnown, privacyService.fetchBlockedNumbers)));
    dispatch(setFetchBlockedNumbersStatus(RequestStatus.SUCCEEDED));
  };

/** A failure reaches the caller. */
export const loadBlockedNumbers = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(setFetchBlockedNumbersStatus(RequestStatus.LOADING));
  try {
    await dispatch(refreshBlockedNumbers());
  } catch (error) {
    dispatch(setFetchBlockedNumbersStatus(RequestStatus.FAILED));
    throw error;
  }
};

/** If the answer is lost, the list tells whether the service has made the change. */
const setNumberBlocked =
  (phoneNumber: string, blocked: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState, { privacyService }) => {
    const setStatus = blocked ? setBlockNumberStatus : setUnblockNumberStatus;
    const listed = selectBlockedNumbers(getState());
    dispatch(setStatus(RequestStatus.LOADING));
    try {
      await privacyService.blockNumber({ phoneNumber, blocked });
      const isOvertaken = selectBlockedNumbers(getState()) !== listed;
      dispatch(blocked ? addBlockedNumber(phoneNumber) : removeBlockedNumber(phoneNumber));
      // The user may have changed the same number since, and been answered first.
      if (isOvertaken) dispatch(refreshBlockedNumbers()).catch(() => {});
      dispatch(setStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      if (isAnswerLost(error)) await dispatch(refreshBlockedNumbers()).catch(() => {});
      const isDone = selectIsNumberBlocked(phoneNumber)(getState()) === blocked;
      dispatch(setStatus(isDone ? RequestStatus.SUCCEEDED : RequestStatus.FAILED));
    }
  };

/** Never fails: screens tell of the outcome by the status. */
export const blockPhoneNumber = (phoneNumber: string) => setNumberBlocked(phoneNumber, true);

/** Never fails: screens tell of the outcome by the status. */
export const unblockPhoneNumber = (phoneNumber: string) => setNumberBlocked(phoneNumber, false);
