import { ipcMain } from 'electron';
import type { Language, ToHost } from './bridge.ts';

let language: Language = 'EN';
const listeners: (() => void)[] = [];

export const getHostLanguage = (): Language => language;

export function addLanguageListener(listener: () => void): void {
  listeners.push(listener);
}

/** The host speaks the language that the page shows. */
export function registerLanguageIpc(): void {
  ipcMain.on('set-language' satisfies keyof ToHost, (_event, next: unknown) => {
    if ((next !== 'EN' && next !== 'FR') || next === language) return;
    language = next;
    for (const listener of listeners) listener();
  });
}
