import { RequestStatus } from '../../store/requestStatus.ts';
import type { AppThunk } from '../../store/types.ts';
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
  async (dispatch, _getState, { privacyService }) => {
    dispatch(setFetchBlockedNumbersStatus(RequestStatus.LOADING));
    try {
      dispatch(setBlockedNumbers(await privacyService.fetchBlockedNumbers()));
      dispatch(setFetchBlockedNumbersStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      dispatch(setFetchBlockedNumbersStatus(RequestStatus.FAILED));
      throw error;
    }
  };

/** Never fails: screens tell of the outcome by the status. */
export const blockPhoneNumber =
  (phoneNumber: string): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { privacyService }) => {
    dispatch(setBlockNumberStatus(RequestStatus.LOADING));
    try {
      await privacyService.blockNumber({ phoneNumber, blocked: true });
      dispatch(addBlockedNumber(phoneNumber));
      dispatch(setBlockNumberStatus(RequestStatus.SUCCEEDED));
    } catch {
      dispatch(setBlockNumberStatus(RequestStatus.FAILED));
    }
  };

/** Never fails: screens tell of the outcome by the status. */
export const unblockPhoneNumber =
  (phoneNumber: string): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { privacyService }) => {
    dispatch(setUnblockNumberStatus(RequestStatus.LOADING));
    try {
      await privacyService.blockNumber({ phoneNumber, blocked: false });
      dispatch(removeBlockedNumber(phoneNumber));
      dispatch(setUnblockNumberStatus(RequestStatus.SUCCEEDED));
    } catch {
      dispatch(setUnblockNumberStatus(RequestStatus.FAILED));
    }
  };
