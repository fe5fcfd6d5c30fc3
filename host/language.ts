import { LANGUAGES, type Language } from './bridge.ts';
import { onMessageFromPage } from './pageMessages.ts';

let language: Language = 'EN';
const listeners: (() => void)[] = [];

/** Reads a language, also from a tag such as "fr-CA". */
export const readLanguage = (tag: unknown): Language | undefined =>
  typeof tag === 'string' ? LANGUAGES.find((name) => name === tag.split('-')[0]?.toUpperCase()) : undefined;

export const getHostLanguage = (): Language => language;

export function addLanguageListener(listener: () => void): void {
  listeners.push(listener);
}

/** The host speaks the language that the page shows. */
export function registerLanguageIpc(): void {
  onMessageFromPage('set-language', (payload) => {
    const next = readLanguage(payload);
    if (!next || next === language) return;
    language = next;
    for (const listener of listeners) listener();
  });
}
