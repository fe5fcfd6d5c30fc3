/*
 * Reads the categories state and derives the lists that are offered for display, calls and
 * messages. The derived lists build on one another: the stored map becomes an array, then a
 * display version with expired numbers recoloured, then a version without numbers from blocked
 * countries, which the call and message lists filter further. A change to an early step therefore
 * reaches all lists after it. Lookups by id or subscription come in two steps: the key first, then
 * the state.
 */
import { CATEGORY_CONSTANTS } from '../constants/limits.ts';
import { createSelector } from '../sessionMemo.ts';
import type { RootState } from '../store/rootReducer.ts';
import {
  excludeKybBlockedCategories,
  filterActiveNonSmsCategories,
  filterCallableCategories,
  filterUnexpiredCategories,
  filterVisibleCategories,
  findCategoryById,
  getCategoryPhoneNumber,
  isCategoryExpired,
  isCategorySmsUnsupported,
} from './availability.ts';
import { sortCategoriesByExpiry } from './expiry.ts';
import { selectKybBlockedCountryCodes } from './kycSelectors.ts';
import { type Category, CategoryColorType } from './types.ts';

export const selectCategoriesState = (state: RootState) => state.categories;
export const selectCategoriesIsLoading = (state: RootState) => state.categories.isLoading;
export const selectCategoriesById = (state: RootState) => state.categories.data;
/**
 * `Object.values` builds a new array on each call, hence `createSelector`. Ids that look like
 * whole numbers come first in ascending order, the others in the order in which they were added.
 */
export const selectCategories = createSelector([selectCategoriesById], (categories) => Object.values(categories));

export const selectHasCategories = (state: RootState) => selectCategories(state).length > 0;
export const selectHasTrialCategory = (state: RootState) =>
  selectCategories(state).some(({ virtualPhoneNumber }) => virtualPhoneNumber.b2bTrial);

/**
 * Searches the stored numbers, so an expired one still has its own colour here, unlike in
 * `selectDisplayCategoryById`.
 */
export const selectCategoryById = (id: string) => (state: RootState) => findCategoryById(selectCategories(state), id);
export const selectCategoryBySubscriptionId = (subscriptionId: string) => (state: RootState) =>
  selectCategories(state).find((category) => category.subscriptionId === subscriptionId);
export const selectCategoryCountryIsoCode = (id: string) => (state: RootState) =>
  selectCategoryById(id)(state)?.virtualPhoneNumber.countryIsoCode;
/**
 * The result is an object even without a match; its field is then `undefined`. The comparison is
 * strict, so the same number in another notation is not found. Each call builds a selector of its
 * own.
 */
export const selectCategoryByPhoneNumber = (phoneNumber: string) =>
  createSelector([selectCategories], (categories) => ({
    categoryByPhoneNumber: categories.find((category) => getCategoryPhoneNumber(category) === phoneNumber),
  }));

const selectCategoryColors = (state: RootState) => state.categories.categoryColors;
const selectAvailableColorTypes = (state: RootState) => state.categories.availableColorTypes;
/** What the colour picker offers. */
export const selectAvailableCategoryColors = createSelector(
  [selectCategoryColors, selectAvailableColorTypes],
  (colors, availableTypes) => colors.filter(({ name }) => availableTypes.includes(name)),
);
/**
 * Gives `undefined` while the colour table is empty, which the two selectors below turn into a
 * fixed colour.
 */
const selectColorOfType = (type: CategoryColorType) => (state: RootState) =>
  selectCategoryColors(state).find(({ name }) => name === type)?.color;
/**
 * `||` also replaces an empty colour text, which `??` would let through.
 */
export const selectDisabledCategoryColor = (state: RootState) =>
  selectColorOfType(CategoryColorType.COLOR_TYPE_DISABLED)(state) || CATEGORY_CONSTANTS.COLORS.DISABLED;
export const selectExpiredCategoryColor = (state: RootState) =>
  selectColorOfType(CategoryColorType.COLOR_TYPE_EXPIRED)(state) || CATEGORY_CONSTANTS.COLORS.EXPIRED;

/** The numbers for display. An expired one loses its own colour. */
export const selectDisplayCategoriesById = createSelector(
  [selectCategories, selectExpiredCategoryColor],
  (categories, expiredColor): Record<string, Category> =>
    Object.fromEntries(
      categories.map((category) => [
        category.id,
        isCategoryExpired(category) ? { ...category, color: expiredColor } : category,
      ]),
    ),
);
export const selectDisplayCategories = createSelector([selectDisplayCategoriesById], (categories) =>
  Object.values(categories),
);
/**
 * Looks the id up in the display map directly; an unknown id gives `undefined`.
 */
export const selectDisplayCategoryById =
  (id: string) =>
  (state: RootState): Category | undefined =>
    selectDisplayCategoriesById(state)[id];

/**
 * Shows expired numbers in the expired colour, as it starts from the display version.
 */
export const selectVisibleCategories = createSelector([selectDisplayCategories], filterVisibleCategories);
/**
 * Starts from the stored numbers, so the expired ones, which come first, keep their own colours.
 */
export const selectVisibleCategoriesByExpiry = createSelector([selectCategories], (categories) =>
  sortCategoriesByExpiry(filterVisibleCategories(categories)),
);

/**
 * The common base of the lists below. It still holds expired numbers, so a list that must not show
 * them has to filter them out itself.
 */
const selectUsableCategories = createSelector(
  [selectDisplayCategories, selectKybBlockedCountryCodes],
  excludeKybBlockedCategories,
);
/**
 * Inactive numbers stay in, which is why the messaging list built on it can offer them too.
 */
export const selectUnexpiredCategories = createSelector([selectUsableCategories], filterUnexpiredCategories);
/** The numbers from which the user can place a call. */
export const selectCallableCategories = createSelector([selectUsableCategories], filterCallableCategories);
/** The numbers from which a message can be sent, if need be after switching them on. */
export const selectMessagingCategories = createSelector([selectUnexpiredCategories], (categories) =>
  categories.filter((category) => !isCategorySmsUnsupported(category)),
);
/**
 * Active numbers that cannot send SMS, such as a landline.
 */
export const selectActiveNonSmsCategories = createSelector([selectUsableCategories], filterActiveNonSmsCategories);

export const selectCategoriesStatistics = (state: RootState) => state.categories.statistics;
/**
 * Gives `undefined` for a number whose statistics have not been loaded.
 */
export const selectCategoryStatistics = (id: string) => (state: RootState) =>
  selectCategoriesStatistics(state).find(({ categoryId }) => categoryId === id);

export const selectCategoriesStatuses = (state: RootState) => state.categories.statuses;
/**
 * This status follows the cancelling of a subscription and is set through
 * `setCancelSubscriptionStatus`.
 */
export const selectUnsubscribeNumberStatus = (state: RootState) => state.categories.statuses.unsubscribeNumber;
export const selectFetchCategoriesStatisticsStatus = (state: RootState) => state.categories.statuses.fetchStatistics;
