/*
 * Runs the calling engine with fake timers against a test SIP network. A push announces one call,
 * an invite with another transaction id comes in its place, and after a wait the store must be
 * idle again. A second announced call then has to ring as usual, which shows that the first one
 * left nothing behind.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { SipStatus } from '#core/sip/connectionTypes.ts';
import { createCallingUser } from '#testing/callingUser.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { createSipNetwork } from '#testing/sipNetwork.ts';
import type { CallMedia } from './callingContext.ts';
// Loaded beforehand: the clock of this test does not wait for modules.
import './sip/createUserAgent.ts';
import { startCalling } from './startCalling.ts';

const callMedia = {
  mediaPipelines: { cleanupPipelineById: () => {} },
  quality: { webRTCStopAndGetCallQualityResults: () => {} },
} as unknown as CallMedia;

test.each([
  { stranger: 'without a transaction', transactionId: '' },
  { stranger: 'that no push has announced', transactionId: 'stranger' },
])('the line is free again after a call $stranger came instead of the announced one', async ({ transactionId }) => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  vi.stubGlobal('window', { RTCPeerConnection: class {} });
  vi.stubGlobal('document', { getElementById: () => null });
  vi.stubGlobal('HTMLAudioElement', class {});
  const network = createSipNetwork();
  const user = createCallingUser();
  const store = createTestStore({ services: user.services });
  user.signIn(store);
  const { stop } = startCalling(store, callMedia);
  onTestFinished(stop);

  await user.announceCall(store, 'announced');
  await vi.advanceTimersByTimeAsync(5000);
  network.invite(transactionId);
  // Together with the 5 seconds above, this is 17 seconds after the announcement and 12 after the
  // invite.
  await vi.advanceTimersByTimeAsync(12_000);
  expect(network.messages).toContainEqual(expect.stringContaining('486 Busy Here'));
  expect(store.getState().sip).toMatchObject({ statuses: { statusSIP: SipStatus.IDLE }, dataCalls: [] });

  await user.announceCall(store, 'next');
  // No time passes here, but the pending microtasks run, among them the update that the engine
  // queues after a store change.
  await vi.advanceTimersByTimeAsync(0);
  network.invite('next');
  expect(store.getState().sip.dataCalls).toMatchObject([{ statuses: { webRTC: 'ringing_180' } }]);
});
