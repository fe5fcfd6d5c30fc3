/*
 * Tests the accordion in a real browser: first opening, closing and reporting by mouse and
 * keyboard, then the height of an open body when its width changes.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Accordion } from './Accordion.tsx';

/**
 * Without `exact`, the name `Second` would also match the button `Inside the second`.
 */
const header = (name: string) => page.getByRole('button', { name, exact: true });
const isOpen = (name: string) => header(name).element().getAttribute('aria-expanded') === 'true';

test('one item at a time: only the activated one reports, and closing it leaves all closed', async () => {
  const onFirst = vi.fn();
  const onSecond = vi.fn();
  // The empty child comes before the items, yet the default id 0 has to open the first item, which
  // has no id of its own.
  await render(
    <Accordion onlyOneShownAtOnce itemIdsOpenedByDefault={[0]}>
      {null}
      <Accordion.Item onOpenChange={onFirst}>
        <Accordion.Item.Header>First</Accordion.Item.Header>
        <Accordion.Item.Body>Body of the first</Accordion.Item.Body>
      </Accordion.Item>
      <Accordion.Item id="second" onOpenChange={onSecond}>
        <Accordion.Item.Header>Second</Accordion.Item.Header>
        <Accordion.Item.Body>
          <button type="button">Inside the second</button>
        </Accordion.Item.Body>
      </Accordion.Item>
    </Accordion>,
  );
  await expect.element(page.getByText('Body of the first')).toBeVisible();

  await header('First').click();
  expect([isOpen('First'), isOpen('Second')]).toEqual([false, false]);
  // Opens the first item again, so that opening the second one has something to close.
  await header('First').click();

  // The click has left the focus on the first header, and the next stop has to be the second
  // header.
  await userEvent.tab();
  await expect.element(header('Second')).toHaveFocus();
  await userEvent.keyboard('{Enter}');
  expect([isOpen('First'), isOpen('Second')]).toEqual([false, true]);
  // The first item reports its own two clicks, but not that the second one has closed it.
  expect(onFirst.mock.calls).toEqual([[false], [true]]);
  expect(onSecond.mock.calls).toEqual([[true]]);

  await userEvent.keyboard(' ');
  await expect.element(page.getByText('Inside the second')).not.toBeVisible();
});

test('an open body shows all of its text when the place gets narrower', async () => {
  const accordion = (width: number) => (
    <div style={{ width }}>
      <Accordion itemIdsOpenedByDefault={['a']}>
        <Accordion.Item itemId="a">
          <Accordion.Item.Header>Question</Accordion.Item.Header>
          <Accordion.Item.Body data-testid="body">{'A long answer. '.repeat(20)}</Accordion.Item.Body>
        </Accordion.Item>
      </Accordion>
    </div>
  );
  const screen = await render(accordion(600));
  const body = screen.getByTestId('body').element();
  // Zero means that no text is cut off.
  const hiddenPart = () => body.scrollHeight - body.clientHeight;
  // A body without any height could also have no hidden part, so the test waits for it to open
  // first.
  await expect.poll(() => body.clientHeight).toBeGreaterThan(0);
  await expect.poll(hiddenPart).toBe(0);

  // At 150 pixels the text wraps onto more lines, so a height kept from the width of 600 would cut
  // it off.
  await screen.rerender(accordion(150));
  await expect.poll(hiddenPart).toBe(0);
});
