/*
 * Runs the chosen operation, reads its outcome from the store, and turns that into a toast and a
 * boolean. The operations catch their own failures, so the status they leave is what tells success
 * from failure.
 */
import { showErrorToast, showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { translate } from '../../intl.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import type { AppThunk } from '../../store/types.ts';
import { blockPhoneNumber, unblockPhoneNumber } from './operations.ts';
import { selectPrivacyStatuses } from './selectors.ts';
import { setBlockNumberStatus, setUnblockNumberStatus } from './state.ts';

/**
 * The keys also form the status names and the translation keys, so a new entry needs those too.
 */
const CHANGES = {
  block: { run: blockPhoneNumber, setStatus: setBlockNumberStatus },
  unblock: { run: unblockPhoneNumber, setStatus: setUnblockNumberStatus },
};

/** Blocks or unblocks a number at the user's wish, shows the outcome in a toast, and resolves to whether it worked. */
export const changeNumberBlock =
  (phoneNumber: string, change: keyof typeof CHANGES): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { run, setStatus } = CHANGES[change];
    await dispatch(run(phoneNumber));
    const hasSucceeded = selectPrivacyStatuses(getState())[`${change}Number`] === RequestStatus.SUCCEEDED;
    // Comes after the outcome is read, as it overwrites that status.
    dispatch(setStatus(RequestStatus.IDLE));

    const showToast = hasSucceeded ? showSuccessToast : showErrorToast;
    // A successful block gives 'Settings.Blocked.Notifications.block_success'; the const assertion
    // keeps the literal type.
    const text = `Settings.Blocked.Notifications.${change}_${hasSucceeded ? 'success' : 'error'}` as const;
    showToast({ heading: translate(`${text}_title`), message: translate(`${text}_description`) });
    return hasSucceeded;
  };
