/*
 * Renders PageEmptyStateCore in a real browser and checks what each kind of account reads, which
 * colour its button gets, and that a custom button replaces the usual one.
 */
import { expect, test, vi } from 'vitest';
import { renderApp } from '#testing/renderApp.tsx';
import { PageEmptyStateCore } from './PageEmptyStateCore.tsx';
import { PageEmptyStateType } from './PageEmptyStateType.ts';

// The rest object passes only the account flags to the component, so a row that leaves one out
// exercises its default of false. No row sets a type, so the default, CALLS, applies.
test.each([
  { user: 'a business user', isUserB2B: true, title: 'It’s so empty here...', color: '#2dd08c' },
  { user: 'a consumer', title: 'No call history for now', color: '#32a8ff' },
  { user: 'a consumer with premium', isUserPremium: true, title: 'It’s so empty here...', color: '#32a8ff' },
])('$user without calls reads "$title"', async ({ user, title, color, ...account }) => {
  const buttonOnClick = vi.fn();
  const screen = await renderApp(<PageEmptyStateCore hasButton buttonOnClick={buttonOnClick} {...account} />);
  await expect.element(screen.getByRole('heading', { name: title })).toBeVisible();

  const button = screen.getByRole('button', { name: 'Make a call' });
  // The comparison is on the text of the custom property, so the expected colour must match its
  // notation too, not just the shade.
  expect(getComputedStyle(button.element()).getPropertyValue('--fill')).toBe(color);
  await button.click();
  expect(buttonOnClick).toHaveBeenCalledOnce();
});

test('a page can bring its own button, also one that has none by itself', async () => {
  const screen = await renderApp(
    <PageEmptyStateCore
      type={PageEmptyStateType.VOICEMAILS}
      hasButton
      customButton={<button type="button">Help</button>}
    />,
  );
  await expect.element(screen.getByRole('button')).toHaveTextContent('Help');
});
