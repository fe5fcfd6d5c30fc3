import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { useBodyScrollLock } from './useBodyScrollLock.ts';

function Dialog({ isOpen }: { isOpen: boolean }) {
  useBodyScrollLock(isOpen);
  return null;
}

test.each([
  {
    order: 'first',
    steps: [
      [false, true],
      [false, false],
    ],
  },
  {
    order: 'last',
    steps: [
      [true, false],
      [false, false],
    ],
  },
])('two dialogs lock the page until both are closed, the $order one first', async ({ steps }) => {
  const dialogs = ([first, second]: boolean[]) => (
    <>
      <Dialog isOpen={first ?? false} />
      <Dialog isOpen={second ?? false} />
    </>
  );
  const screen = await render(dialogs([true, true]));
  expect(document.body.style.overflow).toBe('hidden');
  await screen.rerender(dialogs(steps[0] ?? []));
  expect(document.body.style.overflow).toBe('hidden');
  await screen.rerender(dialogs(steps[1] ?? []));
  expect(document.body.style.overflow).toBe('');
});
