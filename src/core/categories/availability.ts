import { type Category, PlanStatus } from './types.ts';

/** It is `undefined` while the numbers have not loaded. */
type MaybeCategory = Category | undefined;

export const findCategoryById = <Item extends { id: string }>(categories: Item[], id = ''): Item | undefined =>
  categories.find((category) => category.id === id);

export const getCategoryPhoneNumber = (category: MaybeCategory): string => category?.virtualPhoneNumber.number ?? '';

export const isCategoryExpired = (category: MaybeCategory): boolean =>
  category?.virtualPhoneNumber.planStatus === PlanStatus.EXPIRED;

export const isCategorySmsUnsupported = (category: MaybeCategory): boolean =>
  category?.virtualPhoneNumber.smsSupported !== true;

const isCategoryCallsEnabled = (category: MaybeCategory): boolean => category?.callEnabled ?? false;

/** Switched off by the user, who can switch it on again. */
export const isCategoryCallsDisabled = (category: MaybeCategory): boolean =>
  !isCategoryExpired(category) && !(category?.active && category.callEnabled);

export const isCategoryMessagesDisabled = (category: MaybeCategory): boolean =>
  !isCategoryExpired(category) && !(category?.active && category.messageEnabled);

/** The schedule will switch the number on. */
export const isSchedulingNextActionOn = (category: MaybeCategory): boolean =>
  category?.scheduling?.enabled === true && category.scheduling.next?.action === 'ON';

export const filterVisibleCategories = (categories: Category[] = []): Category[] =>
  categories.filter(({ isVisible }) => isVisible);

export const filterUnexpiredCategories = (categories: Category[]): Category[] =>
  categories.filter((category) => !isCategoryExpired(category));

const filterActiveUnexpiredCategories = (categories: Category[]): Category[] =>
  filterUnexpiredCategories(categories).filter(({ active }) => active);

export const filterCallableCategories = (categories: Category[]): Category[] =>
  filterActiveUnexpiredCategories(categories).filter(isCategoryCallsEnabled);

export const filterActiveNonSmsCategories = (categories: Category[]): Category[] =>
  filterActiveUnexpiredCategories(categories).filter(isCategorySmsUnsupported);

/** Without the numbers of countries in which the business is not verified yet. */
export const excludeKybBlockedCategories = (categories: Category[], countryCodes: Set<string>): Category[] =>
  countryCodes.size === 0
    ? categories
    : categories.filter(({ virtualPhoneNumber }) => !countryCodes.has(virtualPhoneNumber.countryIsoCode.toUpperCase()));

/** The number to preselect. */
export const findFirstEnabledCategory = <Item>(
  categories: Item[],
  isDisabled: (category: Item) => boolean,
): Item | undefined => categories.find((category) => !isDisabled(category)) ?? categories[0];
