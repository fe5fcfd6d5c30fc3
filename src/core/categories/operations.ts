import { AnalyticsEvent } from '../analytics/events.ts';
import { handleApiError } from '../http/handleApiError.ts';
import { awaitChange } from '../http/lostAnswer.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import { keepChangesSince } from '../store/staleAnswers.ts';
import type { AppThunk } from '../store/types.ts';
import { hasValues } from '../values.ts';
import { sanitizeCategoryName } from './names.ts';
import { schedulingApi } from './schedulingApi.ts';
import { selectCategoriesById, selectCategoryCountryIsoCode } from './selectors.ts';
import {
  addCategory,
  setAllCategories,
  setCancelSubscriptionStatus,
  setCategoriesIsLoading,
  setCategoryColors,
  setFetchCategoryColorsStatus,
  updateCategory,
} from './state.ts';
import { buildCategoryTogglePayload } from './switches.ts';
import { type Category, type CategoryColor, CategorySwitchTarget, PlanStatus } from './types.ts';

/** Never fails: without the table the numbers keep the colours that they came with. */
const loadCategoryColors =
  (): AppThunk<Promise<CategoryColor[] | undefined>> =>
  async (dispatch, _getState, { categoriesService }) => {
    dispatch(setFetchCategoryColorsStatus(RequestStatus.LOADING));
    try {
      const { colorNames, colorPicker } = await categoriesService.fetchColorNames();
      dispatch(setCategoryColors(colorNames, colorPicker));
      dispatch(setFetchCategoryColorsStatus(RequestStatus.SUCCEEDED));
      return colorNames;
    } catch {
      dispatch(setFetchCategoryColorsStatus(RequestStatus.FAILED));
      return undefined;
    }
  };

/** Loads the user's numbers in their colours. A failure reaches the caller. */
export const loadCategories =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { categoriesService }) => {
    const before = selectCategoriesById(getState());
    const [categories, colors = []] = await Promise.all([
      categoriesService.fetchCategories(),
      dispatch(loadCategoryColors()),
    ]);
    const colored = categories.map((category) => {
      const color = colors.find(({ name }) => name === category.colorType)?.color;
      return color ? { ...category, color } : category;
    });
    const now = selectCategoriesById(getState());
    const notDeleted = colored.filter(({ id }) => now[id] || !before[id]);
    dispatch(setAllCategories(notDeleted.map((loaded) => keepChangesSince(before[loaded.id], now[loaded.id], loaded))));
    dispatch(setCategoriesIsLoading(false));
  };

type CategoryChange = { fields: Partial<Category>; request: Promise<unknown> };

/** Marks the number as busy while the service changes it, then keeps the change. A failure reaches the caller. */
const changeCategory =
  (categoryId: string, change: (category: Category) => CategoryChange): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const findCategory = () => selectCategoriesById(getState())[categoryId];
    const category = findCategory();
    if (!category) throw new Error(`Dev Error: number ${categoryId} is not in the categories state`);
    dispatch(updateCategory(categoryId, { isLoading: true }));
    try {
      const { fields, request } = change(category);
      await awaitChange(request, () => hasValues(findCategory(), fields));
      dispatch(updateCategory(categoryId, keepChangesSince(category, findCategory(), fields)));
    } finally {
      dispatch(updateCategory(categoryId, { isLoading: false }));
    }
  };

type SwitchChange = { categoryId: string; switchTo: boolean };

/** Switches a number or a part of it; the cards follow when the service has answered. A failure reaches the caller. */
export const toggleCategoryStatus =
  ({
    categoryId,
    switchTo,
    switchFor = CategorySwitchTarget.CATEGORY,
  }: SwitchChange & { switchFor?: CategorySwitchTarget }): AppThunk<Promise<void>> =>
  async (dispatch, getState, { categoriesService }) => {
    const switchCategory = (category: Category) => {
      const switches = buildCategoryTogglePayload({ category, switchTo, switchFor });
      const fields = {
        active: switches.enable,
        callEnabled: switches.callEnable,
        messageEnabled: switches.messageEnable,
        voicemailEnabled: switches.voicemailEnable,
      };
      return { fields, request: categoriesService.switchCategoryStatus(switches) };
    };
    await dispatch(changeCategory(categoryId, switchCategory));

    // The service may have moved the next switch of the schedule.
    if (selectCategoriesById(getState())[categoryId]?.scheduling?.enabled) {
      const { getCategoryScheduling } = schedulingApi.endpoints;
      await dispatch(getCategoryScheduling.initiate({ categoryId }, { forceRefetch: true, subscribe: false }));
    }
  };

export const toggleCategoryCalls = (change: SwitchChange) =>
  toggleCategoryStatus({ ...change, switchFor: CategorySwitchTarget.CALLS });
export const toggleCategoryMessages = (change: SwitchChange) =>
  toggleCategoryStatus({ ...change, switchFor: CategorySwitchTarget.MESSAGES });
export const toggleCategoryVoicemails = (change: SwitchChange) =>
  toggleCategoryStatus({ ...change, switchFor: CategorySwitchTarget.VOICEMAILS });

/** A failure reaches the caller. */
export const renameCategory =
  ({ categoryId, newName }: { categoryId: string; newName: string }): AppThunk<Promise<void>> =>
  (dispatch, _getState, { categoriesService }) =>
    dispatch(
      changeCategory(categoryId, (category) => {
        const name = sanitizeCategoryName(newName) || category.name;
        return { fields: { name }, request: categoriesService.updateCategory({ ...category, name }) };
      }),
    );

/** A failure reaches the caller. */
export const changeCategoryColor =
  ({
    categoryId,
    colorType,
    newColor,
  }: Pick<Category, 'colorType'> & { categoryId: string; newColor: string }): AppThunk<Promise<void>> =>
  (dispatch, _getState, { categoriesService }) =>
    dispatch(
      changeCategory(categoryId, (category) => {
        const colors = { colorType, color: newColor };
        return { fields: colors, request: categoriesService.updateCategoryCore({ ...category, ...colors }) };
      }),
    );

/**
 * Applies a change of a number from any device. A number that is not in the store yet must come with all its fields.
 */
export const applyCategoryUpdate =
  ({ category }: { category: Category }): AppThunk =>
  (dispatch, getState) => {
    const isKnown = selectCategoriesById(getState())[category.id] !== undefined;
    if (isKnown) dispatch(updateCategory(category.id, category));
    else if (category.virtualPhoneNumber) dispatch(addCategory(category));
  };

/** Never fails: the dialog tells of the outcome by the status. */
export const cancelCategorySubscription =
  (categoryId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState, { analyticsService, categoriesService }) => {
    dispatch(setCancelSubscriptionStatus(RequestStatus.LOADING));
    try {
      const isCancelled = () =>
        selectCategoriesById(getState())[categoryId]?.virtualPhoneNumber.planStatus ===
        PlanStatus.SUBSCRIPTION_CANCELLED;
      await awaitChange(categoriesService.cancelSubscription({ categoryId }), async () => {
        if (!isCancelled()) await dispatch(loadCategories());
        return isCancelled();
      });
    } catch {
      dispatch(setCancelSubscriptionStatus(RequestStatus.FAILED));
      return;
    }
    analyticsService.pushToDataLayer({
      event: AnalyticsEvent.CATEGORIES_UNSUBSCRIBE_SUCCESS,
      variables: { categories_number_countryIsoCode: selectCategoryCountryIsoCode(categoryId)(getState()) },
    });
    dispatch(setCancelSubscriptionStatus(RequestStatus.SUCCEEDED));
    dispatch(loadCategories()).catch((error) => handleApiError({ error }));
  };
