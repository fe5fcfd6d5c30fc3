import { app, dialog } from 'electron';
import log from 'electron-log/main';
import type { Language } from './bridge.ts';
import { reportError } from './errorReporting.ts';
import { getTexts } from './texts.ts';

/** Elsewhere macOS lets no program replace itself, so such a program cannot be updated. */
export const isOutsideApplicationsFolder = (): boolean =>
  app.isPackaged && process.platform === 'darwin' && !app.isInApplicationsFolder();

/** Tells whether the program was moved; it then starts anew from the Applications folder. */
export async function promptMoveToApplications(language: Language): Promise<boolean> {
  const texts = getTexts(language);
  const { response } = await dialog.showMessageBox({
    type: 'question',
    message: texts.move,
    detail: texts.moveDetail,
    buttons: [texts.moveAccept, texts.moveDecline],
    defaultId: 0,
    cancelId: 1,
  });
  if (response !== 0) return false;
  try {
    return app.moveToApplicationsFolder();
  } catch (error) {
    log.warn('The program could not be moved to the Applications folder', error);
    reportError(error);
    return false;
  }
}
