/*
 * Checks in a real browser which drawings take their accent from the surrounding text, and that an
 * unknown name draws nothing.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { Illustration } from './Illustration.tsx';
import { IllustrationName } from './IllustrationName.ts';

/**
 * Written just as `getComputedStyle` returns a colour, because the test compares strings.
 */
const ACCENT = 'rgb(1, 2, 3)';

// Two drawings must pick up the text colour and two must not, so the expected value is part of
// each case.
test.each([
  { name: IllustrationName.SUCCESS, followsText: true },
  { name: IllustrationName.PHONE_LOUPE, followsText: true },
  { name: IllustrationName.LOGOUT, followsText: false },
  { name: IllustrationName.PREMIUM_UNLOCKED, followsText: false },
])('the accent of $name follows the colour of the text: $followsText', async ({ name, followsText }) => {
  const { container } = await render(
    <div style={{ color: ACCENT }}>
      <Illustration name={name} />
    </div>,
  );
  const shapes = [...container.querySelectorAll('svg *')].map((shape) => getComputedStyle(shape));
  // Guards the cases that expect `false`: without any shapes, `some` would return `false` too and
  // the test would pass on an empty picture.
  expect(shapes.length).toBeGreaterThan(5);
  // One shape with the exact colour is enough. `currentColor` resolves to it, while the paler tint
  // mixed from it does not match.
  expect(shapes.some(({ fill, stroke }) => fill === ACCENT || stroke === ACCENT)).toBe(followsText);
});

test('a drawing that does not exist leaves its place empty', async () => {
  // The cast passes a name that is not in the table, which the type would otherwise refuse.
  const { container } = await render(<Illustration name={'SEARCH' as IllustrationName} />);
  expect(container).toBeEmptyDOMElement();
});
