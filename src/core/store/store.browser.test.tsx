/*
 * Checks that a query which stays mounted through a reset sends a new request.
 */
import { expect, test } from 'vitest';
import { renderApp } from '#testing/renderApp.tsx';
import { api } from '../http/api.ts';
import { resetStore } from './reset.ts';

/**
 * A request takes the next name off the list, so `Bob` can only come from a second request, not
 * from a cached answer.
 */
const names = ['Ann', 'Bob'];
const { useGetNameQuery } = api.injectEndpoints({
  endpoints: (build) => ({
    getName: build.query<string | undefined, void>({ queryFn: async () => ({ data: names.shift() }) }),
  }),
});

function Greeting() {
  return <p>Hello {useGetNameQuery().currentData}</p>;
}

test('what is on the screen during a reset is asked for anew', async () => {
  const screen = await renderApp(<Greeting />);
  await expect.element(screen.getByText('Hello Ann')).toBeVisible();
  screen.store.dispatch(resetStore());
  await expect.element(screen.getByText('Hello Bob')).toBeVisible();
});
