/*
 * Tests the popover in a real browser, where layout, tab order and focus are genuine. Most tests
 * mount the same small page through `renderPopover`: a trigger, a panel with one button, and a
 * text field after it that serves both as the next tab stop and as a place to press outside. The
 * last one builds its own page, because it needs a panel that grows.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Popover, type PopoverProps } from './Popover.tsx';

const renderPopover = (props: Omit<PopoverProps, 'children'> = {}) =>
  render(
    <>
      <Popover placement="bottom" {...props}>
        <Popover.Trigger>
          <button type="button">Filters</button>
        </Popover.Trigger>
        <Popover.Content aria-label="Filter list">
          <button type="button">Apply</button>
        </Popover.Content>
      </Popover>
      <input aria-label="Name" />
    </>,
  );

test('the trigger opens the panel, which takes the focus, and closes it again', async () => {
  const screen = await renderPopover({ returnFocusOnClose: true });
  const trigger = screen.getByRole('button', { name: 'Filters' });
  // The closed panel is still rendered but hidden, so the role query finds it only with
  // `includeHidden`.
  const panel = screen.getByRole('dialog', { name: 'Filter list', includeHidden: true });
  await expect.element(panel).not.toBeVisible();

  await trigger.click();
  await expect.element(panel).toBeVisible();
  await expect.element(panel).toHaveFocus();
  // 12 is the default `gutter`, and the panel opens below the trigger.
  expect(panel.element().getBoundingClientRect().top).toBeCloseTo(
    trigger.element().getBoundingClientRect().bottom + 12,
    0,
  );

  await trigger.click();
  await expect.element(panel).not.toBeVisible();
  await expect.element(trigger).toHaveFocus();
});

// The first Tab goes from the panel to its button, the second leaves the panel. Then either the
// popover sends the focus to the trigger, or it goes on to the field as usual. The panel stays
// open in both cases.
test.each([
  { returnFocusOnClose: true, role: 'button', focused: 'Filters' },
  { returnFocusOnClose: false, role: 'textbox', focused: 'Name' },
])('Tab out of the open panel, returnFocusOnClose $returnFocusOnClose: the focus is on $focused', async (row) => {
  const screen = await renderPopover({ returnFocusOnClose: row.returnFocusOnClose });
  await screen.getByRole('button', { name: 'Filters' }).click();

  await userEvent.tab();
  await expect.element(screen.getByRole('button', { name: 'Apply' })).toHaveFocus();
  await userEvent.tab();

  await expect.element(screen.getByRole(row.role, { name: row.focused })).toHaveFocus();
  await expect.element(screen.getByRole('dialog')).toBeVisible();
});

test('a press outside closes the panel and keeps the focus where it was put', async () => {
  const onClickedOutside = vi.fn();
  const screen = await renderPopover({ returnFocusOnClose: true, onClickedOutside });
  await screen.getByRole('button', { name: 'Filters' }).click();
  const panel = screen.getByRole('dialog');
  await expect.element(panel).toBeVisible();
  await screen.getByRole('button', { name: 'Apply' }).click();
  expect(onClickedOutside).not.toHaveBeenCalled();

  await screen.getByLabelText('Name').click();

  // This locator has no `includeHidden`, so a closed panel counts as absent for it, though its
  // element is still rendered.
  await expect.element(panel).not.toBeInTheDocument();
  await expect.element(screen.getByLabelText('Name')).toHaveFocus();
  expect(onClickedOutside).toHaveBeenCalledOnce();
});

// A given `isOpen` takes precedence over the popover's own state, so the panel stays until the
// owner changes the prop.
test('an owner that holds the panel open is told of a press outside and decides by itself', async () => {
  const onClickedOutside = vi.fn();
  const screen = await renderPopover({ isOpen: true, onClickedOutside });

  await screen.getByLabelText('Name').click();

  expect(onClickedOutside).toHaveBeenCalledOnce();
  await expect.element(screen.getByRole('dialog')).toBeVisible();
});

test('a panel whose content comes later still fits into the window', async () => {
  // The padding leaves about 100 pixels above the trigger. A content of 50 and the gutter of 12
  // fit there; 150 and 12 do not, so the panel must move once it has grown.
  const renderPanel = (height: number) => (
    <div style={{ paddingTop: 100 }}>
      <Popover placement="top-start" strategy="absolute" usePortal isLazy>
        <Popover.Trigger>
          <button type="button">Devices</button>
        </Popover.Trigger>
        <Popover.Content>
          <div style={{ height }} />
        </Popover.Content>
      </Popover>
    </div>
  );
  const screen = await render(renderPanel(50));
  await screen.getByRole('button').click();
  await screen.rerender(renderPanel(150));
  // Polled, because the new position comes only after the resize observer has fired.
  await expect.poll(() => screen.getByRole('dialog').element().getBoundingClientRect().top).toBeGreaterThan(0);
});
