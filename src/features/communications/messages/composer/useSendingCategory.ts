import { isCategoryMessagesDisabled } from '#core/categories/availability.ts';
import { selectDisplayCategoriesById, selectMessagingCategories } from '#core/categories/selectors.ts';
import type { Category } from '#core/categories/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';

/**
 * The user's number that sends. A conversation keeps to its own number; a new one without a choice takes the only one
 * that there is to choose.
 */
export function useSendingCategory(chosen: Category | undefined, isNewThread: boolean): Category | undefined {
  const categoriesById = useAppSelector(selectDisplayCategoriesById);
  const categories = useAppSelector(selectMessagingCategories);
  if (chosen) return categoriesById[chosen.id];
  if (!isNewThread) return undefined;

  const switchedOn = categories.filter((category) => !isCategoryMessagesDisabled(category));
  return [switchedOn, categories].find(({ length }) => length === 1)?.[0];
}
