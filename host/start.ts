import { existsSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { app, type BrowserWindow } from 'electron';
import { followColourScheme, setAboutPanelOptions } from './about.ts';
import { buildApplicationMenu } from './applicationMenu.ts';
import { isOutsideApplicationsFolder, promptMoveToApplications } from './applicationsFolder.ts';
import { registerBadgeIpc } from './badge.ts';
import { registerCallInProgressIpc } from './callInProgress.ts';
import { findDeepLink, forwardDeepLink, setDeepLinkTarget } from './deepLinks.ts';
import { deliverReports, initErrorReporting, reportError } from './errorReporting.ts';
import { readLanguage, registerLanguageIpc } from './language.ts';
import { installNotificationHandler } from './notifications.ts';
import { installPaymentConfirmation } from './paymentConfirmation.ts';
import { installPermissionHandlers } from './permissions.ts';
import { forwardPowerEvents } from './powerEvents.ts';
import { registerScheme, registerSchemeHandler } from './scheme.ts';
import { APP_ID, ICON_FOLDER, PRODUCT_NAME, SCHEME } from './settings.ts';
import { createTray } from './tray.ts';
import { startAutoUpdates } from './updates.ts';
import { allowQuit, createMainWindow, showMainWindow } from './window.ts';

export async function startApplication(): Promise<void> {
  try {
    app.setName(PRODUCT_NAME);
    app.setAppUserModelId(APP_ID);
    initErrorReporting();
    registerScheme();
    registerAsLinkHandler();
    if (app.isPackaged && !app.requestSingleInstanceLock()) {
      app.quit();
      return;
    }
    registerLanguageIpc();
    registerCallInProgressIpc();
    registerBadgeIpc();
    followColourScheme();
    registerApplicationEvents();

    await app.whenReady();
    const canUpdate = !isOutsideApplicationsFolder();
    if (!canUpdate && (await promptMoveToApplications(getSystemLanguage()))) return;
    registerSchemeHandler();
    installPermissionHandlers();
    setAboutPanelOptions();
    buildApplicationMenu();

    const main = await createMainWindow();
    if (!app.isPackaged) showDevelopmentIcon(main);
    setDeepLinkTarget(main);
    forwardPowerEvents(main);
    installNotificationHandler(main);
    installPaymentConfirmation(main);
    createTray();
    if (canUpdate) await startAutoUpdates();
    forwardDeepLink(findDeepLink(process.argv));
  } catch (error) {
    console.error('The application could not start', error);
    reportError(error);
    await deliverReports();
    app.exit(1);
  }
}

function registerAsLinkHandler(): void {
  const [program, script] = process.argv;
  if (process.defaultApp && program && script) {
    // An unpackaged run is the bare shell, which must be told what to start.
    app.setAsDefaultProtocolClient(SCHEME, program, [resolve(script)]);
  } else {
    app.setAsDefaultProtocolClient(SCHEME);
  }
}

function registerApplicationEvents(): void {
  app.on('second-instance', (_event, commandLine) => {
    showMainWindow();
    forwardDeepLink(findDeepLink(commandLine));
  });
  app.on('open-url', (event, url) => {
    event.preventDefault();
    showMainWindow();
    forwardDeepLink(url);
  });
  app.on('before-quit', allowQuit);
  // Without a listener the shell would quit; calls must still arrive.
  app.on('window-all-closed', () => {});
  app.on('activate', showMainWindow);
}

/** For the time before the page has told its language. */
const getSystemLanguage = () => readLanguage(app.getLocale()) ?? 'EN';

function showDevelopmentIcon(main: BrowserWindow): void {
  const isMac = process.platform === 'darwin';
  const icon = join(ICON_FOLDER, isMac ? 'icon-mac.png' : 'icon.png');
  if (!existsSync(icon)) return;
  if (isMac) app.dock?.setIcon(icon);
  else main.setIcon(icon);
}
