import { expect, test } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import { refreshActiveTab, takeActiveTab } from './operations.ts';
import { selectIsActiveTab } from './selectors.ts';

test('a window is the active one until another takes the mark', () => {
  const store = createTestStore();
  store.dispatch(takeActiveTab());
  expect(selectIsActiveTab(store.getState())).toBe(true);

  localStorage.setItem('browserTabsActiveId', 'another window');
  store.dispatch(refreshActiveTab());
  expect(selectIsActiveTab(store.getState())).toBe(false);
});
