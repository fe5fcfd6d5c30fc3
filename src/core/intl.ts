import { createIntl, createIntlCache, type IntlShape, useIntl } from 'react-intl';
import { en, type MessageId } from '#translations/en.ts';
import { LANGUAGES } from './constants/limits.ts';
import { isKeyOf } from './values.ts';

export type { MessageId };
export type Language = (typeof LANGUAGES)[keyof typeof LANGUAGES];

/** Reads the short name of a language, in upper or lower case. */
export function readLanguage(text: string | null | undefined): Language | undefined {
  const name = text?.toUpperCase() ?? '';
  return isKeyOf(LANGUAGES, name) ? name : undefined;
}

/** The language of the texts around a component. */
export const useLanguage = (): Language => readLanguage(useIntl().locale) ?? LANGUAGES.EN;

declare global {
  namespace FormatjsIntl {
    interface Message {
      ids: MessageId;
    }
  }
}

/** The texts of each language but English are English until `loadMessages` has fetched them. */
export const messagesByLocale: Record<Language, Record<MessageId, string>> = { EN: en, FR: en };

const fetchTexts: Record<Exclude<Language, 'EN'>, () => Promise<Record<MessageId, string>>> = {
  FR: async () => (await import('#translations/fr.ts')).fr,
};

/** To be awaited before a language is shown. English is always there, since it stands in for missing translations. */
export async function loadMessages(language: Language): Promise<void> {
  if (language === LANGUAGES.EN || messagesByLocale[language] !== en) return;
  const texts = await fetchTexts[language]();
  messagesByLocale[language] = { ...en, ...Object.fromEntries(Object.entries(texts).filter(([, text]) => text)) };
}

const cache = createIntlCache();

const createIntlFor = (language: Language) =>
  createIntl({ locale: language.toLowerCase(), messages: messagesByLocale[language] }, cache);

let currentIntl = createIntlFor(LANGUAGES.EN);

/** The texts in the current language, for code outside the screens; ask anew for each text, since the user can switch. */
export const getIntl = (): IntlShape => currentIntl;

export function setIntlLocale(language: Language): void {
  const isCurrent =
    currentIntl.locale === language.toLowerCase() && currentIntl.messages === messagesByLocale[language];
  if (!isCurrent) currentIntl = createIntlFor(language);
}

/** A text in the current language, for code outside components. Call it when the text is needed, not before. */
export const translate = (id: MessageId, values?: Record<string, string | number>): string =>
  currentIntl.formatMessage({ id }, values);
