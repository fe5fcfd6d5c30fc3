import { contextBridge, type IpcRendererEvent, ipcRenderer } from 'electron';
import type { DesktopBridge, Send, Subscribe, ToHost, ToPage } from './bridge.ts';

const send =
  <Channel extends keyof ToHost>(channel: Channel): Send<Channel> =>
  (payload) =>
    ipcRenderer.send(channel, payload);

const on =
  <Channel extends keyof ToPage>(channel: Channel): Subscribe<Channel> =>
  (listener) => {
    const hear = (_event: IpcRendererEvent, payload: ToPage[Channel]) => listener(payload);
    ipcRenderer.on(channel, hear);
    return () => {
      ipcRenderer.removeListener(channel, hear);
    };
  };

/** A link that starts the program arrives before the page listens: it waits here for the first listener. */
const earlyLinks: string[] = [];
const onLaterLink = on('deep-link');
const stopHolding = onLaterLink((link) => {
  earlyLinks.push(link);
});

const onDeepLink: Subscribe<'deep-link'> = (listener) => {
  stopHolding();
  for (const link of earlyLinks.splice(0)) listener(link);
  return onLaterLink(listener);
};

const bridge: DesktopBridge = {
  isDesktop: true,
  platform: process.platform,
  versions: {
    shell: process.versions.electron,
    engine: process.versions.chrome,
    runtime: process.versions.node,
  },
  setLanguage: send('set-language'),
  setBadgeCount: send('set-badge-count'),
  showNotification: send('notification-show'),
  onNotificationClick: on('notification-click'),
  setCallInProgress: send('set-call-in-progress'),
  setWriting: send('set-writing'),
  onDeepLink,
  onPowerEvent: on('power-event'),
  setPaymentConfirmation: send('set-payment-confirmation'),
  onPaymentConfirmationResult: on('payment-confirmation-result'),
};

contextBridge.exposeInMainWorld('desktopBridge', bridge);
