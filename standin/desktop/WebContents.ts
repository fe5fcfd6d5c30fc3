/*
 * Drives one Chromium page over a DevTools session and reports what happens there as the events of
 * Electron's web contents. attach must come first: it opens the session on which the other methods
 * send, and turns Chromium's messages into events and fields. loadURL then waits for those same
 * events to learn how its navigation ended. Whether a page may be left is decided from two
 * addresses, the host's and the page's own, either when Chromium requests a document or when it
 * asks before unloading.
 */
import { EventEmitter, once } from 'node:events';
import type * as Electron from 'electron';
import type { Chromium, DevToolsSession } from '../chromium.ts';
import { BINDING, deliver, wrapBridgeScript } from './bridgeScript.ts';
import { emitPreventable } from './preventable.ts';
import { toChromiumAddress, toHostAddress } from './protocol.ts';
import { pages } from './requests.ts';
import type { Session } from './Session.ts';
import { ipcMain } from './system.ts';

type OpenHandler = Parameters<Electron.WebContents['setWindowOpenHandler']>[0];

const ERR_FAILED = -2;

/** The page of a window, shown by Chromium. */
export class WebContents extends EventEmitter {
  /**
   * Both are set in attach; sending or loading before that fails.
   */
  private chromium!: Chromium;
  private session!: DevToolsSession;
  private frameId = '';
  private url = '';
  private isLoading = false;
  /**
   * The loader of the last main-frame document whose load event arrived. loadURL compares it with
   * the loader of its own navigation.
   */
  private loadedDocument: string | undefined;
  /** Where the host itself sends the page, and where the page asked to go. */
  private hostAddress: string | undefined;
  private pageAddress: string | undefined;
  private openHandler: OpenHandler = () => ({ action: 'allow' });
  /**
   * The verdict on the latest window.open, kept until Chromium announces the target that belongs
   * to it.
   */
  private isNewWindowDenied = false;

  constructor(
    private readonly closeWindow: () => void,
    readonly partition: Session,
  ) {
    super();
  }

  getURL = (): string => this.url;
  isLoadingMainFrame = (): boolean => this.isLoading;
  openDevTools = (): void => {};
  setWindowOpenHandler = (handler: OpenHandler): void => {
    this.openHandler = handler;
  };

  send(channel: string, ...payload: unknown[]): void {
    // A message to a page that is gone or has crashed is dropped, since the sender gets no result
    // to await.
    this.session.send('Runtime.evaluate', { expression: deliver(channel, payload) }).catch(() => {});
  }

  async executeJavaScript(expression: string, userGesture = false): Promise<unknown> {
    // A promise that the expression yields is awaited in the page, and the result comes back as a
    // JSON value and not as a remote handle.
    const options = { expression, userGesture, awaitPromise: true, returnByValue: true };
    const { result, exceptionDetails: failure } = await this.session.send('Runtime.evaluate', options);
    if (failure) throw new Error(failure.exception?.description ?? failure.text);
    return result.value;
  }

  closeAsUser(): void {
    // Unlike closing the target outright, this runs the page's beforeunload listeners, so the
    // question can come back to answerLeaving and from there to closeWindow.
    this.session.send('Page.close').catch(() => {});
  }

  forcefullyCrashRenderer(): void {
    this.session.send('Page.crash').catch(() => {});
  }

  async attach(chromium: Chromium, targetId: string, bridgeScript: string | undefined): Promise<void> {
    this.chromium = chromium;
    this.frameId = targetId;
    this.session = await chromium.openSession(targetId);
    // A page target's id is also the id of its main frame, so requests.ts can find this page by
    // the frameId of a paused request.
    pages.set(targetId, this);
    // The listeners are in place before the domains are enabled, so that no early event is lost.
    this.listenToPage();
    this.refuseNewWindows();
    await Promise.all([
      this.session.send('Page.enable'),
      this.session.send('Page.setLifecycleEventsEnabled', { enabled: true }),
      this.session.send('Runtime.enable'),
      // Otherwise each error that a library creates as it loads makes Chromium parse its script again, for the stack.
      this.session.send('Runtime.setMaxCallStackSizeToCapture', { size: 0 }),
      this.session.send('Inspector.enable'),
    ]);
    if (!bridgeScript) return;
    // The binding comes before the script, because the script takes it from the page's global
    // object as it starts.
    await this.session.send('Runtime.addBinding', { name: BINDING });
    await this.session.send('Page.addScriptToEvaluateOnNewDocument', { source: wrapBridgeScript(bridgeScript) });
  }

  async loadURL(address: string): Promise<void> {
    const url = toChromiumAddress(address);
    // The host's answers must be set before the page can ask. Addresses of the host's own schemes
    // get here too, since they have become https by now.
    if (url.startsWith('http')) await this.partition.applyPermissions(this.chromium.browser, this, new URL(url).origin);
    // While this is set, the navigation counts as the host's: canLeaveFor lets this address pass
    // without will-navigate, and answerLeaving does not take it for a close.
    this.hostAddress = address;
    const { loaderId, errorText } = await this.session.send('Page.navigate', { url });
    this.hostAddress = undefined;
    if (errorText) throw new Error(`${errorText} loading '${address}'`);
    // The load event can arrive before the reply to Page.navigate. Waiting for it then would never
    // end.
    if (this.loadedDocument === loaderId) return;
    // Whichever comes first decides: the load event fulfils the call, while another navigation
    // that starts before it has replaced this one.
    const isReplaced = await Promise.race([
      once(this, 'did-finish-load').then(() => false),
      once(this, 'did-start-navigation').then(() => true),
    ]);
    if (isReplaced) throw new Error(`ERR_ABORTED (-3) loading '${address}'`);
  }

