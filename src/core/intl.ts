import { createIntl, createIntlCache, type IntlShape } from 'react-intl';
import { en, type MessageId } from '#translations/en.ts';
import { fr } from '#translations/fr.ts';
import { LANGUAGES } from './constants/limits.ts';

export type { MessageId };
export type Language = (typeof LANGUAGES)[keyof typeof LANGUAGES];

declare global {
  namespace FormatjsIntl {
    interface Message {
      ids: MessageId;
    }
  }
}

const messageIds = Object.keys(en) as MessageId[];

export const messagesByLocale: Record<Language, Record<MessageId, string>> = {
  EN: en,
  // A text without a translation yet shows in English.
  FR: { ...fr, ...Object.fromEntries(messageIds.filter((id) => !fr[id]).map((id) => [id, en[id]])) },
};

const cache = createIntlCache();

const createIntlFor = (language: Language) =>
  createIntl({ locale: language.toLowerCase(), messages: messagesByLocale[language] }, cache);

let currentLanguage: Language = LANGUAGES.EN;
let currentIntl = createIntlFor(currentLanguage);

/** The texts in the current language, for code outside the screens; ask anew for each text, since the user can switch. */
export const getIntl = (): IntlShape => currentIntl;

export function setIntlLocale(language: Language): void {
  if (language === currentLanguage) return;
  currentLanguage = language;
  currentIntl = createIntlFor(language);
}

/** A text in the current language, for code outside components. Call it when the text is needed, not before. */
export const translate = (id: MessageId, values?: Record<string, string | number>): string =>
  currentIntl.formatMessage({ id }, values);
