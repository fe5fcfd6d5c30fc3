import { LOCAL_STORAGE_KEYS } from '../constants/storageKeys.ts';
import { setDateLanguage } from '../dates.ts';
import { type Language, readLanguage } from '../intl.ts';

/** The interface language, as this machine keeps it. */
export const localizationService = {
  getLocale: (): Language =>
    readLanguage(localStorage.getItem(LOCAL_STORAGE_KEYS.LOCALE)) ??
    readLanguage(navigator.language?.split('-')[0]) ??
    'EN',

  setLocale(locale: Language) {
    localStorage.setItem(LOCAL_STORAGE_KEYS.LOCALE, locale);
    localizationService.showLocale(locale);
  },

  /** Dates and screen readers follow the language, also when it is the system's and nobody chose it. */
  showLocale(locale: Language) {
    setDateLanguage(locale);
    document.documentElement.lang = locale.toLowerCase();
  },
};
