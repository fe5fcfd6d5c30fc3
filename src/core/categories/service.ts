import { mobileApiClient } from '../http/clients.ts';
import type { Category, CategoryColor, CategoryColorType } from './types.ts';

/** All switches of a number, each as it shall be. */
export type CategorySwitches = {
  categoryId: string;
  enable: boolean;
  callEnable: boolean;
  messageEnable: boolean;
  voicemailEnable: boolean;
};

export const categoriesService = {
  async fetchCategories(): Promise<Category[]> {
    const { categories } = await mobileApiClient.get<{ categories: Category[] }>('v3/get-categories', {
      inclCounter: 'true',
    });
    return categories;
  },
  async fetchColorNames() {
    const { colorNames, colorPicker } = await mobileApiClient.get<{
      colorNames: CategoryColor[];
      colorPicker: CategoryColorType[];
    }>('authenticated/category/get-color-names');
    return { colorNames, colorPicker };
  },
  switchCategoryStatus: (switches: CategorySwitches) => mobileApiClient.post('/switch-category-status', switches),
  updateCategory: ({ id, color, name }: Pick<Category, 'id' | 'color' | 'name'>) =>
    mobileApiClient.post('/update-category', { id, color, name }),
  updateCategoryCore: ({ id, color, colorType, name }: Pick<Category, 'id' | 'color' | 'colorType' | 'name'>) =>
    mobileApiClient.post('/update-category-core', { categoryId: id, color, colorType, name }),
  deleteCategory: (body: { categoryId: string }) => mobileApiClient.post('/delete-category', body),
  cancelSubscription: (body: { categoryId: string }) =>
    mobileApiClient.post('/authenticated/category/cancel-subscription', body),
};
