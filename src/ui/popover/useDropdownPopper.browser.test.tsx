/*
 * Renders an open list inside a wrapper that is still sliding when the list is first placed, then
 * compares the left edges of list and field in a real browser.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { useDropdownPopper } from './useDropdownPopper.ts';

function OpenList() {
  // The state setters serve as refs: mounting the elements triggers another render, and the hook,
  // which does nothing while either is null, then gets both.
  const [field, setField] = useState<HTMLElement | null>(null);
  const [list, setList] = useState<HTMLElement | null>(null);
  useDropdownPopper({ referenceElement: field, dropdownElement: list, isOpen: true });
  return (
    <>
      <input ref={setField} aria-label="Number" />
      <ul ref={setList}>
        <li>Anne Marie</li>
      </ul>
    </>
  );
}

test('a list that opens in a dialog that still moves stands below its field in the end', async () => {
  const { getByRole } = await render(
    <>
      <style>{'@keyframes rise { from { transform: translateY(32px) } }'}</style>
      <div style={{ margin: '100px 200px', animation: 'rise 50ms' }}>
        <OpenList />
      </div>
    </>,
  );
  const leftOf = (role: string) => getByRole(role).element().getBoundingClientRect().left;
  await Promise.all(document.getAnimations().map(({ finished }) => finished));
  // It polls because the update on animationend is asynchronous and may come after the animations
  // have finished.
  await expect.poll(() => leftOf('list')).toBe(leftOf('textbox'));
});
