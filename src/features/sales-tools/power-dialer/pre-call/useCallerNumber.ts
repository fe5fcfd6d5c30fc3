/*
 * Works out which unexpired category a campaign call goes out from: the one chosen by hand, or
 * else the first enabled one.
 */
import { useState } from 'react';
import { findFirstEnabledCategory, isCategoryCallsDisabled } from '#core/categories/availability.ts';
import { selectUnexpiredCategories } from '#core/categories/selectors.ts';
import type { Category } from '#core/categories/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';

export type CallerNumber = { categories: Category[]; category?: Category; choose: (category: Category) => void };

/** Holds the choice of the user's number to call from. */
export function useCallerNumber(): CallerNumber {
  const categories = useAppSelector(selectUnexpiredCategories);
  // Only the id is kept, so updates to the category in the store show through.
  const [chosenId, setChosenId] = useState<string>();
  // A chosen category that has left the list counts as no choice.
  const category =
    categories.find(({ id }) => id === chosenId) ?? findFirstEnabledCategory(categories, isCategoryCallsDisabled);
  return { categories, category, choose: ({ id }) => setChosenId(id) };
}
