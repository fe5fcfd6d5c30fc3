/*
 * Checks through the global `dataLayer` how often a page view is reported. `Page` offers one
 * button that only renders again and one that changes the path, so the two causes can be told
 * apart.
 */
import { useState } from 'react';
import { useNavigate } from 'react-router';
import { afterEach, expect, test } from 'vitest';
import { renderApp } from '#testing/renderApp.tsx';
import { PageViewTracker } from './PageViewTracker.tsx';

// The data layer is global and would carry its entries into the next test.
afterEach(() => {
  globalThis.dataLayer = undefined;
});

/**
 * The `customVariables` object is a new one on each render, so a tracker that compared it by
 * identity would report again.
 */
function Page() {
  const [count, setCount] = useState(0);
  const navigate = useNavigate();
  return (
    <>
      <PageViewTracker customVariables={{ envTemplate: 'error_server' }} />
      <button type="button" onClick={() => setCount(count + 1)}>
        Drawn again: {count}
      </button>
      <button type="button" onClick={() => navigate('/contacts')}>
        Contacts
      </button>
    </>
  );
}

test('a page view is reported once for each path, however often the page is drawn', async () => {
  // Set before rendering, because the first report is made as soon as the page is mounted.
  globalThis.dataLayer = [];
  const screen = await renderApp(<Page />, { path: '/calls' });
  await screen.getByText('Drawn again').click();
  await expect.element(screen.getByText('Drawn again: 1')).toBeVisible();
  // Read only after the new count is visible, so a second report caused by that render would have
  // had its chance to appear.
  expect(globalThis.dataLayer).toEqual([expect.objectContaining({ event: 'page_view', envTemplate: 'error_server' })]);

  await screen.getByText('Contacts').click();
  await expect.poll(() => globalThis.dataLayer).toHaveLength(2);
});
