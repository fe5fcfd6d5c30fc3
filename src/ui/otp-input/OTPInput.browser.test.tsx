/*
 * Runs the code field in a real browser, since caret, focus and paste depend on native behaviour.
 * Each test mounts the field with a starting code, acts through keys, clicks or a paste event, and
 * reads the result from the one input behind the boxes.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { OTPInput } from './OTPInput.tsx';

function CodeField({ initial = '' }: { initial?: string }) {
  const [code, setCode] = useState(initial);
  return (
    <>
      <OTPInput count={6} value={code} onChange={setCode} aria-label="Code" />
      <button type="button">Continue</button>
    </>
  );
}

test('digits go where the caret stands, also when they come fast', async () => {
  const screen = await render(<CodeField />);
  const field = screen.getByLabelText('Code');

  await userEvent.tab();
  // The letter is dropped, so the code is 1234 with the caret at 4. Two steps left put it at 2,
  // where 9 and 8 overwrite 3 and 4.
  await userEvent.keyboard('12a34{ArrowLeft}{ArrowLeft}98');

  await expect.element(field).toHaveValue('1298');
});

test('a press on a box selects it, but none after the first empty one', async () => {
  const screen = await render(<CodeField initial="1234" />);
  const field = screen.getByLabelText('Code');

  await screen.getByTestId('otp-input-segment-1').click();
  await userEvent.keyboard('9');
  await expect.element(field).toHaveValue('1934');

  // Box 5 lies past the four digits, so the caret is held at 4 and the 5 is appended.
  await screen.getByTestId('otp-input-segment-5').click();
  await userEvent.keyboard('5');
  await expect.element(field).toHaveValue('19345');
});

test('a pasted code replaces all, and the next focus is on its last box', async () => {
  const screen = await render(<CodeField initial="99" />);
  const field = screen.getByLabelText('Code');
  const clipboardData = new DataTransfer();
  clipboardData.setData('text/plain', '12-34 56 78');

  await screen.getByTestId('otp-input-segment-0').click();
  field.element().dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }));
  await expect.element(field).toHaveValue('123456');

  // Focus leaves for the button and comes back. With six digits the caret then goes to 5, not 6,
  // so the 9 replaces the last digit.
  await userEvent.tab();
  await userEvent.tab({ shift: true });
  await userEvent.keyboard('9');
  await expect.element(field).toHaveValue('123459');
});