  canLeaveFor(address: string): boolean {
    // It is cleared here, and not when loading stops, because a page may navigate while it still loads.
    this.pageAddress = undefined;
    return this.hostAddress === address || !emitPreventable(this, 'will-navigate', { url: address, isMainFrame: true });
  }

  private listenToPage(): void {
    const { session, frameId: mainFrame } = this;
    session.on('Runtime.bindingCalled', ({ payload: message }) => {
      const { channel, payload } = JSON.parse(message);
      ipcMain.emit(channel, { sender: this, senderFrame: { url: this.url } }, ...payload);
    });
    session.on('Page.frameRequestedNavigation', ({ frameId, url }) => {
      // Noted before Chromium asks about leaving, so that answerLeaving can tell a link from a
      // closed window.
      if (frameId === mainFrame) this.pageAddress = toHostAddress(url);
    });
    session.on('Page.javascriptDialogOpening', ({ type }) => {
      if (type === 'beforeunload') this.answerLeaving().catch(() => {});
    });
    session.on('Page.frameNavigated', ({ frame }) => {
      if (frame.id !== mainFrame) return;
      this.url = toHostAddress(frame.url);
      // For a failed load Chromium shows an error page of its own, and unreachableUrl holds the
      // address that was wanted.
      if (frame.unreachableUrl) this.emit('did-fail-load', {}, ERR_FAILED, 'ERR_FAILED', frame.unreachableUrl, true);
      else this.emit('did-navigate', {}, this.url);
    });
    session.on('Page.navigatedWithinDocument', ({ frameId, url }) => {
      if (frameId !== mainFrame) return;
      this.url = toHostAddress(url);
      this.emit('did-navigate-in-page', {}, this.url);
    });
    session.on('Page.frameStartedNavigating', ({ frameId, navigationType, url }) => {
      // The ending matches both 'sameDocument' and 'historySameDocument'. Such moves load nothing,
      // and must not make loadURL believe that it was replaced.
      if (frameId !== mainFrame || navigationType.endsWith('ameDocument')) return;
      this.emit('did-start-navigation', { url: toHostAddress(url), isMainFrame: true, isSameDocument: false });
    });
    session.on('Page.frameStartedLoading', ({ frameId }) => {
      if (frameId !== mainFrame) return;
      this.isLoading = true;
      this.emit('did-start-loading');
    });
    session.on('Page.lifecycleEvent', ({ frameId, loaderId, name }) => {
      if (frameId !== mainFrame || name !== 'load') return;
      // Stored before the event, so that loadURL sees it even when it was not listening yet.
      this.loadedDocument = loaderId;
      this.emit('did-finish-load');
    });
    session.on('Page.frameStoppedLoading', ({ frameId }) => {
      if (frameId !== mainFrame) return;
      this.isLoading = false;
      this.emit('did-stop-loading');
    });
    session.on('Inspector.targetCrashed', () => {
      this.emit('render-process-gone', {}, { reason: 'crashed', exitCode: 1 });
    });
  }

  private refuseNewWindows(): void {
    this.session.on('Page.windowOpen', ({ url }) => {
      const details = { url } as Electron.HandlerDetails;
      // The handler is asked here, but the window is closed only in the listener below, which
      // relies on this verdict being there first.
      this.isNewWindowDenied = this.openHandler(details).action === 'deny';
    });
    const { browser } = this.chromium;
    browser.on('Target.targetCreated', ({ targetInfo: { openerId, targetId } }) => {
      // The browser announces the targets of all pages; openerId picks those that this page
      // opened.
      if (openerId !== this.frameId || !this.isNewWindowDenied) return;
      browser.send('Target.closeTarget', { targetId }).catch(() => {});
    });
  }

  /** Chromium asks before a page is left: by the host, by the page itself, or because the user closes the window. */
  private async answerLeaving(): Promise<void> {
    // With neither address known, nothing is being navigated to, so the user must be closing the
    // window.
    const isUserClosing = this.hostAddress === undefined && this.pageAddress === undefined;
    // A close by the user is refused at first, which keeps the page alive while closeWindow lets
    // the host decide.
    await this.session.send('Page.handleJavaScriptDialog', { accept: !isUserClosing && this.canFollowPage() });
    if (isUserClosing) this.closeWindow();
  }

  /** Addresses of the web are decided when Chromium requests them; for others there is no such request. */
  private canFollowPage(): boolean {
    const address = this.pageAddress;
    if (this.hostAddress !== undefined || address === undefined) return true;
    // A web address is accepted here because canLeaveFor is asked once its request is paused;
    // asking here too would emit will-navigate twice. An address such as mailto: is asked about
    // now.
    return toChromiumAddress(address).startsWith('http') || this.canLeaveFor(address);
  }
}
