/*
 * Checks in a real browser what the button promises its callers: a steady width while busy,
 * attributes they can replace, and colours that follow the theme.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { Button } from './Button.tsx';

// The theme sits on the document element, which outlives each rendered button, so it is put back
// for the next test.
afterEach(() => {
  document.documentElement.dataset.theme = 'b2b';
});

test('a busy button keeps its width and its name, and does not answer', async () => {
  const onClick = vi.fn();
  const screen = await render(<Button onClick={onClick}>Save the contact</Button>);
  const button = screen.getByRole('button', { name: 'Save the contact' });
  await button.click();
  // Measured before the spinner appears, to compare with the busy button below.
  const width = button.element().clientWidth;

  await screen.rerender(
    <Button onClick={onClick} loading disabled={false}>
      Save the contact
    </Button>,
  );
  // `loading` disables the button even though the caller passes `disabled={false}`.
  await expect.element(button).toBeDisabled();
  await expect.element(screen.getByTestId('button-loading-spinner')).toBeVisible();
  expect(button.element().clientWidth).toBe(width);
  expect(onClick).toHaveBeenCalledTimes(1);
});

test("a caller's own type and test id hold", async () => {
  const screen = await render(
    <Button type="submit" data-testid="login">
      Log in
    </Button>,
  );
  await expect.element(screen.getByTestId('login')).toHaveAttribute('type', 'submit');
});

// "brand" changes with the theme, while "brand-b2c" keeps its colour under the other one. The
// comparison is with the text of the `--fill` property, so the notation has to match too.
test.each([
  { theme: 'b2b', colorScheme: 'brand', fill: '#2dd08c' },
  { theme: 'b2c', colorScheme: 'brand', fill: '#32a8ff' },
  { theme: 'b2b', colorScheme: 'brand-b2c', fill: '#32a8ff' },
] as const)('under $theme, a $colorScheme button is $fill', async ({ theme, colorScheme, fill }) => {
  document.documentElement.dataset.theme = theme;
  const screen = await render(<Button colorScheme={colorScheme}>Call</Button>);
  expect(getComputedStyle(screen.getByRole('button').element()).getPropertyValue('--fill')).toBe(fill);
});
