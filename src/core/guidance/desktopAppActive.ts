import { DATE_CONSTANTS } from '../constants/limits.ts';
import { LOCAL_STORAGE_KEYS } from '../constants/storageKeys.ts';
import { dayjs } from '../dates.ts';

/** True once for each user and day of this machine's calendar. */
export function shouldTrackDesktopAppActive(userId: string): boolean {
  const key = LOCAL_STORAGE_KEYS.USERPILOT_DESKTOP_APP_ACTIVE_DAY;
  const today = `${userId}:${dayjs().format(DATE_CONSTANTS.FORMATS.YEAR_MONTH_DAY)}`;
  if (localStorage.getItem(key) === today) return false;
  localStorage.setItem(key, today);
  return true;
}
