/*
 * Shows a category whose number has expired, either as a small square or as a full card with a
 * badge and the deletion notice. `useExpiredCategory` supplies the text, the right to renew and
 * the renewal action, while the colour comes from the store and not from the category itself.
 */
import { FormattedMessage } from 'react-intl';
import { selectExpiredCategoryColor } from '#core/categories/selectors.ts';
import type { Category } from '#core/categories/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { Button } from '#ui/button/Button.tsx';
import { CategoryExpiredBadge } from './CategoryBadge.tsx';
import { CategoryCard } from './CategoryCard.tsx';
import { CategoryCommonInfoListItem } from './CategoryCommonInfoListItem.tsx';
import styles from './CategoryExpired.module.css';
import { CategoryMinimized } from './CategoryMinimized.tsx';
import { useExpiredCategory } from './useExpiredCategory.ts';

type Props = { category: Category; isMinimized: boolean };

export function CategoryExpired({ category, isMinimized }: Props) {
  const color = useAppSelector(selectExpiredCategoryColor);
  const { description, canResubscribe, resubscribe } = useExpiredCategory(category);
  const { name, active } = category;
  // This return must stay below the hooks above: `isMinimized` can change between renders, and
  // React needs the same hooks to run each time.
  if (isMinimized) return <CategoryMinimized categoryName={name} categoryColor={color} isActive={active} />;

  return (
    <CategoryCard category={category} color={color} status={<CategoryExpiredBadge />}>
      <CategoryCommonInfoListItem text={description} />
      {canResubscribe && (
        <Button size="small" colorScheme="white" className={styles.buttonResubscribe} onClick={resubscribe}>
          <FormattedMessage id="Categories.expired_button_b2c" />
        </Button>
      )}
    </CategoryCard>
  );
}
