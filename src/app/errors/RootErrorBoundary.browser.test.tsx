/*
 * Renders a component that throws inside the boundary, once per language, and expects a visible
 * heading and button in that language.
 */
import { expect, test, vi } from 'vitest';
import { renderApp } from '#testing/renderApp.tsx';
import { RootErrorBoundary } from './RootErrorBoundary.tsx';

function Broken(): never {
  throw new Error('The list has no rows');
}

test.each([
  { language: 'EN', title: /Oops.*Something went wrong/, button: 'Refresh page' },
  { language: 'FR', title: /Oups/, button: 'Actualiser la page' },
] as const)('an error while drawing shows a page in $language with a way on', async ({ language, title, button }) => {
  // React reports the caught error on the console, so the spy keeps this expected noise out of the
  // test output.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const screen = await renderApp(
    <RootErrorBoundary>
      <Broken />
    </RootErrorBoundary>,
    { language },
  );
  await expect.element(screen.getByRole('heading', { name: title })).toBeVisible();
  await expect.element(screen.getByRole('button', { name: button })).toBeVisible();
});
