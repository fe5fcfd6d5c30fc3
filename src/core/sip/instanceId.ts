import { LOCAL_STORAGE_KEYS } from '../constants/storageKeys.ts';
import { generateRandomId } from '../ids.ts';

/** By this id the SIP servers know the program. It is new after each start and each login. */
export const getSipInstanceId = () => localStorage.getItem(LOCAL_STORAGE_KEYS.SIP_INSTANCE_ID) ?? '';

export const renewSipInstanceId = () => localStorage.setItem(LOCAL_STORAGE_KEYS.SIP_INSTANCE_ID, generateRandomId());
