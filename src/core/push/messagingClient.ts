import PubNub from 'pubnub';
import { PUSH_SETTINGS } from '../settings.ts';
import type { PushConnectionParams } from './connectionParams.ts';

type Events = {
  onMessage: (content: unknown) => void;
  /** From now on no push is missed. */
  onConnected: () => void;
  onNetworkUp: () => void;
  /** The service no longer accepts the key. The client then stays silent until it is told to subscribe again. */
  onDenied: () => void;
  /** The channel broke, or got another answer that it cannot use. The client can stay silent after this too. */
  onFailed: () => void;
};

export type MessagingClient = {
  /** Opens the channel in place of the one before, or anew when the client has fallen silent. */
  subscribe: (channel: string) => void;
  setAuthKey: (key: string) => void;
  reconnect: () => void;
  close: () => void;
};

/** Makes the client of the messaging service. It reconnects by itself only after a timeout or a broken connection. */
export function createMessagingClient(
  { pubNubSubscribeKey, pubNubAuthKey, pubNubUserId }: PushConnectionParams,
  { onMessage, onConnected, onNetworkUp, onDenied, onFailed }: Events,
): MessagingClient {
  const { host, pathname, protocol } = new URL(PUSH_SETTINGS.ORIGIN);
  const client = new PubNub({
    subscribeKey: pubNubSubscribeKey,
    authKey: pubNubAuthKey,
    userId: pubNubUserId,
    origin: `${host}${pathname}`.replace(/\/$/, ''),
    ssl: protocol === 'https:',
    // In seconds.
    heartbeatInterval: 2000,
    keepAlive: true,
    autoNetworkDetection: true,
    // The other engine reports a denial as if it were a bad network.
    enableEventEngine: false,
  });
  const { CATEGORIES, OPERATIONS } = PubNub;
  client.addListener({
    message: ({ message }) => onMessage(message),
    status(status) {
      const { category, operation } = status;
      if (category === CATEGORIES.PNConnectedCategory) onConnected();
      if (category === CATEGORIES.PNNetworkUpCategory) onNetworkUp();
      const hasFailed = 'error' in status && status.error && operation === OPERATIONS.PNSubscribeOperation;
      if (!hasFailed) return;
      if (category === CATEGORIES.PNAccessDeniedCategory) onDenied();
      else onFailed();
    },
  });
  let openChannel = '';
  return {
    subscribe(channel) {
      if (openChannel && openChannel !== channel) client.unsubscribeAll();
      openChannel = channel;
      client.subscribe({ channels: [channel] });
    },
    setAuthKey: (key) => client.setAuthKey(key),
    reconnect: () => client.reconnect(),
    close() {
      client.removeAllListeners();
      client.destroy();
    },
  };
}
