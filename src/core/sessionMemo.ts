import {
  createSelector as createLastingSelector,
  type lruMemoize,
  type OutputSelector,
  type Selector,
} from '@reduxjs/toolkit';

let memos = new WeakMap<object, unknown>();

/** Drops every memoized result, with the names and numbers that it holds. A reset of the store calls it. */
export function forgetMemos(): void {
  memos = new WeakMap();
}

/** Wraps a memoized function, which is created at its first call in each session. */
export function perSession<Args extends unknown[], Result>(create: () => (...args: Args) => Result) {
  return (...args: Args): Result => {
    let memo = memos.get(create) as ReturnType<typeof create> | undefined;
    if (!memo) {
      memo = create();
      memos.set(create, memo);
    }
    return memo(...args);
  };
}

/** Use it instead of the toolkit's `createSelector`, which keeps its last result after a log-out. */
export const createSelector = <Inputs extends Selector[], Result>(
  inputs: [...Inputs],
  combine: OutputSelector<Inputs, Result>['resultFunc'],
  options: { memoize?: typeof lruMemoize } = {},
) => perSession(() => createLastingSelector(inputs, combine, options));
