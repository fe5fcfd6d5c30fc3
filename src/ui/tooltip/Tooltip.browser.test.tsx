/*
 * Drives the tooltip in a real browser with real pointer, keyboard and focus, because hover, focus
 * rings and bubble positions depend on layout. Most of the cases open a bubble, act on it and then
 * wait for it to show or go, so the order of steps within a test matters. The bubble stays mounted
 * while hidden: a query by role stops finding it, while a query by text still does, which is why
 * some checks expect absence and others only invisibility.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Tooltip, TooltipEventType, type TooltipProps } from './Tooltip.tsx';

/**
 * The padding leaves room above for the default placement. The props come last, so a test can
 * override the content or the delay, which null switches off.
 */
const renderTooltip = (props: TooltipProps) =>
  render(
    <div style={{ padding: 100 }}>
      <Tooltip content="You have no credit left" transitionInDelayMs={null} {...props} />
      <p>Elsewhere</p>
    </div>,
  );

test('a disabled button says why while the pointer is on it', async () => {
  const screen = await renderTooltip({
    children: (
      <button type="button" disabled>
        Call
      </button>
    ),
  });

  // The handlers sit on the span around the button, so the tooltip does not depend on events
  // handled by the disabled button itself.
  await userEvent.hover(screen.getByText('Call'));
  await expect.element(screen.getByRole('tooltip')).toBeVisible();

  await userEvent.hover(screen.getByText('Elsewhere'));
  await expect.element(screen.getByRole('tooltip')).not.toBeInTheDocument();
});

test('one that was switched off under the pointer does not come back after the pointer has left', async () => {
  const tooltip = (isDisabled: boolean) => (
    <>
      <Tooltip content="Help" useTransition={false} isDisabled={isDisabled}>
        Open the menu
      </Tooltip>
      <p>Elsewhere</p>
    </>
  );
  const screen = await render(tooltip(false));
  await userEvent.hover(screen.getByText('Open the menu'));
  await expect.element(screen.getByRole('tooltip')).toBeVisible();

  // The tooltip must be disabled before the pointer leaves: the leave then arrives as a request
  // while disabled, which clears the stored wish to show. Were it kept, enabling the tooltip again
  // would bring the bubble back.
  await screen.rerender(tooltip(true));
  await userEvent.hover(screen.getByText('Elsewhere'));
  await screen.rerender(tooltip(false));
  await expect.element(screen.getByRole('tooltip')).not.toBeInTheDocument();
});

test('one that opens on a press stays until a press elsewhere or on its close button', async () => {
  const callbackOnHide = vi.fn();
  const screen = await renderTooltip({
    children: 'Why?',
    eventType: TooltipEventType.CLICK,
    closeable: true,
    callbackOnHide,
  });

  await screen.getByText('Why?').click();
  // A press on the bubble's own text lies inside the content holder, so it does not count as a
  // press elsewhere.
  await screen.getByText('You have no credit left').click();
  await expect.element(screen.getByRole('tooltip')).toBeVisible();
  await screen.getByRole('button', { name: 'Close' }).click();
  await expect.element(screen.getByRole('tooltip')).not.toBeInTheDocument();

  await screen.getByText('Why?').click();
  await expect.element(screen.getByRole('tooltip')).toBeVisible();
  await screen.getByText('Elsewhere').click();
  await expect.element(screen.getByRole('tooltip')).not.toBeInTheDocument();
  // One call comes from the close button and one from the press elsewhere; the press inside the
  // bubble adds none.
  expect(callbackOnHide).toHaveBeenCalledTimes(2);
});

test('without room above, the bubble and its arrow move to a side that fits', async () => {
  const screen = await render(
    <Tooltip content="Mute" isOpen showArrow>
      At the top edge
    </Tooltip>,
  );
  const bottomOfReference = screen.getByTestId('tooltip-reference').element().getBoundingClientRect().bottom;
  const topOf = (element: Element) => element.getBoundingClientRect().top;

  // The default gutter of 5 puts the bubble 5 pixels below the reference. The arrow reaches 4
  // pixels back into that gap, which leaves 1. A precision of 0 allows a difference of less than
  // half a pixel.
  await expect.poll(() => topOf(screen.getByRole('tooltip').element())).toBeCloseTo(bottomOfReference + 5, 0);
  expect(topOf(screen.getByTestId('tooltip-arrow').element())).toBeCloseTo(bottomOfReference + 1, 0);
});

test('on a touch screen the mouse hovers and its click goes on, and a finger opens the bubble alone', async () => {
  vi.spyOn(navigator, 'maxTouchPoints', 'get').mockReturnValueOnce(5);
  const onRowClick = vi.fn();
  const screen = await render(
    <button type="button" style={{ margin: 100 }} onClick={onRowClick}>
      <Tooltip content="Anne Marie Smith">Ann</Tooltip>
    </button>,
  );
  const name = screen.getByTestId('tooltip-reference');
  // Moving the mouse here opens the bubble; the click that follows is no finger's, so it bubbles
  // on to the row and makes the one expected call.
  await name.click();
  await expect.element(screen.getByText('Anne Marie Smith')).toBeVisible();
  await name.unhover();
  await expect.element(screen.getByText('Anne Marie Smith')).not.toBeVisible();

  // A touch click is stopped at the reference, so the row's count stays at one.
  name.element().dispatchEvent(new PointerEvent('click', { bubbles: true, pointerType: 'touch' }));
  await expect.element(screen.getByText('Anne Marie Smith')).toBeVisible();
  expect(onRowClick).toHaveBeenCalledOnce();
});

test('the focus of the keyboard holds the bubble, and the focus of a click does not', async () => {
  const screen = await renderTooltip({ children: <button type="button">Call</button> });
  // Gives the second Tab a place to land outside the tooltip.
  await render(<input />);
  const bubble = screen.getByText('You have no credit left');
  await userEvent.tab();
  await expect.element(bubble).toBeVisible();
  await userEvent.tab();
  await expect.element(bubble).not.toBeVisible();

  // A mouse click focuses the button without matching :focus-visible, so leaving with the pointer
  // is enough to close the bubble.
  await screen.getByRole('button', { name: 'Call' }).click();
  await screen.getByText('Elsewhere').hover();
  await expect.element(bubble).not.toBeVisible();
});

test('a bubble that the keyboard holds lets a click through to what it covers', async () => {
  const onClick = vi.fn();
  const screen = await render(
    <>
      <Tooltip content="Open the dial pad" placement="bottom">
        <button type="button">Dial pad</button>
      </Tooltip>
      <button type="button" style={{ display: 'block' }} onClick={onClick}>
        Details
      </button>
    </>,
  );
  // The bubble opens downwards over the Details button, so the click below counts only if the
  // bubble lets it pass.
  await userEvent.tab();
  await expect.element(screen.getByText('Open the dial pad')).toBeVisible();
  await screen.getByText('Details').click();
  expect(onClick).toHaveBeenCalledOnce();
});
