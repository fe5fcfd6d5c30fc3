import { beforeEach, describe, expect, test, vi } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { createTestStore, type TestStoreOptions } from '#testing/createTestStore.ts';
import { rootApiClient } from '../http/clients.ts';
import {
  applyCategoryUpdate,
  cancelCategorySubscription,
  changeCategoryColor,
  loadCategories,
  renameCategory,
  toggleCategoryCalls,
} from './operations.ts';
import { schedulingApi } from './schedulingApi.ts';
import { selectCategories, selectCategoriesIsLoading, selectUnsubscribeNumberStatus } from './selectors.ts';
import { removeCategoryFromStore, setAllCategories, updateCategory } from './state.ts';
import type { Category } from './types.ts';

const office = {
  id: 'office',
  name: 'Office',
  color: '#111111',
  colorType: 'COLOR_TYPE_1',
  active: true,
  callEnabled: true,
  messageEnabled: false,
  voicemailEnabled: true,
  virtualPhoneNumber: { number: '+33170000000', countryIsoCode: 'FR' },
} as Category;
const refusal = { code: 'internal.error' };

function createStore(categoriesService: NonNullable<TestStoreOptions['services']>['categoriesService']) {
  const store = createTestStore({ services: { categoriesService } });
  store.dispatch(setAllCategories([office]));
  return { ...store, getOffice: () => selectCategories(store.getState()).find(({ id }) => id === 'office') };
}

beforeEach(() => void vi.restoreAllMocks());

describe('loading', () => {
  const colors = { colorNames: [{ name: 'COLOR_TYPE_1', color: '#222222' } as const], colorPicker: [] };

  test('numbers take their colours from the table, and a record without a number is none', async () => {
    const shop = { ...office, id: 'shop', colorType: 'COLOR_TYPE_7' } as const;
    const fetchCategories = async () => [office, shop, { id: 'broken' } as Category];
    const store = createTestStore({
      services: { categoriesService: { fetchCategories, fetchColorNames: async () => colors } },
    });

    await store.dispatch(loadCategories());

    expect(selectCategories(store.getState()).map(({ id, color }) => [id, color])).toEqual([
      ['office', '#222222'],
      ['shop', '#111111'],
    ]);
    expect(selectCategoriesIsLoading(store.getState())).toBe(false);
  });

  test('without the table they keep their own; without numbers the caller hears of it', async () => {
    const fetchColorNames = () => Promise.reject(refusal);
    const store = createStore({ fetchCategories: async () => [office], fetchColorNames });
    await store.dispatch(loadCategories());
    expect(store.getOffice()?.color).toBe('#111111');

    const failing = createStore({ fetchCategories: () => Promise.reject(refusal), fetchColorNames });
    await expect(failing.dispatch(loadCategories())).rejects.toBe(refusal);
  });

  test('undoes nothing that was pushed while it was on its way', async () => {
    const { request, answer } = answerLater<Category[]>();
    const store = createStore({ fetchCategories: request, fetchColorNames: async () => colors });
    const shop = { ...office, id: 'shop' };
    store.dispatch(setAllCategories([shop]));

    const loading = store.dispatch(loadCategories());
    store.dispatch(removeCategoryFromStore('shop'));
    store.dispatch(applyCategoryUpdate({ category: { ...office, name: 'Pushed' } }));
    answer([{ ...office, subscriptionId: 'loaded' }, shop]);
    await loading;

    expect(selectCategories(store.getState())).toHaveLength(1);
    expect(store.getOffice()).toMatchObject({ name: 'Pushed', subscriptionId: 'loaded' });
  });
});

