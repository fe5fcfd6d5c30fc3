import { applyCategoryUpdate } from '../../categories/operations.ts';
import { readCategory, readChangedCategory } from '../../categories/readers.ts';
import { removeCategoriesFromStore } from '../../categories/removal.ts';
import { selectCategoriesById } from '../../categories/selectors.ts';
import { setAllCategories } from '../../categories/state.ts';
import { api } from '../../http/api.ts';
import { asIs, fieldOf, listOf } from '../../readers.ts';
import type { AppThunk } from '../../store/types.ts';
import { readIds, readKey, readPayload } from './payloads.ts';

/** A new number may have to be validated first, which the push does not tell. */
export const pubNubMessageHandlerCategoriesNewCategory = (payload: unknown): AppThunk => {
  const categories = readPayload(fieldOf('createdCategories', listOf(readCategory)), payload);
  return (dispatch) => {
    dispatch(setAllCategories(categories));
    dispatch(api.util.invalidateTags(['KycStatusData']));
  };
};

/** A number that is not in the store yet must come with all its fields. */
export const pubNubMessageHandlerCategoriesUpdateCategory = (payload: unknown): AppThunk => {
  const record = readPayload(fieldOf('category', asIs), payload);
  const categoryId = readKey('id', record);
  return (dispatch, getState) => {
    const known = selectCategoriesById(getState())[categoryId];
    const category = known ? readChangedCategory(known, record) : readCategory(record);
    if (category) dispatch(applyCategoryUpdate({ category }));
    // The push does not bring the week that another device may have saved.
    if (category?.scheduling?.enabled) {
      dispatch(api.util.invalidateTags([{ type: 'CategoryScheduling', id: categoryId }]));
    }
  };
};

export const pubNubMessageHandlerCategoriesRemoveCategory = (payload: unknown) =>
  removeCategoriesFromStore({ categoryIds: readPayload(fieldOf('deletedCategories', readIds), payload) });

/** Asks again which numbers are forwarded, where a screen shows it. */
export const pubNubMessageHandlerGreetingForward = () => api.util.invalidateTags(['GreetingsForwardList']);
