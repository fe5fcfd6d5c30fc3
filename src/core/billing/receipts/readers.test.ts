/*
 * Feeds one whole and two faulty receipts through the reader.
 */
import { expect, test } from 'vitest';
import { readListedReceipts } from './readers.ts';

test('a receipt keeps only a web address as its link, and only a real date and price', () => {
  const whole = { invoiceNumber: '1', paymentMadeAt: '2026-03-05', price: 5, presignedUrl: 'https://files.example/1' };
  const damaged = { invoiceNumber: '2', paymentMadeAt: 'soon', price: '5', presignedUrl: 'file:///a?https://' };
  expect(readListedReceipts({ userCredits: { receipts: [whole, damaged, {}] } })).toEqual({
    userCredits: { receipts: [whole, { invoiceNumber: '2' }] },
  });
});
