import { RequestStatus } from '../store/requestStatus.ts';
import type { AppThunk } from '../store/types.ts';
import { selectUserId } from '../user/selectors.ts';
import { completeLogin } from './completeLogin.ts';
import { createLoginDeviceInfo } from './deviceInfo.ts';
import { exchangeCodeApi } from './exchangeCodeApi.ts';
import { isLoggedIn } from './isLoggedIn.ts';
import { clearAccountData, endAccountWork, leaveSession } from './logout.ts';
import { setLoginStatus } from './state.ts';

/** Signs in the user for whom another site of the service got the code. Gives whether it worked; shows nothing. */
export const loginByExchangeCode =
  (code: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // The code may belong to another account than the one that is open.
    const isUserLoaded = Boolean(selectUserId(getState()));
    if (isUserLoaded) await endAccountWork();
    // The reset and the new status happen together, or the program would resume the old session in between.
    if (isUserLoaded || isLoggedIn()) dispatch(clearAccountData());
    dispatch(setLoginStatus(RequestStatus.LOADING));
    try {
      const { loginByCode } = exchangeCodeApi.endpoints;
      const device = createLoginDeviceInfo(getState());
      const answer = await dispatch(loginByCode.initiate({ code, device }, { track: false })).unwrap();
      await dispatch(completeLogin(answer));
      return true;
    } catch {
      if (isLoggedIn()) await dispatch(leaveWhateverHappens());
      dispatch(setLoginStatus(RequestStatus.FAILED));
      return false;
    }
  };

/** The keys of two accounts may be mixed now, so they must go, with or without the service. */
const leaveWhateverHappens = (): AppThunk<Promise<void>> => (dispatch) =>
  dispatch(leaveSession()).catch(() => dispatch(leaveSession({ shouldCallLogoutAPI: false })));
