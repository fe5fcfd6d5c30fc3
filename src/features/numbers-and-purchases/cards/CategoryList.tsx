/*
 * Chooses what stands in the list of numbers: placeholders while the categories load, then one
 * card per visible category, in the order the selector gives. Each category goes to the expired or
 * the common card by `isCategoryExpired`, and `isMinimized` is handed on to whichever is drawn.
 */
import { getCategoryPhoneNumber, isCategoryExpired } from '#core/categories/availability.ts';
import { useGetGreetingsForwardListQuery } from '#core/categories/greetingsForwardApi.ts';
import {
  selectCategoriesIsLoading,
  selectHasTrialCategory,
  selectVisibleCategoriesByExpiry,
} from '#core/categories/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { CategoryCommon } from './CategoryCommon.tsx';
import { CategoryExpired } from './CategoryExpired.tsx';
import { CategoryListLoading } from './CategoryListLoading.tsx';

export function CategoryList({ isMinimized }: { isMinimized: boolean }) {
  const isLoading = useAppSelector(selectCategoriesIsLoading);
  const categories = useAppSelector(selectVisibleCategoriesByExpiry);
  const hasTrialCategory = useAppSelector(selectHasTrialCategory);
  const { isUserB2B } = useUserCapabilities();
  // Only business users without a trial category ask for the greetings. While the query is skipped
  // or has no answer yet, `greetings` is undefined, so the cards get `isGreetingsForwardList` as
  // undefined and not as false.
  const { currentData: greetings } = useGetGreetingsForwardListQuery(undefined, {
    skip: !isUserB2B || hasTrialCategory,
  });

  if (isLoading) return <CategoryListLoading isMinimized={isMinimized} />;
  return categories.map((category) =>
    isCategoryExpired(category) ? (
      <CategoryExpired key={category.id} category={category} isMinimized={isMinimized} />
    ) : (
      <CategoryCommon
        key={category.id}
        category={category}
        isMinimized={isMinimized}
        isGreetingsForwardList={greetings?.content?.some(
          ({ phoneNumber }) => phoneNumber === getCategoryPhoneNumber(category),
        )}
      />
    ),
  );
}
