/*
 * Tests the lock heartbeat inside a small component that moves to the next phase on a click, with
 * the API client's `request` replaced and the interval timer faked. One test checks when the timer
 * runs on and when it restarts, the other how failures are counted. Both rest on an interval of 30
 * seconds.
 */
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { rootApiClient } from '#core/http/clients.ts';
import type { PowerDialerPhase } from '#core/power-dialer/phase.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { useProspectLockHeartbeat } from './useProspectLockHeartbeat.ts';

const request = vi.spyOn(rootApiClient, 'request');

/**
 * The first step changes only the status, the second also the prospect.
 */
const PHASES = [
  { status: 'READY', prospectId: 'ann' },
  { status: 'CALLING', prospectId: 'ann' },
  { status: 'READY', prospectId: 'bob' },
];

function Session({ onLockLost }: { onLockLost: () => void }) {
  const [step, setStep] = useState(0);
  useProspectLockHeartbeat({ campaignId: 'spring', prospect: {}, ...PHASES[step] } as PowerDialerPhase, onLockLost);
  return (
    <button type="button" onClick={() => setStep(step + 1)}>
      Next phase
    </button>
  );
}

/** Moves the clock, and lets the service's answer arrive. */
async function pass(seconds: number) {
  await vi.advanceTimersByTimeAsync(seconds * 1000);
  await new Promise((resolve) => setTimeout(resolve));
}

beforeEach(() => {
  request.mockReset().mockResolvedValue({});
  // `setTimeout` stays real, because `pass` waits on it to let pending promises settle. If it were
  // faked, that wait would hang.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
});

afterEach(() => {
  vi.useRealTimers();
});

test('the timer runs on through the phases of one prospect, and starts anew with the next', async () => {
  const screen = await renderApp(<Session onLockLost={() => {}} />);
  const extended = () => request.mock.calls.map(([{ data }]) => data);
  await pass(20);
  await screen.getByRole('button').click();
  await pass(10);
  // 20 seconds before the click and 10 after it make one full interval, so the change of phase did
  // not restart the timer.
  expect(extended()).toEqual([{ campaignId: 'spring', prospectId: 'ann', extendLock: true }]);

  await pass(20);
  await screen.getByRole('button').click();
  // The first prospect's timer was 20 seconds into its interval at the click. Had it lived on, a
  // second request would have gone out after 10 more.
  await pass(29);
  expect(extended()).toHaveLength(1);
  await pass(1);
  expect(extended()).toMatchObject([{ prospectId: 'ann' }, { prospectId: 'bob' }]);
});

test('only four failures in a row lose the lock', async () => {
  const onLockLost = vi.fn();
  await renderApp(<Session onLockLost={onLockLost} />);
  // The success in fourth place clears the three failures before it, so the loss comes only with
  // the eighth beat. The check at the top of the loop proves that none of the first seven reported
  // it.
  for (const isRefused of [true, true, true, false, true, true, true, true]) {
    expect(onLockLost).not.toHaveBeenCalled();
    if (isRefused) request.mockRejectedValueOnce({ code: 'prospect-not-locked-by-caller', status: 209 });
    await pass(30);
  }
  expect(onLockLost).toHaveBeenCalledOnce();
});
