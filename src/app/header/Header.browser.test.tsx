/*
 * Checks the name that the user menu shows and the language switch before the login. Each test
 * renders first and dispatches the user data afterwards, so the header has to follow the store.
 */
import { expect, test } from 'vitest';
import { updateUserData } from '#core/user/state.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { Header } from './Header.tsx';

// The button prefers the first name while the open menu joins both: Ann and Lee give Ann outside
// and Ann Lee inside.
test.each([
  { names: { firstName: 'Ann', lastName: 'Lee' }, called: 'Ann', inFull: 'Ann Lee' },
  { names: { lastName: 'Lee' }, called: 'Lee', inFull: 'Lee' },
  { names: {}, called: 'My account', inFull: 'My account' },
])('the menu calls the user $called, and in full $inFull', async ({ names, called, inFull }) => {
  const { store, ...screen } = await renderApp(<Header />);
  store.dispatch(updateUserData(names));
  await screen.getByRole('button', { name: called }).click();
  await expect.element(screen.getByRole('menu').getByText(inFull, { exact: true })).toBeVisible();
});

test('before the login the language can be changed, there and back', async () => {
  const { store, ...screen } = await renderApp(<Header hasUserMenu={false} hasCreateAccountLink />);
  // A consumer is needed here, because business users get no link to create an account.
  store.dispatch(updateUserData({ userId: 'ann', b2bUser: false }));
  await screen.getByRole('button', { name: 'Français' }).click();
  await expect.element(screen.getByRole('link', { name: 'Créer un compte' })).toBeVisible();
  expect(localStorage.getItem('locale')).toBe('FR');
  await screen.getByRole('button', { name: 'English' }).click();
  await expect.element(screen.getByRole('link', { name: 'Create account' })).toBeVisible();
});
