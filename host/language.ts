import type { Language } from './bridge.ts';
import { onMessageFromPage } from './pageMessages.ts';

let language: Language = 'EN';
const listeners: (() => void)[] = [];

export const getHostLanguage = (): Language => language;

export function addLanguageListener(listener: () => void): void {
  listeners.push(listener);
}

/** The host speaks the language that the page shows. */
export function registerLanguageIpc(): void {
  onMessageFromPage('set-language', (next) => {
    if ((next !== 'EN' && next !== 'FR') || next === language) return;
    language = next;
    for (const listener of listeners) listener();
  });
}
