import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { Input } from './Input.tsx';

test('typed text never runs under an element inside the field', async () => {
  const screen = await render(<Input rightElement={<span style={{ padding: 30 }} />} />);
  const field = screen.getByRole('textbox');
  await expect.element(field).toHaveStyle({ paddingRight: '60px', paddingLeft: '15px' });

  await screen.rerender(<Input />);
  await expect.element(field).toHaveStyle({ paddingRight: '15px' });
});

test('an error is read out, and again with its field', async () => {
  const screen = await render(<Input errorMessage="Enter a valid e-mail" />);

  await expect.element(screen.getByRole('alert')).toHaveTextContent('Enter a valid e-mail');
  await expect.element(screen.getByRole('textbox')).toHaveAccessibleDescription('Enter a valid e-mail');
  await expect.element(screen.getByRole('textbox')).toBeInvalid();
});
