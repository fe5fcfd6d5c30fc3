/*
 * Keeps the user's numbers, the statistics of their plans, the colour table and the progress of
 * related requests. The creators build typed actions, and the reducer answers them with a new
 * state object without changing the old one, so a change shows in the reference. Numbers sit in a
 * map under their id, so a number with a known id replaces the earlier one. Statistics are a
 * separate array linked by `categoryId`, and removing a number leaves its entry there.
 */
import { RequestStatus, withStatuses } from '../store/requestStatus.ts';
import type { Category, CategoryColor, CategoryColorType, CategoryStatistics } from './types.ts';

export type CategoriesState = {
  /**
   * The key is the number's own `id`.
   */
  data: Record<string, Category>;
  /** True until the first list has arrived. */
  isLoading: boolean;
  /**
   * Replaced as a whole by each load, not merged.
   */
  statistics: CategoryStatistics[];
  statuses: Record<'unsubscribeNumber' | 'fetchStatistics' | 'fetchCategoryColors', RequestStatus>;
  /**
   * The full table, in which the selectors also look for the colours of expired and disabled
   * numbers.
   */
  categoryColors: CategoryColor[];
  /** The colours that the user can choose. */
  availableColorTypes: CategoryColorType[];
};

type NextPlanDuration = { categoryId: string; nextPlanDuration: number };

/**
 * The `type` field tells the reducer which other fields an action has. A new action also needs a
 * case there, or it falls to `default` and changes nothing.
 */
export type CategoriesAction =
  | { type: 'ADD_CATEGORY'; category: Category }
  | { type: 'SET_ALL_CATEGORIES'; categories: Category[] }
  | { type: 'UPDATE_CATEGORY'; categoryId: string; data: Partial<Category> }
  | { type: 'REMOVE_CATEGORY'; categoryId: string }
  | { type: 'CATEGORY_IS_LOADING'; isLoading: boolean }
  | {
      type: 'SET_CATEGORY_COLORS_AND_AVAILABLE_COLORS';
      categoryColors: CategoryColor[];
      availableColorTypes: CategoryColorType[];
    }
  | { type: 'CATEGORIES_SET_STATUS_FETCH_CATEGORY_COLORS'; status: RequestStatus }
  | { type: 'CATEGORIES_SET_STATUS_CANCEL_SUBSCRIPTION'; status: RequestStatus }
  | { type: 'CATEGORIES_SET_STATUS_FETCH_STATISTICS'; status: RequestStatus }
  | { type: 'CATEGORIES_SET_STATISTICS_DATA'; data: CategoryStatistics[] }
  | ({ type: 'CATEGORIES_STATISTICS_UPDATE_NEXT_PLAN_DURATION' } & NextPlanDuration)
  | { type: 'CATEGORIES_STATISTICS_REMOVE_NEXT_PLAN_DURATION'; categoryId: string };

export const addCategory = (category: Category): CategoriesAction => ({ type: 'ADD_CATEGORY', category });
/** Adds to the numbers that are there. */
export const setAllCategories = (categories: Category[]): CategoriesAction => ({
  type: 'SET_ALL_CATEGORIES',
  categories,
});
/**
 * Fields that `data` leaves out keep their values. A number that is not in the store is not
 * created.
 */
export const updateCategory = (categoryId: string, data: Partial<Category>): CategoriesAction => ({
  type: 'UPDATE_CATEGORY',
  categoryId,
  data,
});
export const removeCategoryFromStore = (categoryId: string): CategoriesAction => ({
  type: 'REMOVE_CATEGORY',
  categoryId,
});
export const setCategoriesIsLoading = (isLoading: boolean): CategoriesAction => ({
  type: 'CATEGORY_IS_LOADING',
  isLoading,
});
/**
 * Both lists travel in one action, so the picker never filters a new table by old types.
 */
export const setCategoryColors = (
  categoryColors: CategoryColor[],
  availableColorTypes: CategoryColorType[],
): CategoriesAction => ({ type: 'SET_CATEGORY_COLORS_AND_AVAILABLE_COLORS', categoryColors, availableColorTypes });
export const setFetchCategoryColorsStatus = (status: RequestStatus): CategoriesAction => ({
  type: 'CATEGORIES_SET_STATUS_FETCH_CATEGORY_COLORS',
  status,
});
export const setCancelSubscriptionStatus = (status: RequestStatus): CategoriesAction => ({
  type: 'CATEGORIES_SET_STATUS_CANCEL_SUBSCRIPTION',
  status,
});
export const setFetchStatisticsStatus = (status: RequestStatus): CategoriesAction => ({
  type: 'CATEGORIES_SET_STATUS_FETCH_STATISTICS',
  status,
});
export const setCategoriesStatistics = (data: CategoryStatistics[]): CategoriesAction => ({
  type: 'CATEGORIES_SET_STATISTICS_DATA',
  data,
});
export const updateCategoryNextPlanDuration = (change: NextPlanDuration): CategoriesAction => ({
  type: 'CATEGORIES_STATISTICS_UPDATE_NEXT_PLAN_DURATION',
  ...change,
});
export const removeCategoryNextPlanDuration = (categoryId: string): CategoriesAction => ({
  type: 'CATEGORIES_STATISTICS_REMOVE_NEXT_PLAN_DURATION',
  categoryId,
});

