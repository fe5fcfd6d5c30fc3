import { useEffect } from 'react';
import { LOCAL_STORAGE_KEYS, SESSION_STORAGE_KEYS } from '#core/constants/storageKeys.ts';
import { refreshActiveTab } from '#core/interface/browser-tabs/operations.ts';
import { removeWindowKeys } from '#core/session/logout.ts';
import {
  loadAdvancedMediaConstraintsEnabled,
  loadHdCodecEnabled,
  loadIncomingRingtoneDisabled,
} from '#core/sip/capabilities.ts';
import { selectIsCallInProgress } from '#core/sip/selectors.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import type { AppDispatch, AppThunk } from '#core/store/types.ts';

/** Somebody signed in or out in another window. This one does not follow during a call, which would end. */
const followSession = (): AppThunk => (_dispatch, getState) => {
  if (selectIsCallInProgress(getState())) return;
  removeWindowKeys();
  window.location.reload();
};

/** What to do when another window has changed the value of a key. */
const FOLLOW_CHANGE: Partial<Record<string, () => Parameters<AppDispatch>[0]>> = {
  [LOCAL_STORAGE_KEYS.BROWSER_TABS_ACTIVE_ID]: refreshActiveTab,
  [SESSION_STORAGE_KEYS.BROWSER_TABS_CURRENT_ID]: refreshActiveTab,
  [LOCAL_STORAGE_KEYS.ACCESS_TOKEN]: followSession,
  [LOCAL_STORAGE_KEYS.SIP_CALLS_INCOMING_RINGTONE_DISABLED]: loadIncomingRingtoneDisabled,
  [LOCAL_STORAGE_KEYS.SIP_CALLS_WEBRTC_ADVANCED_MEDIA_CONSTRAINTS_ENABLED]: loadAdvancedMediaConstraintsEnabled,
  [LOCAL_STORAGE_KEYS.SIP_CALLS_WEBRTC_HD_CODEC_ENABLED]: loadHdCodecEnabled,
};

/** Keeps several windows of the program in step. */
export function useStorageEventsSync(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const onStorage = ({ key }: StorageEvent) => {
      const follow = FOLLOW_CHANGE[key ?? ''];
      if (follow) dispatch(follow());
    };
    window.addEventListener('storage', onStorage);
    return () => window.removeEventListener('storage', onStorage);
  }, [dispatch]);
}
