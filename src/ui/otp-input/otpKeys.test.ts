/*
 * Checks the pure key and paste rules of the code field without rendering it. Each key case writes
 * code and caret as one string, which the test splits before the call and again for the expected
 * result.
 */
import { expect, test } from 'vitest';
import { pressOtpKey, toOtpValue } from './otpKeys.ts';

test.each([
  // The bar stands before the box that is selected.
  { key: '5', from: '1234|', to: '12345|' },
  { key: '9', from: '1|234', to: '19|34' },
  { key: '9', from: '12345|6', to: '123459|' },
  { key: '9', from: '123456|', to: '123456|' },
  { key: 'Backspace', from: '1|234', to: '1|34' },
  { key: 'Backspace', from: '1234|', to: '123|' },
  { key: 'Backspace', from: '|', to: '|' },
  { key: 'Delete', from: '1|234', to: '1|34' },
  { key: 'Delete', from: '1234|', to: '1234|' },
  { key: 'ArrowLeft', from: '12|34', to: '1|234' },
  { key: 'ArrowLeft', from: '|1234', to: '|1234' },
  { key: 'ArrowRight', from: '123|4', to: '1234|' },
  { key: 'ArrowRight', from: '1234|', to: '1234|' },
])('$key on $from gives $to', ({ key, from, to }) => {
  // The index of the bar equals the number of digits before it: "1|234" gives the value "1234" and
  // the caret 1.
  const state = { value: from.replace('|', ''), caret: from.indexOf('|') };

  expect(pressOtpKey(state, key, 6)).toEqual({ value: to.replace('|', ''), caret: to.indexOf('|') });
});

// The last key is an Arabic-Indic digit, which `\d` does not match in JavaScript.
test.each(['Tab', 'Enter', 'a', 'F5', '٣'])('%s is left to the browser', (key) => {
  expect(pressOtpKey({ value: '12', caret: 1 }, key, 6)).toBeUndefined();
});

test.each([
  { text: '12-34 56 78', value: '123456' },
  { text: 'no code', value: '' },
])('pasted, "$text" gives "$value"', ({ text, value }) => {
  expect(toOtpValue(text, 6)).toBe(value);
});