describe('changing a number', () => {
  test('the switches follow the service: calls off, the last that were on, switch the number off', async () => {
    const { request, answer } = answerLater<unknown>();
    const store = createStore({ switchCategoryStatus: request });

    const toggling = store.dispatch(toggleCategoryCalls({ categoryId: 'office', switchTo: false }));
    expect(store.getOffice()).toMatchObject({ isLoading: true, callEnabled: true });
    answer({});
    await toggling;

    expect(store.getOffice()).toMatchObject({
      isLoading: false,
      active: false,
      callEnabled: false,
      voicemailEnabled: true,
    });
  });

  test('an answer undoes no switch that a colleague has turned meanwhile', async () => {
    const { request, answer } = answerLater<unknown>();
    const store = createStore({ switchCategoryStatus: request });

    const toggling = store.dispatch(toggleCategoryCalls({ categoryId: 'office', switchTo: false }));
    store.dispatch(applyCategoryUpdate({ category: { ...office, voicemailEnabled: false } }));
    answer({});
    await toggling;

    expect(store.getOffice()).toMatchObject({ callEnabled: false, voicemailEnabled: false, isLoading: false });
  });

  test('a refused change leaves the number as it was, ready for the next try', async () => {
    const store = createStore({ switchCategoryStatus: () => Promise.reject(refusal) });
    await expect(store.dispatch(toggleCategoryCalls({ categoryId: 'office', switchTo: false }))).rejects.toBe(refusal);
    expect(store.getOffice()).toMatchObject({ isLoading: false, callEnabled: true });
  });

  test.each([
    { newName: ' <b>Front</b> desk ', name: 'Front desk' },
    { newName: '<br>', name: 'Office' },
    { newName: '   ', name: 'Office' },
    { newName: 'x'.repeat(60), name: 'x'.repeat(50) },
  ])('renaming to "$newName" gives "$name"', async ({ newName, name }) => {
    const updateCategoryName = vi.fn().mockResolvedValue({});
    const store = createStore({ updateCategory: updateCategoryName });
    await store.dispatch(renameCategory({ categoryId: 'office', newName }));
    expect(updateCategoryName).toHaveBeenCalledWith(expect.objectContaining({ id: 'office', name }));
    expect(store.getOffice()?.name).toBe(name);
  });

  test('an expired number sends its own colour when it is renamed, not the one it is drawn in', async () => {
    const updateCategoryName = vi.fn().mockResolvedValue({});
    const store = createStore({ updateCategory: updateCategoryName, updateCategoryCore: async () => ({}) });
    store.dispatch(
      updateCategory('office', { virtualPhoneNumber: { ...office.virtualPhoneNumber, planStatus: 'EXPIRED' } }),
    );
    await store.dispatch(changeCategoryColor({ categoryId: 'office', colorType: 'COLOR_TYPE_2', newColor: '#333333' }));
    await store.dispatch(renameCategory({ categoryId: 'office', newName: 'Old' }));
    expect(updateCategoryName).toHaveBeenCalledWith(expect.objectContaining({ color: '#333333' }));
  });
});

test('a pushed change makes a number only when it brings one', () => {
  const store = createStore({});
  store.dispatch(applyCategoryUpdate({ category: { id: 'unknown', name: 'Half' } as Category }));
  store.dispatch(applyCategoryUpdate({ category: { ...office, id: 'new' } }));
  expect(selectCategories(store.getState()).map(({ id }) => id)).toEqual(['office', 'new']);
});

test('a cancelled subscription shows in the status, and the numbers load again', async () => {
  const fetchCategories = vi.fn().mockResolvedValue([{ ...office, name: 'Reloaded' }]);
  const fetchColorNames = () => Promise.reject(refusal);
  const cancelSubscription = vi.fn().mockRejectedValueOnce(refusal).mockResolvedValue({});
  const store = createStore({ cancelSubscription, fetchCategories, fetchColorNames });

  await store.dispatch(cancelCategorySubscription('office'));
  expect(selectUnsubscribeNumberStatus(store.getState())).toBe('FAILED');
  await store.dispatch(cancelCategorySubscription('office'));
  expect(selectUnsubscribeNumberStatus(store.getState())).toBe('SUCCEEDED');
  await vi.waitFor(() => expect(store.getOffice()?.name).toBe('Reloaded'));
});

describe('the schedule of a number', () => {
  const next = { at: '2025-02-03T18:00:00+01:00', action: 'OFF' };
  const answerWith = (answer: unknown) => vi.spyOn(rootApiClient, 'request').mockResolvedValue(answer);

  test('is asked for anew after a switch only while it is on', async () => {
    const request = answerWith({ enabled: true, next, type: 'CUSTOM', schedule: [] });
    const store = createStore({ switchCategoryStatus: async () => ({}) });

    await store.dispatch(toggleCategoryCalls({ categoryId: 'office', switchTo: false }));
    expect(request).not.toHaveBeenCalled();

    store.dispatch(updateCategory('office', { scheduling: { enabled: true } }));
    await store.dispatch(toggleCategoryCalls({ categoryId: 'office', switchTo: true }));
    expect(request).toHaveBeenCalledOnce();
    expect(store.getOffice()?.scheduling).toEqual({ enabled: true, next });
  });

  test('that was changed takes the place of the one known before', async () => {
    const { getCategoryScheduling, changeCategoryScheduling } = schedulingApi.endpoints;
    const store = createStore({});
    answerWith({ enabled: true, next });
    await store.dispatch(getCategoryScheduling.initiate({ categoryId: 'office' }));
    answerWith({ enabled: false });
    await store.dispatch(changeCategoryScheduling.initiate({ categoryId: 'office', enabled: false }));

    expect(store.getOffice()?.scheduling).toEqual({ enabled: false, next: undefined });
    expect(getCategoryScheduling.select({ categoryId: 'office' })(store.getState()).data).toMatchObject({
      enabled: false,
    });
  });

  test('that arrives after its number was deleted brings nothing back', async () => {
    answerWith({ enabled: true, next });
    const store = createStore({});
    const asking = store.dispatch(schedulingApi.endpoints.getCategoryScheduling.initiate({ categoryId: 'office' }));
    store.dispatch(removeCategoryFromStore('office'));
    await asking;
    expect(selectCategories(store.getState())).toEqual([]);
  });
});
