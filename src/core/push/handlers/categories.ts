import { applyCategoryUpdate } from '../../categories/operations.ts';
import { removeCategoriesFromStore } from '../../categories/removal.ts';
import { setAllCategories } from '../../categories/state.ts';
import type { Category } from '../../categories/types.ts';
import { api } from '../../http/api.ts';
import { readIds, readRecord } from './payloads.ts';

export const pubNubMessageHandlerCategoriesNewCategory = (payload: unknown) =>
  setAllCategories(readRecord<{ createdCategories: Category[] }>(payload).createdCategories);
export const pubNubMessageHandlerCategoriesUpdateCategory = (payload: unknown) =>
  applyCategoryUpdate(readRecord<{ category: Category }>(payload));
export const pubNubMessageHandlerCategoriesRemoveCategory = (payload: unknown) =>
  removeCategoriesFromStore({
    categoryIds: readIds(readRecord<{ deletedCategories: unknown }>(payload).deletedCategories),
  });

/** Asks again which numbers are forwarded, where a screen shows it. */
export const pubNubMessageHandlerGreetingForward = () => api.util.invalidateTags(['GreetingsForwardList']);
