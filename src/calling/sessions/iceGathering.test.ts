/*
 * Checks when the search for ICE candidates ends and what is recorded about it, using fake timers.
 * The five seconds come from the shared constants, so changing the limit there breaks the times
 * used here.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { createIceGathering } from './iceGathering.ts';

/**
 * The text contains "udp", so each candidate adds to the udp count whatever its type.
 */
const createCandidate = (type: string, address = '192.0.2.1') =>
  ({ candidate: `candidate:1 1 udp 1 ${address} 50000 typ ${type}`, type, address, port: 50000 }) as RTCIceCandidate;

/**
 * Only the services that gathering calls on these paths are faked, hence the cast.
 */
function startGathering() {
  const addBreadcrumb = vi.fn();
  const ready = vi.fn();
  const services = { sentryService: { log: vi.fn(), addBreadcrumb }, telemetry: {} };
  const gathering = createIceGathering(services as unknown as Parameters<typeof createIceGathering>[0], 'call');
  return {
    ready,
    stop: gathering.stop,
    find: (candidate: RTCIceCandidate) => gathering.onIceCandidate({ candidate, ready }),
    // The data of the last breadcrumb, which is written when a search completes.
    getReport: () => addBreadcrumb.mock.lastCall?.[0].data,
  };
}

// Vitest runs the returned function after each test, which restores the real clock.
beforeEach(() => {
  vi.useFakeTimers();
  return () => void vi.useRealTimers();
});

test('an address that others can reach ends the search at once', () => {
  const { find, ready, getReport } = startGathering();
  find(createCandidate('host'));
  // Has a suitable type but an unspecified address, so it is counted without ending the search.
  find(createCandidate('srflx', '0.0.0.0'));
  expect(ready).not.toHaveBeenCalled();

  vi.advanceTimersByTime(1000);
  find(createCandidate('relay'));
  expect(ready).toHaveBeenCalledOnce();
  expect(getReport()).toEqual({
    ...{ host: 1, srflx: 1, relay: 1, tcp: 0, udp: 3 },
    gatheringTimeMs: 1000,
    reason: 'relay_found',
  });
});

test('without one, the search ends five seconds after the last address, unless the call is over', () => {
  const { find, ready, stop, getReport } = startGathering();
  find(createCandidate('host'));
  // One millisecond short of the limit. The next candidate restarts the wait, so another 4999 ms
  // still do not end it.
  vi.advanceTimersByTime(4999);
  find(createCandidate('host'));
  vi.advanceTimersByTime(4999);
  expect(ready).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(ready).toHaveBeenCalledOnce();
  expect(getReport()).toMatchObject({ host: 2, reason: 'timeout' });

  // Starts a new wait, which `stop` must cancel: `ready` stays at one call.
  find(createCandidate('host'));
  stop();
  vi.advanceTimersByTime(5000);
  expect(ready).toHaveBeenCalledOnce();
});
