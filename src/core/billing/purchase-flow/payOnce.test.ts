import { expect, test, vi } from 'vitest';
import { payOnce } from './payOnce.ts';

const LOST = { code: 'unknown_error' };
const REFUSED = { code: 'payment-declined', status: 209 };
const UNAVAILABLE = { code: 'unknown_error', status: 500 };

test('after a lost answer, nothing is paid until the service knows of no payment, however many tries are refused', async () => {
  const pay = vi.fn().mockResolvedValue({});
  const isPaid = vi.fn().mockResolvedValue(false);
  const tryToPay = () => payOnce({ subject: 'premium', pay, isPaid });

  pay.mockRejectedValueOnce(LOST);
  await expect(tryToPay()).rejects.toBe(LOST);
  isPaid.mockRejectedValueOnce(UNAVAILABLE);
  await expect(tryToPay()).rejects.toBe(UNAVAILABLE);
  expect(pay).toHaveBeenCalledOnce();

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
