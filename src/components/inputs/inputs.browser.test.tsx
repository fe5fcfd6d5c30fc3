/*
 * Tests the input components in a real browser, where heights are measured and a press on a label
 * reaches its control. Two small components hold the state that a controlled field needs while it
 * is typed in. The other tests render a component with fixed props and, where the owner's side
 * matters, render it again with new ones.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { renderApp } from '#testing/renderApp.tsx';
import { AdaptiveTextarea } from './AdaptiveTextarea.tsx';
import { InputCheckbox } from './InputCheckbox.tsx';
import { InputCommon } from './InputCommon.tsx';
import { InputPassword } from './InputPassword.tsx';
import { TextareaWithCounter } from './TextareaWithCounter.tsx';

/**
 * The form is there to notice a toggle that submits: a button inside a form does so unless its
 * type says otherwise.
 */
function LoginForm({ onSubmit }: { onSubmit: () => void }) {
  const [password, setPassword] = useState('');
  return (
    <form onSubmit={onSubmit}>
      <InputPassword label="Password" value={password} onChange={setPassword} hasToggleVisibility />
    </form>
  );
}

function Notes() {
  const [notes, setNotes] = useState('');
  return <TextareaWithCounter value={notes} maxLength={5} onChange={(event) => setNotes(event.target.value)} />;
}

// The second row is the surprising one: the hint already takes up the place, so the error replaces
// it although its message is hidden. Without a hint, as in the third row, nothing is shown.
test.each([
  { error: 'Too short', hint: 'Three digits', isErrorMessageHidden: false, message: 'Too short', isAlert: true },
  { error: 'Too short', hint: 'Three digits', isErrorMessageHidden: true, message: 'Too short', isAlert: true },
  { error: 'Too short', hint: '', isErrorMessageHidden: true, message: '', isAlert: false },
  { error: '', hint: 'Three digits', isErrorMessageHidden: false, message: 'Three digits', isAlert: false },
])('under a field with %o', async ({ message, isAlert, ...props }) => {
  const screen = await render(<InputCommon label="Extension" {...props} />);
  // What is typed in an input is not part of textContent, so this is the caption followed directly
  // by the message.
  expect(screen.container.textContent).toBe(`Extension${message}`);
  expect(screen.getByRole('alert').elements()).toHaveLength(isAlert ? 1 : 0);
});

test('a password can be read before it is sent', async () => {
  const onSubmit = vi.fn();
  const screen = await renderApp(<LoginForm onSubmit={onSubmit} />, { language: 'FR' });
  const field = screen.getByLabelText('Password', { exact: true });
  await field.fill('secret');
  await expect.element(field).toHaveAttribute('type', 'password');

  await screen.getByRole('button', { name: 'Afficher le mot de passe' }).click();
  await expect.element(field).toHaveAttribute('type', 'text');
  await expect.element(field).toHaveValue('secret');

  // The button is looked up by its other name, so this step also proves that the label changed
  // with the first click.
  await screen.getByRole('button', { name: 'Masquer le mot de passe' }).click();
  await expect.element(field).toHaveAttribute('type', 'password');
  expect(onSubmit).not.toHaveBeenCalled();
});

test('a text may run over its limit, and the counter says how far', async () => {
  const screen = await render(<Notes />);
  await screen.getByRole('textbox').fill('12345');
  // Five characters are exactly the limit, an excess of 0, so the counter adds nothing to the text
  // of the textarea.
  expect(screen.container.textContent).toBe('12345');
  await screen.getByRole('textbox').fill('1234567');
  // 7 characters less the limit of 5 leave 2.
  await expect.element(screen.getByText('-2')).toBeVisible();
});

test('a text area grows with its text up to 750 px, then scrolls', async () => {
  const linesOf = (count: number) => Array.from({ length: count }, () => 'line').join('\n');
  const screen = await render(<AdaptiveTextarea value={linesOf(10)} readOnly style={{ lineHeight: '20px' }} />);
  // This style object is live: after the second render it shows the new overflow without being
  // fetched again.
  const { style } = screen.getByRole('textbox').element() as HTMLTextAreaElement;
  const getHeight = () => screen.getByRole('textbox').element().clientHeight;
  // 10 lines of 20 px make 200.
  expect([getHeight(), style.overflow]).toEqual([200, 'hidden']);

  await screen.rerender(<AdaptiveTextarea value={linesOf(60)} readOnly style={{ lineHeight: '20px' }} />);
  // 60 lines need 1200 px. The component's code switches the overflow but does not cap the height,
  // so this also checks that the styles stop at the same 750.
  expect([getHeight(), style.overflow]).toEqual([750, 'auto']);
});

test('a checkbox reports what it became, and follows its owner again', async () => {
  const onChange = vi.fn();
  const screen = await render(
    <InputCheckbox indeterminate onChange={onChange}>
      All
    </InputCheckbox>,
  );
  const box = screen.getByRole('checkbox', { name: 'All' });
  await expect.element(box).toBePartiallyChecked();

  // The press lands on the text, not on the box, and reaches it through the label. A partly
  // checked box that was not ticked becomes ticked.
  await screen.getByText('All').click();
  expect(onChange.mock.calls).toEqual([[true]]);
  await expect.element(box).toBeChecked();

  // The owner now passes neither state, which must win over the tick left by the click.
  await screen.rerender(<InputCheckbox>All</InputCheckbox>);
  await expect.element(box).not.toBeChecked();
});
