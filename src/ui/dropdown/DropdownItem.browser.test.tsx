import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { DropdownItem } from './DropdownItem.tsx';

test('a row that stands alone answers the keyboard like a button; a hidden one is out of reach', async () => {
  const onClick = vi.fn();
  const onHiddenClick = vi.fn();
  const screen = await render(
    <>
      <DropdownItem isFocusable isHidden onClick={onHiddenClick}>
        Fax
      </DropdownItem>
      <DropdownItem isFocusable onClick={onClick}>
        Mobile
      </DropdownItem>
    </>,
  );

  await userEvent.tab();
  await expect.element(screen.getByRole('button', { name: 'Mobile' })).toHaveFocus();
  await userEvent.keyboard('{Enter} ');

  expect(onClick).toHaveBeenCalledTimes(2);
  expect(onHiddenClick).not.toHaveBeenCalled();
});

test('a hidden row makes no list scroll', async () => {
  const screen = await render(
    <div data-testid="list" style={{ position: 'relative', padding: 5, overflow: 'auto' }}>
      <DropdownItem>Mobile</DropdownItem>
      <DropdownItem isHidden>Fax</DropdownItem>
    </div>,
  );
  const { scrollWidth, scrollHeight, clientWidth, clientHeight } = screen.getByTestId('list').element();
  expect([scrollWidth, scrollHeight]).toEqual([clientWidth, clientHeight]);
});
