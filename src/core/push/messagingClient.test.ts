import { afterAll, expect, test, vi } from 'vitest';
import { startAnsweringServer } from '#testing/answeringServer.ts';

const api = await startAnsweringServer();
vi.stubEnv('VITE_API_ORIGIN', `${api.origin}/phone/v1`);
const { createMessagingClient } = await import('./messagingClient.ts');
afterAll(() => api.stop());

test('without a service of their own, live pushes are asked of the API, under its path', async () => {
  const ignore = () => {};
  const client = createMessagingClient(
    {
      pubNubSubscribeKey: 'key',
      pubNubAuthKey: 'auth',
      pubNubUserId: 'user',
      pubNubChannel: '',
      shouldPubNubInit: true,
    },
    { onMessage: ignore, onConnected: ignore, onNetworkUp: ignore, onDenied: ignore, onFailed: ignore },
  );
  client.subscribe('channel');
  await vi.waitFor(() => expect(api.received).not.toHaveLength(0));
  client.close();
  expect(api.received[0]?.url).toMatch(/^\/phone\/v1\/v2\/subscribe\/key\/channel\//);
});
