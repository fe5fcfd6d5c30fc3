/*
 * Checks how a checkbox without a `checked` prop mixes the user's clicks with the state its owner
 * gives.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { Checkbox } from './Checkbox.tsx';

test('the box follows the user until its owner changes the state', async () => {
  const onChange = vi.fn();
  const screen = await render(
    <Checkbox indeterminate onChange={onChange}>
      All
    </Checkbox>,
  );
  const box = screen.getByRole('checkbox', { name: 'All' });
  await expect.element(box).toBePartiallyChecked();

  await screen.getByText('All').click();
  await expect.element(box).toBeChecked();
  expect(onChange).toHaveBeenCalledOnce();

  // The same props again are no change by the owner, so the user's tick survives this render;
  // dropping `indeterminate` afterwards is one and clears it.
  await screen.rerender(
    <Checkbox indeterminate onChange={onChange}>
      All
    </Checkbox>,
  );
  await expect.element(box).toBeChecked();

  await screen.rerender(<Checkbox>All</Checkbox>);
  await expect.element(box).not.toBeChecked();
});
