import { FormattedMessage, useIntl } from 'react-intl';
import { useNavigate } from 'react-router';
import { startNumberRenewal } from '#core/billing/purchase/operations.ts';
import { getDaysLeftBeforeDeletion } from '#core/categories/expiry.ts';
import { selectExpiredCategoryColor } from '#core/categories/selectors.ts';
import type { Category } from '#core/categories/types.ts';
import { AppRoute } from '#core/constants/routes.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { selectUserEmail } from '#core/user/selectors.ts';
import { Button } from '#ui/button/Button.tsx';
import { CategoryExpiredBadge } from './CategoryBadge.tsx';
import { CategoryCard } from './CategoryCard.tsx';
import { CategoryCommonInfoListItem } from './CategoryCommonInfoListItem.tsx';
import styles from './CategoryExpired.module.css';
import { CategoryMinimized } from './CategoryMinimized.tsx';

type Props = { category: Category; isMinimized: boolean };

export function CategoryExpired({ category, isMinimized }: Props) {
  const { formatMessage } = useIntl();
  const { isUserB2C } = useUserCapabilities();
  const color = useAppSelector(selectExpiredCategoryColor);
  const { name, active, virtualPhoneNumber } = category;
  if (isMinimized) return <CategoryMinimized categoryName={name} categoryColor={color} isActive={active} />;

  const { expirationDate } = virtualPhoneNumber;
  const days = expirationDate ? getDaysLeftBeforeDeletion(expirationDate) : 0;
  const description = days > 0 ? 'Categories.expired_description' : 'Categories.expired_description_delete_soon';

  return (
    <CategoryCard category={category} color={color} status={<CategoryExpiredBadge />}>
      <CategoryCommonInfoListItem text={formatMessage({ id: description }, { days })} />
      {isUserB2C && <ResubscribeButton category={category} />}
    </CategoryCard>
  );
}

function ResubscribeButton({ category: { id, virtualPhoneNumber } }: { category: Category }) {
  const dispatch = useAppDispatch();
  const navigate = useNavigate();
  const email = useAppSelector(selectUserEmail);
  const renew = () => {
    dispatch(startNumberRenewal({ categoryId: id, virtualPhoneNumber: virtualPhoneNumber.number, email }));
    void navigate(AppRoute.PURCHASE_PHONE_NUMBER_RENEWAL);
  };

  return (
    <Button size="small" colorScheme="white" className={styles.buttonResubscribe} onClick={renew}>
      <FormattedMessage id="Categories.expired_button_b2c" />
    </Button>
  );
}
