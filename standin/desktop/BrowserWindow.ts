/*
 * Gives Electron's window interface on top of a Chromium page driven by DevTools messages. The
 * state that callers read, such as hidden, minimized and focused, is kept here and changes at
 * once, while the commands to Chromium follow asynchronously and their failures are ignored.
 * Chromium is opened by the first loadURL, and later commands wait for that same promise. However
 * a window ends, by destroy, a vanished page or the end of Chromium, it passes through one handler
 * that announces it once.
 */
import { EventEmitter } from 'node:events';
import type * as Electron from 'electron';
import type { Chromium } from '../chromium.ts';
import { openChromium } from './browser.ts';
import { emitPreventable } from './preventable.ts';
import { assertReady } from './ready.ts';
import { session } from './Session.ts';
import { WebContents } from './WebContents.ts';

type Shape = Partial<Omit<Electron.BrowserWindow, 'webContents' | keyof EventEmitter>>;

/** Chromium starts with a page, which the first window takes. */
let isFirstPageFree = true;

/** A window of the machine's Chromium, which opens with its first page. */
export class BrowserWindow extends EventEmitter implements Shape {
  private static readonly all = new Set<BrowserWindow>();
  static getAllWindows = (): BrowserWindow[] => [...BrowserWindow.all];
  static getFocusedWindow = (): BrowserWindow | null =>
    BrowserWindow.getAllWindows().find((window) => window.isFocused()) ?? null;

  readonly webContents: WebContents;
  /**
   * Undefined until the first load; before that, window commands change only the fields here.
   */
  private opened: Promise<{ chromium: Chromium; targetId: string }> | undefined;
  title: string;
  private hidden = false;
  private minimized = false;
  private fillsScreen = false;
  private focused = false;
  private destroyed = false;

  constructor(readonly options: Electron.BrowserWindowConstructorOptions = {}) {
    super();
    assertReady('A window');
    this.webContents = new WebContents(
      () => this.close(),
      session.fromPartition(options.webPreferences?.partition ?? ''),
    );
    this.title = options.title ?? '';
    BrowserWindow.all.add(this);
    // A new window takes the focus from the others, even before it has a page.
    this.setFocus();
  }

  async loadURL(address: string): Promise<void> {
    // Later loads, and loads made while the window still opens, share the one promise, so a window
    // gets a single page.
    this.opened ??= this.open();
    await this.opened;
    await this.webContents.loadURL(address);
  }

  show(): void {
    this.hidden = false;
    this.focus();
  }

  hide(): void {
    this.hidden = true;
    this.focused = false;
    // Chromium is told to minimize for hiding too; the separate fields keep isVisible and
    // isMinimized apart.
    this.setWindowState('minimized');
  }

  minimize(): void {
    this.minimized = true;
    this.focused = false;
    this.setWindowState('minimized');
  }

  restore(): void {
    this.minimized = false;
    this.focus();
  }

  focus(): void {
    this.setFocus();
    this.setWindowState('normal');
  }

  /** The change ends a moment later, as on macOS. The window of Chromium stays as it is. */
  setFullScreen(isOn: boolean): void {
    // The delay lets a caller add its listener after the call and still get the event.
    setTimeout(() => {
      this.fillsScreen = isOn;
      this.emit(isOn ? 'enter-full-screen' : 'leave-full-screen');
    });
  }

  isFullScreen = (): boolean => this.fillsScreen;
  isVisible = (): boolean => !this.hidden;
  isMinimized = (): boolean => this.minimized;
  isFocused = (): boolean => this.focused;
  isDestroyed = (): boolean => this.destroyed;
  getTitle = (): string => this.title;
  setTitle = (title: string): void => {
    this.title = title;
  };
  setIcon = (): void => {};
  setMenuBarVisibility = (): void => {};

  /** What the user's click on the close button does. */
  closeAsUser(): void {
    this.webContents.closeAsUser();
  }

  close(): void {
    // A listener of "close" can keep the window; destroy does not ask.
    if (!emitPreventable(this, 'close')) this.destroy();
  }

  destroy(): void {
    // If the page is still opening, it is closed as soon as it is ready. The window counts as
    // closed right away in either case.
    this.opened
      ?.then(({ chromium, targetId }) => chromium.browser.send('Target.closeTarget', { targetId }))
      .catch(() => {});
    this.handleClosed();
  }

  private async open() {
    const isFirst = isFirstPageFree;
    // Cleared before the first await, so two windows opening together cannot both take the first
    // page.
    isFirstPageFree = false;
    const { width = 800, height = 600, webPreferences } = this.options;
    // Throttling stays on unless the option is explicitly false.
    const chromium = await openChromium({ isThrottled: webPreferences?.backgroundThrottling !== false });
    const browserContextId = await this.webContents.partition.getContextId(chromium.browser);
    const targetId = isFirst
      ? await findFirstPage(chromium)
      : await openPage(chromium, { width, height, browserContextId });
    await this.webContents.attach(chromium, targetId, webPreferences?.preload);
    // Catches a page that goes without destroy. After a destroy this arrives as well and has no
    // further effect.
    chromium.browser.on('Target.targetDestroyed', (gone) => {
      if (gone.targetId === targetId) this.handleClosed();
    });
    void chromium.ended.then(() => this.handleClosed());
    const { windowId } = await chromium.browser.send('Browser.getWindowForTarget', { targetId });
    // The first page was not created with a size, so the bounds are set here for both kinds.
    await chromium.browser.send('Browser.setWindowBounds', { windowId, bounds: { width, height } });
    return { chromium, targetId };
  }

  private setFocus(): void {
    // At most one window has the focus; after hide or minimize of that window, none has.
    for (const window of BrowserWindow.all) window.focused = window === this;
  }

  private setWindowState(windowState: 'normal' | 'minimized'): void {
    this.opened
      ?.then(async ({ chromium: { browser }, targetId }) => {
        const { windowId, bounds } = await browser.send('Browser.getWindowForTarget', { targetId });
        const isMinimized = bounds.windowState === 'minimized';
        // Sends bounds only when minimized changes: focusing a maximized window finds false on
        // both sides and leaves it maximized.
        if (isMinimized !== (windowState === 'minimized')) {
          await browser.send('Browser.setWindowBounds', { windowId, bounds: { windowState } });
        }
        if (windowState === 'normal') await browser.send('Target.activateTarget', { targetId });
      })
      .catch(() => {});
  }

  private handleClosed(): void {
    // Several paths lead here for the same window, and this guard keeps "closed" from being sent
    // twice.
    if (this.destroyed) return;
    this.destroyed = true;
    this.focused = false;
    BrowserWindow.all.delete(this);
    this.webContents.emit('destroyed');
    this.emit('closed');
  }
}

async function findFirstPage(chromium: Chromium): Promise<string> {
  // Asks again until a page appears, as Chromium may answer before it has one. If Chromium ends,
  // the request rejects and so ends the loop.
  for (;;) {
    const { targetInfos } = await chromium.browser.send('Target.getTargets');
    const page = targetInfos.find(({ type }) => type === 'page');
    if (page) return page.targetId;
  }
}

async function openPage(
  chromium: Chromium,
  window: { width: number; height: number; browserContextId?: string },
): Promise<string> {
  const options = { url: 'about:blank', newWindow: true, ...window };
  const { targetId } = await chromium.browser.send('Target.createTarget', options);
  return targetId;
}
