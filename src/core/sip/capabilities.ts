/*
 * Keeps three switches in localStorage and mirrors them in the store. The save functions write to
 * storage alone; the load functions read it and return an action, which still has to be
 * dispatched. A changed switch therefore reaches the store only by a save, then a load and a
 * dispatch.
 */
import { useEffect } from 'react';
import { LOCAL_STORAGE_KEYS } from '../constants/storageKeys.ts';
import { useAppDispatch } from '../store/hooks.ts';
import { setAdvancedMediaConstraintsEnabled, setHdCodecEnabled, setIncomingRingtoneDisabled } from './actions.ts';

/* What the user has switched on or off for the calls of this installation. */

const {
  SIP_CALLS_INCOMING_RINGTONE_DISABLED,
  SIP_CALLS_WEBRTC_ADVANCED_MEDIA_CONSTRAINTS_ENABLED,
  SIP_CALLS_WEBRTC_HD_CODEC_ENABLED,
} = LOCAL_STORAGE_KEYS;

/**
 * Only the exact text 'true' counts as on. A key that was never saved gives null and so reads as
 * off.
 */
const isOn = (key: string) => localStorage.getItem(key) === 'true';
/**
 * Switching off stores the text 'false' and keeps the key; `isOn` reads that as off.
 */
const save = (key: string, flag: boolean) => localStorage.setItem(key, String(flag));

const isIncomingRingtoneDisabled = () => isOn(SIP_CALLS_INCOMING_RINGTONE_DISABLED);
export const isAdvancedMediaConstraintsEnabled = () => isOn(SIP_CALLS_WEBRTC_ADVANCED_MEDIA_CONSTRAINTS_ENABLED);
export const isHdCodecEnabled = () => isOn(SIP_CALLS_WEBRTC_HD_CODEC_ENABLED);

export const saveIncomingRingtoneDisabled = (flag: boolean) => save(SIP_CALLS_INCOMING_RINGTONE_DISABLED, flag);
export const saveAdvancedMediaConstraintsEnabled = (flag: boolean) =>
  save(SIP_CALLS_WEBRTC_ADVANCED_MEDIA_CONSTRAINTS_ENABLED, flag);
export const saveHdCodecEnabled = (flag: boolean) => save(SIP_CALLS_WEBRTC_HD_CODEC_ENABLED, flag);

/** To be dispatched when the store is made, and when another window has changed the choice. */
export const loadIncomingRingtoneDisabled = () => setIncomingRingtoneDisabled(isIncomingRingtoneDisabled());
/**
 * Storage is read when this is called, not when the action is dispatched, so an action kept for
 * later may carry an old value.
 */
export const loadAdvancedMediaConstraintsEnabled = () =>
  setAdvancedMediaConstraintsEnabled(isAdvancedMediaConstraintsEnabled());
export const loadHdCodecEnabled = () => setHdCodecEnabled(isHdCodecEnabled());

export function useCallCapabilitiesLoader(): void {
  const dispatch = useAppDispatch();
  // Runs after mount and not on ordinary re-renders, since `dispatch` stays the same for one
  // store. Later changes in storage are not noticed here.
  useEffect(() => {
    dispatch(loadIncomingRingtoneDisabled());
    dispatch(loadAdvancedMediaConstraintsEnabled());
    dispatch(loadHdCodecEnabled());
  }, [dispatch]);
}
