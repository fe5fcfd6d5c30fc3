export type CategoriesState = Record<never, never>;
export type CategoriesAction = never;

const initialState: CategoriesState = {};

export function categoriesReducer(state = initialState): CategoriesState {
  return state;
}
