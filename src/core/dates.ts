import dayjs from 'dayjs';
import en from 'dayjs/locale/en';
import fr from 'dayjs/locale/fr';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import timezone from 'dayjs/plugin/timezone';
import utc from 'dayjs/plugin/utc';
import { DATE_CONSTANTS } from './constants/limits.ts';
import type { Language } from './intl.ts';

dayjs.extend(advancedFormat);
dayjs.extend(utc);
dayjs.extend(timezone);

export { dayjs };

const WORDS: Record<Language, ILocale> = { EN: en, FR: fr };

/** Dates are written with the month and day names of this language. */
export const setDateLanguage = (language: Language) => void dayjs.locale(WORDS[language]);

const { FORMATS } = DATE_CONSTANTS;

/** The time stamp of what this program creates itself, such as `2025-02-03T09:30:00+0000`. */
export const utcNowText = () => dayjs.utc().format(FORMATS.ISO_8601);

/** `03/02/2025`, of today without a value. */
export const formatShortDate = (value?: dayjs.ConfigType) => dayjs(value).format(FORMATS.DAY_MONTH_YEAR);

/** `01:33`, and from one hour on `1:01:33`. */
export function formatAudioDuration(seconds: number): string {
  const wholeSeconds = Number.isFinite(seconds) ? Math.max(0, Math.floor(seconds)) : 0;
  const hours = Math.floor(wholeSeconds / 3600);
  const minutesAndSeconds = dayjs.utc(wholeSeconds * 1000).format(FORMATS.MINUTES_SECONDS);
  return hours > 0 ? `${hours}:${minutesAndSeconds}` : minutesAndSeconds;
}
