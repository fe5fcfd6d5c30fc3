/*
 * Checks which addresses count as a blocked page, seen by a STARTER account.
 */
import { expect, test } from 'vitest';
import { updateUserData } from '#core/user/state.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { useBlockedFeaturePath } from './useBlockedFeaturePath.ts';

/**
 * Prints both results of the hook as one text.
 */
function Page() {
  const { isCurrentPathBlocked, featureBlockFeatureType } = useBlockedFeaturePath();
  return isCurrentPathBlocked ? `no ${featureBlockFeatureType}` : 'the page';
}

// `%63` is an encoded `c`, so that path is `/contacts`, and the query is ignored. A longer path
// such as `/calls/1` does not match, as the routes must fit the whole path.
test.each([
  { path: '/calls', shown: 'no CALLS' },
  { path: '/Calls/', shown: 'no CALLS' },
  { path: '/%63ontacts?from=link', shown: 'no CONTACTS' },
  { path: '/calls/1', shown: 'the page' },
  { path: '/settings/plans', shown: 'the page' },
])('at $path a user of the smallest plan sees $shown', async ({ path, shown }) => {
  const { store, ...screen } = await renderApp(<Page />, { path });
  store.dispatch(updateUserData({ userId: 'ann', b2bUser: false, accountType: 'STARTER' }));
  await expect.element(screen.getByText(shown, { exact: true })).toBeVisible();
});