/**
 * `isLoading` starts as true, and storing numbers does not clear it:
 * `setCategoriesIsLoading(false)` must be dispatched as well.
 */
const initialState: CategoriesState = {
  data: {},
  isLoading: true,
  statistics: [],
  statuses: {
    unsubscribeNumber: RequestStatus.IDLE,
    fetchStatistics: RequestStatus.IDLE,
    fetchCategoryColors: RequestStatus.IDLE,
  },
  categoryColors: [],
  availableColorTypes: [],
};

/**
 * Gives the matching entry to `change` and keeps the other entries as the same objects. Without a
 * match, the statistics keep their content in a new array.
 */
const changeStatistics = (
  state: CategoriesState,
  categoryId: string,
  change: (entry: CategoryStatistics) => CategoryStatistics,
): CategoriesState => ({
  ...state,
  statistics: state.statistics.map((entry) => (entry.categoryId === categoryId ? change(entry) : entry)),
});

export function categoriesReducer(state = initialState, action: CategoriesAction): CategoriesState {
  switch (action.type) {
    case 'ADD_CATEGORY':
      return { ...state, data: { ...state.data, [action.category.id]: action.category } };
    case 'SET_ALL_CATEGORIES': {
      // Entries without a phone number are dropped, because selectors read its fields unchecked;
      // `selectHasTrialCategory`, for one, would throw.
      const categories = action.categories.filter(({ virtualPhoneNumber }) => virtualPhoneNumber);
      // The later spread wins: with `a` and `b` stored, a list of a newer `b` and `c` gives `a`,
      // the newer `b` and `c`. A number missing from the list is not removed; that takes
      // `REMOVE_CATEGORY`.
      return { ...state, data: { ...state.data, ...Object.fromEntries(categories.map((item) => [item.id, item])) } };
    }
    case 'UPDATE_CATEGORY': {
      const category = state.data[action.categoryId];
      // An answer about a number can arrive after the number was deleted.
      if (!category) return state;
      // The merge goes one level deep, so nested objects must be given in full. An update with
      // `scheduling: { enabled: false }` drops a stored `next`.
      return { ...state, data: { ...state.data, [category.id]: { ...category, ...action.data } } };
    }
    case 'REMOVE_CATEGORY': {
      // Copies all entries but the removed one. For an unknown id the copy has the same content.
      const { [action.categoryId]: _removed, ...data } = state.data;
      return { ...state, data };
    }
    case 'CATEGORY_IS_LOADING':
      return { ...state, isLoading: action.isLoading };
    case 'SET_CATEGORY_COLORS_AND_AVAILABLE_COLORS':
      return { ...state, categoryColors: action.categoryColors, availableColorTypes: action.availableColorTypes };
    case 'CATEGORIES_SET_STATUS_FETCH_CATEGORY_COLORS':
      return withStatuses(state, { fetchCategoryColors: action.status });
    // Cancelling a subscription is tracked under the name `unsubscribeNumber`.
    case 'CATEGORIES_SET_STATUS_CANCEL_SUBSCRIPTION':
      return withStatuses(state, { unsubscribeNumber: action.status });
    case 'CATEGORIES_SET_STATUS_FETCH_STATISTICS':
      return withStatuses(state, { fetchStatistics: action.status });
    case 'CATEGORIES_SET_STATISTICS_DATA':
      return { ...state, statistics: action.data };
    case 'CATEGORIES_STATISTICS_UPDATE_NEXT_PLAN_DURATION':
      return changeStatistics(state, action.categoryId, (entry) => ({
        ...entry,
        nextPlanDuration: action.nextPlanDuration,
      }));
    case 'CATEGORIES_STATISTICS_REMOVE_NEXT_PLAN_DURATION':
      // Takes the field out instead of setting it to `undefined`, so the entry looks as it does
      // when no change is pending.
      return changeStatistics(state, action.categoryId, ({ nextPlanDuration: _removed, ...entry }) => entry);
    default:
      // Redux passes unrelated actions to this reducer too. Returning the same object tells
      // readers that nothing changed.
      return state;
  }
}
