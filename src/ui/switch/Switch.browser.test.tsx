import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Switch } from './Switch.tsx';

test('a click on a switch at the edge of the page, half out of sight, does not scroll the page', async () => {
  await render(
    <section aria-label="Page" style={{ height: 200, overflow: 'auto' }}>
      <div style={{ height: 500 }} />
      <Switch aria-label="Ringtone" />
      <div style={{ height: 500 }} />
    </section>,
  );
  const scroller = page.getByRole('region', { name: 'Page' });
  scroller.element().scrollTop = 510;
  await scroller.click({ position: { x: 18, y: 6 } });
  await expect.element(page.getByLabelText('Ringtone')).toBeChecked();
  expect(scroller.element().scrollTop).toBe(510);
});
