/*
 * Takes one window through three states: no mark yet, its own mark, and a mark overwritten in
 * local storage.
 */
import { expect, test } from 'vitest';
import { isCurrentTabActive, markTabActive } from './activeTab.ts';

test('the window that took the mark last is the active one', () => {
  expect(isCurrentTabActive()).toBe(true);
  markTabActive();
  expect(isCurrentTabActive()).toBe(true);
  localStorage.setItem('browserTabsActiveId', 'taken by another window');
  expect(isCurrentTabActive()).toBe(false);
});
