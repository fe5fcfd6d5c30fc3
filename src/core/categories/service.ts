/*
 * Sends the requests about the user's numbers through the mobile API client. The two fetches pass
 * their answer through a reader before the caller gets it, while the posts hand back what the
 * client returns. Nothing is stored here, so callers update the state themselves.
 */
import { mobileApiClient } from '../http/clients.ts';
import { readAnswer } from '../http/readAnswer.ts';
import { fieldOf, listOf } from '../readers.ts';
import { readCategory, readColorTable } from './readers.ts';
import type { Category } from './types.ts';

/** All switches of a number, each as it shall be. */
export type CategorySwitches = {
  categoryId: string;
  enable: boolean;
  callEnable: boolean;
  messageEnable: boolean;
  voicemailEnable: boolean;
};

export const categoriesService = {
  // The list is taken from the answer's `categories` field, and `readCategory` reads its entries.
  fetchCategories: () =>
    readAnswer(
      fieldOf('categories', listOf(readCategory)),
      mobileApiClient.get('v3/get-categories', { inclCounter: 'true' }),
    ),
  fetchColorNames: () => readAnswer(readColorTable, mobileApiClient.get('authenticated/category/get-color-names')),
  // The type demands all four switches, so a caller that changes one fills in the others with
  // their present values.
  switchCategoryStatus: (switches: CategorySwitches) => mobileApiClient.post('/switch-category-status', switches),
  updateCategory: ({ id, color, name }: Pick<Category, 'id' | 'color' | 'name'>) =>
    mobileApiClient.post('/update-category', { id, color, name }),
  // Sends the id as `categoryId`, where `updateCategory` sends it as `id`, and adds the colour's
  // type.
  updateCategoryCore: ({ id, color, colorType, name }: Pick<Category, 'id' | 'color' | 'colorType' | 'name'>) =>
    mobileApiClient.post('/update-category-core', { categoryId: id, color, colorType, name }),
  deleteCategory: (body: { categoryId: string }) => mobileApiClient.post('/delete-category', body),
  cancelSubscription: (body: { categoryId: string }) =>
    mobileApiClient.post('/authenticated/category/cancel-subscription', body),
};
