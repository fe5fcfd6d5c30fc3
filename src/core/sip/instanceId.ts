import { LOCAL_STORAGE_KEYS } from '../constants/storageKeys.ts';
import { generateRandomId } from '../ids.ts';

/** By this id the SIP servers know the program, from one login to the log-out. */
export const getSipInstanceId = () => localStorage.getItem(LOCAL_STORAGE_KEYS.SIP_INSTANCE_ID) ?? '';

export const renewSipInstanceId = () => localStorage.setItem(LOCAL_STORAGE_KEYS.SIP_INSTANCE_ID, generateRandomId());
