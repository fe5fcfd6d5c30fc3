import { useIntl } from 'react-intl';
import { getDaysLeftBeforeDeletion } from '#core/categories/expiry.ts';
import { selectExpiredCategoryColor } from '#core/categories/selectors.ts';
import type { Category } from '#core/categories/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { CategoryExpiredBadge } from './CategoryBadge.tsx';
import { CategoryCard } from './CategoryCard.tsx';
import { CategoryCommonInfoListItem } from './CategoryCommonInfoListItem.tsx';
import { CategoryMinimized } from './CategoryMinimized.tsx';

type Props = { category: Category; isMinimized: boolean };

export function CategoryExpired({ category, isMinimized }: Props) {
  const { formatMessage } = useIntl();
  const color = useAppSelector(selectExpiredCategoryColor);
  const { name, active, virtualPhoneNumber } = category;
  if (isMinimized) return <CategoryMinimized categoryName={name} categoryColor={color} isActive={active} />;

  const { expirationDate } = virtualPhoneNumber;
  const days = expirationDate ? getDaysLeftBeforeDeletion(expirationDate) : 0;
  const description = days > 0 ? 'Categories.expired_description' : 'Categories.expired_description_delete_soon';

  return (
    <CategoryCard category={category} color={color} status={<CategoryExpiredBadge />}>
      <CategoryCommonInfoListItem text={formatMessage({ id: description }, { days })} />
    </CategoryCard>
  );
}
