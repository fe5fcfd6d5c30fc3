import type { PowerEvent } from '#host/bridge.ts';
import { isSessionLost } from '../http/lostSession.ts';
import { refreshAuthKey } from '../session/authKey.ts';
import { isLoggedIn } from '../session/isLoggedIn.ts';
import { selectAuthenticationStatuses } from '../session/selectors.ts';
import { setRenewAuthKeyStatus } from '../session/state.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import type { AppStore } from '../store/store.ts';
import { selectUserState } from '../user/selectors.ts';
import { type PushConnectionParams, readPushConnectionParams } from './connectionParams.ts';
import type { MessagingClient } from './messagingClient.ts';
import { createPushDispatcher } from './pushDispatcher.ts';

const RENEWAL_PAUSE_MS = 30_000;
const FIRST_FAILURE_PAUSE_MS = 1000;
const LONGEST_FAILURE_PAUSE_MS = 15_000;
const HISTORY_PAUSE_MS = 5000;

/** Keeps the channel of pushes open for as long as a user is signed in, and hands on what it brings. */
export class PushClient {
  readonly #store: AppStore;
  readonly #dispatcher: ReturnType<typeof createPushDispatcher>;
  #params: PushConnectionParams;
  #client?: MessagingClient;
  #retry?: ReturnType<typeof setTimeout>;
  #historyRetry?: ReturnType<typeof setTimeout>;
  #failurePauseMs = FIRST_FAILURE_PAUSE_MS;
  /** The earliest time for the next renewal of the key, on the clock of `performance`. */
  #nextRenewalAt = 0;

  constructor(store: AppStore) {
    this.#store = store;
    this.#dispatcher = createPushDispatcher(store);
    this.#params = readPushConnectionParams(store.getState());
  }

  /** Gives the function that stops it. */
  start(): () => void {
    let seen = this.#readSources();
    const stopFollowing = this.#store.subscribe(() => {
      const now = this.#readSources();
      if (now.every((source, index) => source === seen[index])) return;
      seen = now;
      this.#update();
    });
    const stopListening = globalThis.desktopBridge?.onPowerEvent((event) => this.#onPowerEvent(event));
    this.#update();
    return () => {
      stopFollowing();
      stopListening?.();
      this.#close();
    };
  }

  /** When these change, the keys in local storage may have changed too. */
  #readSources() {
    const state = this.#store.getState();
    return [selectUserState(state), this.#readRenewalStatus(), isSessionLost()];
  }

  #readRenewalStatus() {
    return selectAuthenticationStatuses(this.#store.getState()).statusRenewAuthKey;
  }

  #update() {
    const before = this.#params;
    this.#params = readPushConnectionParams(this.#store.getState());
    const { pubNubAuthKey, pubNubChannel, pubNubUserId, shouldPubNubInit } = this.#params;

    if (!pubNubAuthKey || !pubNubUserId) this.#close();
    else if (!this.#client && shouldPubNubInit) void this.#open();
    else if (pubNubChannel !== before.pubNubChannel || pubNubAuthKey !== before.pubNubAuthKey) {
      this.#client?.setAuthKey(pubNubAuthKey);
      this.#subscribe();
    }

    const renewalStatus = this.#readRenewalStatus();
    if (renewalStatus === RequestStatus.SUCCEEDED || renewalStatus === RequestStatus.FAILED) {
      this.#store.dispatch(setRenewAuthKeyStatus(RequestStatus.IDLE));
    }
  }

  async #open() {
    const { createMessagingClient } = await import('./messagingClient.ts');
    // The user may have signed out while it was loading.
    if (this.#client || !this.#params.shouldPubNubInit) return;
    this.#client = createMessagingClient(this.#params, {
      onMessage: (content) => void this.#repeatUnlessRead(this.#dispatcher.handlePubNubMessage(content)),
      onConnected: () => this.#onConnected(),
      onNetworkUp: () => this.#catchUp(),
      onDenied: () => void this.#renewAuthKey(),
      onFailed: () => this.#onFailed(),
    });
    this.#subscribe();
  }

  #subscribe() {
    clearTimeout(this.#retry);
    this.#client?.subscribe(this.#params.pubNubChannel);
  }

  #onConnected() {
    this.#failurePauseMs = FIRST_FAILURE_PAUSE_MS;
    this.#readHistory();
  }

  #readHistory() {
    // The session may have ended just now, and another user may have the next one.
    if (isLoggedIn() && !isSessionLost()) void this.#repeatUnlessRead(this.#dispatcher.syncPushHistory());
  }

  /** Asks again for a history that could not be read. Nothing else would before the next push, which may take hours. */
  async #repeatUnlessRead(reading: Promise<boolean>) {
    if ((await reading) || !this.#client) return;
    clearTimeout(this.#historyRetry);
    this.#historyRetry = setTimeout(() => this.#readHistory(), HISTORY_PAUSE_MS);
  }

  /** Meanwhile the history brings what is pushed: a firewall may block the channel for good, but not the service. */
  #onFailed() {
    this.#readHistory();
    clearTimeout(this.#retry);
    this.#retry = setTimeout(() => this.#subscribe(), this.#failurePauseMs);
    this.#failurePauseMs = Math.min(this.#failurePauseMs * 2, LONGEST_FAILURE_PAUSE_MS);
  }

  #close() {
    clearTimeout(this.#retry);
    clearTimeout(this.#historyRetry);
    this.#client?.close();
    this.#client = undefined;
    this.#failurePauseMs = FIRST_FAILURE_PAUSE_MS;
    this.#nextRenewalAt = 0;
  }

  /** Fetches the pushes that were missed while the connection was down. */
  #catchUp() {
    if (!this.#client) return;
    this.#failurePauseMs = FIRST_FAILURE_PAUSE_MS;
    this.#subscribe();
    this.#readHistory();
  }

  #onPowerEvent(event: PowerEvent) {
    if (event !== 'resume') return;
    this.#client?.reconnect();
    this.#catchUp();
  }

  /** If no new key can be had now, a later subscription is denied again, which calls this again. */
  async #renewAuthKey() {
    if (this.#readRenewalStatus() !== RequestStatus.IDLE) return;
    if (performance.now() < this.#nextRenewalAt) return this.#onFailed();

    const { pubNubAuthKey: deniedKey } = this.#params;
    await this.#store.dispatch(refreshAuthKey());
    if (!this.#client) return;
    this.#nextRenewalAt = performance.now() + RENEWAL_PAUSE_MS;
    if (this.#params.pubNubAuthKey === deniedKey) this.#onFailed();
  }
}
