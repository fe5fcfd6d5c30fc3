import { afterEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { isEscapeHandled } from '../escape/handledEscape.ts';
import { Menu } from './Menu.tsx';

const onAnswer = vi.fn();
const onHold = vi.fn();
afterEach(() => vi.clearAllMocks());

const renderMenu = (chosen = 'nothing') =>
  render(
    <Menu>
      <Menu.Trigger>
        <button type="button">Actions</button>
      </Menu.Trigger>
      <Menu.Content>
        <h2>This call</h2>
        <Menu.Item isSelected={chosen === 'Answer'} onClick={onAnswer}>
          Answer
        </Menu.Item>
        <Menu.Item disabled>Record</Menu.Item>
        <Menu.Item isSelected={chosen === 'Hold'} onClick={onHold}>
          Hold
        </Menu.Item>
        <Menu.Item isSelected={chosen === 'Transfer'}>Transfer</Menu.Item>
      </Menu.Content>
    </Menu>,
  );

test.each([
  { chosen: 'nothing', keys: '{ArrowDown}', focused: 'Answer' },
  { chosen: 'nothing', keys: '{ArrowDown}{ArrowDown}', focused: 'Hold' },
  { chosen: 'nothing', keys: '{ArrowDown}{ArrowDown}{ArrowUp}', focused: 'Answer' },
  { chosen: 'nothing', keys: '{ArrowUp}', focused: 'Transfer' },
  { chosen: 'nothing', keys: '{ArrowUp}{ArrowDown}', focused: 'Answer' },
  { chosen: 'nothing', keys: '{Tab}{ArrowDown}', focused: 'Hold' },
  { chosen: 'Hold', keys: '{ArrowDown}', focused: 'Transfer' },
  { chosen: 'Answer', keys: '{ArrowUp}', focused: 'Transfer' },
])('with $chosen chosen, $keys leads to $focused', async ({ chosen, keys, focused }) => {
  const screen = await renderMenu(chosen);
  await screen.getByRole('button', { name: 'Actions' }).click();
  await expect.element(screen.getByRole('menu', { name: 'Actions' })).toHaveFocus();

  await userEvent.keyboard(keys);

  await expect.element(screen.getByRole('menuitemradio', { name: focused })).toHaveFocus();
});

test('Enter opens the menu, and in it chooses the row with the focus', async () => {
  const screen = await renderMenu();
  await userEvent.tab();

  await userEvent.keyboard('{Enter}');
  await expect.element(screen.getByRole('menu')).toBeVisible();
  await userEvent.keyboard('{ArrowUp}{ArrowUp}{Enter}');

  await expect.element(screen.getByRole('menu')).not.toBeInTheDocument();
  await expect.element(screen.getByRole('button', { name: 'Actions' })).toHaveFocus();
  expect(onHold).toHaveBeenCalledOnce();
  expect(onAnswer).not.toHaveBeenCalled();
});

test('Escape closes an open menu and is marked, so that the dialog around it stays', async () => {
  const marks: boolean[] = [];
  const dialogListener = (event: KeyboardEvent) => event.key === 'Escape' && marks.push(isEscapeHandled(event));
  document.addEventListener('keydown', dialogListener);
  const screen = await renderMenu();
  const trigger = screen.getByRole('button', { name: 'Actions' });

  await trigger.click();
  await userEvent.keyboard('{Escape}');
  await expect.element(screen.getByRole('menu')).not.toBeInTheDocument();
  await expect.element(trigger).toHaveFocus();
  await userEvent.keyboard('{Escape}');

  expect(marks).toEqual([true, false]);
  document.removeEventListener('keydown', dialogListener);
});

test('a menu that is higher than a zoomed window scrolls to its last action', async () => {
  const screen = await render(
    <Menu>
      <Menu.Trigger>
        <button type="button">Settings</button>
      </Menu.Trigger>
      <Menu.Content>
        {Array.from({ length: 40 }, (_, index) => `Action ${index}`).map((action) => (
          <Menu.Item key={action}>{action}</Menu.Item>
        ))}
      </Menu.Content>
    </Menu>,
  );
  await screen.getByRole('button', { name: 'Settings' }).click();
  await expect.element(screen.getByRole('menu')).toHaveFocus();

  await userEvent.keyboard('{ArrowUp}');

  const last = screen.getByRole('menuitem', { name: 'Action 39' });
  await expect.element(last).toHaveFocus();
  expect(last.element().getBoundingClientRect().bottom).toBeLessThanOrEqual(window.innerHeight);
});

test('Enter belongs to the field that has the focus, though the menu is still open', async () => {
  const onKeyDown = vi.fn(({ defaultPrevented }) => defaultPrevented);
  const field = (await render(<input aria-label="Search" onKeyDown={onKeyDown} />)).getByRole('textbox');
  const screen = await renderMenu();
  await screen.getByRole('button', { name: 'Actions' }).click();
  await userEvent.keyboard('{ArrowDown}');
  await userEvent.tab({ shift: true });
  await userEvent.tab({ shift: true });
  await expect.element(field).toHaveFocus();

  await userEvent.keyboard('{Enter}');
  expect(onKeyDown).toHaveLastReturnedWith(false);
  expect(onAnswer).not.toHaveBeenCalled();
});

test('a double click chooses once, and leaves the menu closed', async () => {
  const screen = await renderMenu();
  const trigger = screen.getByRole('button', { name: 'Actions' });
  await trigger.click();
  await screen.getByText('Hold').dblClick();
  expect(onHold).toHaveBeenCalledOnce();
  await expect.element(trigger).toHaveAttribute('aria-expanded', 'false');
  await expect.element(trigger).toHaveFocus();
});
