import { useEffect, useState } from 'react';
import { LOCAL_STORAGE_KEYS, SESSION_STORAGE_KEYS } from '#core/constants/storageKeys.ts';
import { setLoadWhenFree, setSessionLost } from '#core/http/lostSession.ts';
import { cancelAllRequests } from '#core/http/requestSteps.ts';
import { refreshActiveTab } from '#core/interface/browser-tabs/operations.ts';
import { removeWindowKeys } from '#core/session/logout.ts';
import {
  loadAdvancedMediaConstraintsEnabled,
  loadHdCodecEnabled,
  loadIncomingRingtoneDisabled,
} from '#core/sip/capabilities.ts';
import { selectIsCallInProgress } from '#core/sip/selectors.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import type { AppDispatch } from '#core/store/types.ts';

/** What to do when another window has changed the value of a key. */
const FOLLOW_CHANGE: Partial<Record<string, () => Parameters<AppDispatch>[0]>> = {
  [LOCAL_STORAGE_KEYS.BROWSER_TABS_ACTIVE_ID]: refreshActiveTab,
  [SESSION_STORAGE_KEYS.BROWSER_TABS_CURRENT_ID]: refreshActiveTab,
  [LOCAL_STORAGE_KEYS.SIP_CALLS_INCOMING_RINGTONE_DISABLED]: loadIncomingRingtoneDisabled,
  [LOCAL_STORAGE_KEYS.SIP_CALLS_WEBRTC_ADVANCED_MEDIA_CONSTRAINTS_ENABLED]: loadAdvancedMediaConstraintsEnabled,
  [LOCAL_STORAGE_KEYS.SIP_CALLS_WEBRTC_HD_CODEC_ENABLED]: loadHdCodecEnabled,
};

/** Leaves a session that the service or another window has ended: at once, or when the call of this window is over. */
function useEndOfSession(): void {
  const [loadAnew, setLoadAnew] = useState<() => void>();
  const isCallInProgress = useAppSelector(selectIsCallInProgress);

  useEffect(() => {
    const loadWhenFree = (load: () => void) => {
      setSessionLost(true);
      cancelAllRequests();
      setLoadAnew(() => load);
    };
    const onStorage = ({ key }: StorageEvent) => {
      // When a window clears the whole storage, the event names no key.
      if (key !== null && key !== LOCAL_STORAGE_KEYS.ACCESS_TOKEN) return;
      loadWhenFree(() => {
        removeWindowKeys();
        window.location.reload();
      });
    };
    setLoadWhenFree(loadWhenFree);
    window.addEventListener('storage', onStorage);
    return () => {
      setLoadWhenFree();
      window.removeEventListener('storage', onStorage);
    };
  }, []);

  useEffect(() => {
    if (!isCallInProgress) loadAnew?.();
  }, [loadAnew, isCallInProgress]);
}

/** Keeps several windows of the program in step. */
export function useStorageEventsSync(): void {
  const dispatch = useAppDispatch();
  useEndOfSession();
  useEffect(() => {
    const onStorage = ({ key }: StorageEvent) => {
      const follow = FOLLOW_CHANGE[key ?? ''];
      if (follow) dispatch(follow());
    };
    window.addEventListener('storage', onStorage);
    return () => window.removeEventListener('storage', onStorage);
  }, [dispatch]);
}
