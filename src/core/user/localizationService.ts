import { LOCAL_STORAGE_KEYS } from '../constants/storageKeys.ts';
import { dayjs } from '../dates.ts';
import type { Language } from '../intl.ts';

const toLanguage = (text: string | null | undefined): Language | undefined => {
  // English case rules: a Turkish system would write "fi" with a dotted capital.
  const language = text?.toLocaleUpperCase('en');
  return language === 'EN' || language === 'FR' ? language : undefined;
};

/** The interface language, as this machine keeps it. */
export const localizationService = {
  getLocale: (): Language =>
    toLanguage(localStorage.getItem(LOCAL_STORAGE_KEYS.LOCALE)) ??
    toLanguage(navigator.language?.split('-')[0]) ??
    'EN',

  setLocale(locale: Language) {
    localStorage.setItem(LOCAL_STORAGE_KEYS.LOCALE, locale);
    localizationService.showLocale(locale);
  },

  /** Dates and screen readers follow the language, also when it is the system's and nobody chose it. */
  showLocale(locale: Language) {
    const tag = locale.toLowerCase();
    dayjs.locale(tag);
    document.documentElement.lang = tag;
  },
};
