import { readFileSync } from 'node:fs';

/** The page sees it under this name only until the script below has taken it. */
export const BINDING = '__desktopStandIn';

const EVENTS = "Symbol.for('desktop stand-in')";

/** An expression for the page that hands a message of the host to its listeners. */
export const deliver = (channel: string, payload: unknown[]): string =>
  `globalThis[${EVENTS}]?.(${JSON.stringify(channel)}, ${JSON.stringify(payload)})`;

/** Runs the host's bridge script in the page, before the page's own scripts, with the little of the shell that it may use. */
export function wrapBridgeScript(file: string): string {
  const versions = { ...process.versions, electron: 'stand-in', chrome: 'stand-in' };
  return `(() => {
  const post = globalThis.${BINDING};
  delete globalThis.${BINDING};
  if (globalThis !== globalThis.top) return;

  // Makes Chromium ask before it closes the window, so that the host can decide. It must not ask when the page itself
  // goes to a web address: the question can reach the host before the address, and would then read as a close.
  let isGoingToWeb = false;
  navigation.addEventListener('navigate', ({ destination }) => {
    isGoingToWeb = !destination.sameDocument && destination.url.startsWith('http');
    setTimeout(() => (isGoingToWeb = false));
  });
  addEventListener('beforeunload', (event) => isGoingToWeb || event.preventDefault());

  const listeners = new Map();
  const getListeners = (channel) => listeners.get(channel) ?? [];
  Object.defineProperty(globalThis, ${EVENTS}, {
    value: (channel, payload) => getListeners(channel).forEach((listener) => listener({}, ...payload)),
  });
  const ipcRenderer = {
    send: (channel, ...payload) => post(JSON.stringify({ channel, payload })),
    on: (channel, listener) => listeners.set(channel, [...getListeners(channel), listener]),
    removeListener: (channel, listener) =>
      listeners.set(channel, getListeners(channel).filter((known) => known !== listener)),
  };
  const contextBridge = {
    exposeInMainWorld: (name, value) => Object.defineProperty(globalThis, name, { value: Object.freeze(value) }),
  };
  const process = ${JSON.stringify({ platform: process.platform, versions })};
  const require = () => ({ ipcRenderer, contextBridge });
  const module = { exports: {} };
  ((require, process, module, exports) => {
${readFileSync(file, 'utf8')}
  })(require, process, module, module.exports);
})()`;
}
