import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { SESSION_STORAGE_KEYS } from '../../constants/storageKeys.ts';
import { payOnce } from './payOnce.ts';

const LOST = { code: 'unknown_error' };
const REFUSED = { code: 'payment-declined', status: 209 };
const UNAVAILABLE = { code: 'unknown_error', status: 500 };
const PENDING = { code: 'payment-pending' };

const pay = vi.fn();
const isPaid = vi.fn();
const tryToPay = () => payOnce({ subject: 'premium', pay, isPaid });

beforeEach(() => {
  vi.useFakeTimers();
  pay.mockReset().mockResolvedValue({});
  isPaid.mockReset().mockResolvedValue(false);
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test('after a lost answer, nothing is paid until the service has had a minute and knows of no payment', async () => {
  pay.mockImplementationOnce(async () => {
    vi.advanceTimersByTime(90_000);
    throw LOST;
  });
  await expect(tryToPay()).rejects.toEqual(PENDING);
  vi.advanceTimersByTime(59_000);
  await expect(tryToPay()).rejects.toEqual(PENDING);
  vi.advanceTimersByTime(1000);
  isPaid.mockRejectedValueOnce(UNAVAILABLE);
  await expect(tryToPay()).rejects.toEqual(PENDING);
  expect(pay).toHaveBeenCalledOnce();

  // A refusal says nothing of the first try, and begins no new minute.
  pay.mockRejectedValueOnce(REFUSED);
  await expect(tryToPay()).rejects.toBe(REFUSED);
  expect(pay).toHaveBeenCalledTimes(2);
  isPaid.mockResolvedValueOnce(true);
  await tryToPay();
  expect(pay).toHaveBeenCalledTimes(2);

  // What is settled is not asked about again.
  isPaid.mockClear();
  await tryToPay();
  expect(pay).toHaveBeenCalledTimes(3);
  expect(isPaid).not.toHaveBeenCalled();
});

test('without a network nothing is sent, and the next try pays at once', async () => {
  vi.stubGlobal('navigator', { onLine: false });
  isPaid.mockRejectedValueOnce(LOST);
  await expect(tryToPay()).rejects.toBe(LOST);
  expect(pay).not.toHaveBeenCalled();

  vi.unstubAllGlobals();
  await tryToPay();
  expect(pay).toHaveBeenCalledOnce();
});

// Earlier versions noted `true`.
test.each(['{}', 'true'])(
  'a payment noted as %s by a page that went away while it waited may go on for a minute',
  async (note) => {
    sessionStorage.setItem(`${SESSION_STORAGE_KEYS.UNANSWERED_PAYMENT}-premium`, note);
    vi.setSystemTime(performance.timeOrigin + 59_000);
    await expect(tryToPay()).rejects.toEqual(PENDING);
    // A further page begins no new minute.
    vi.stubGlobal('performance', { timeOrigin: Date.now() });
    vi.advanceTimersByTime(1000);
    await tryToPay();
    expect(pay).toHaveBeenCalledOnce();
  },
);
