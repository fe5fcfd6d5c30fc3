import { app, dialog, type MessageBoxOptions } from 'electron';
import { isOutsideApplicationsFolder, promptMoveToApplications } from './applicationsFolder.ts';
import { getHostLanguage } from './language.ts';
import { getTexts } from './texts.ts';
import { loadUpdater } from './updates.ts';

/** The menu's command: looks for an update and tells the outcome. */
export async function checkForUpdatesManually(): Promise<void> {
  if (!app.isPackaged) {
    await dialog.showMessageBox({ type: 'info', message: 'Updates are unavailable in development builds.' });
  } else if (isOutsideApplicationsFolder()) {
    await promptMoveToApplications(getHostLanguage());
  } else {
    await dialog.showMessageBox(await checkForUpdate());
  }
}

async function checkForUpdate(): Promise<MessageBoxOptions> {
  const texts = getTexts();
  try {
    const updater = await loadUpdater();
    const result = await updater?.checkForUpdates();
    if (!result) throw new Error('The updater is off');
    // The download goes on behind the dialog; the updater writes a failure to the log.
    result.downloadPromise?.catch(() => {});
    return result.isUpdateAvailable
      ? { type: 'info', message: texts.updateFound(result.updateInfo.version), detail: texts.updateFoundDetail }
      : { type: 'info', message: texts.updateNone, detail: texts.updateNoneDetail(app.getVersion()) };
  } catch {
    return { type: 'warning', message: texts.updateFailed, detail: texts.updateFailedDetail };
  }
}
