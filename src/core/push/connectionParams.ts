import { LOCAL_STORAGE_KEYS } from '../constants/storageKeys.ts';
import { isSessionLost } from '../http/lostSession.ts';
import { selectAuthenticationStatuses } from '../session/selectors.ts';
import { PUSH_SETTINGS } from '../settings.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import type { RootState } from '../store/rootReducer.ts';
import { selectUserId } from '../user/selectors.ts';

/** Gives what this device needs to receive pushes: its own channel, and a key that can be renewed. */
export function readPushConnectionParams(state: RootState) {
  const pubNubSubscribeKey = PUSH_SETTINGS.SUBSCRIBE_KEY;
  const pubNubAuthKey = isSessionLost() ? '' : (localStorage.getItem(LOCAL_STORAGE_KEYS.AUTH_KEY) ?? '');
  const userDeviceId = localStorage.getItem(LOCAL_STORAGE_KEYS.USER_DEVICE_ID) ?? '';
  const pubNubUserId = selectUserId(state);
  const isRenewing = selectAuthenticationStatuses(state).statusRenewAuthKey !== RequestStatus.IDLE;
  return {
    pubNubSubscribeKey,
    pubNubAuthKey,
    pubNubUserId,
    pubNubChannel: `zelvo${pubNubUserId}-mc.${userDeviceId}`,
    shouldPubNubInit:
      !isRenewing && [pubNubSubscribeKey, pubNubAuthKey, userDeviceId, pubNubUserId].every((value) => value !== ''),
  };
}

export type PushConnectionParams = ReturnType<typeof readPushConnectionParams>;
