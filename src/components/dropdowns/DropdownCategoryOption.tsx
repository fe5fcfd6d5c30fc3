/*
 * Lays out one category as a dropdown row: a dot in its colour, its name, the formatted number and
 * at most one badge about its state.
 */
import { useIntl } from 'react-intl';
import { type Category, PlanStatus, type VirtualPhoneNumber } from '#core/categories/types.ts';
import { formatPhoneNumber } from '#core/phone/phoneNumbers.ts';
import { classNames } from '#ui/classNames.ts';
import { Lozenge } from '#ui/lozenge/Lozenge.tsx';
import styles from './DropdownCategoryOption.module.css';
import { DropdownCommonOption } from './DropdownCommonOption.tsx';

type Props = {
  /**
   * Only the fields used here are required, so a caller can pass a partial category.
   */
  category: Pick<Category, 'active' | 'name' | 'color'> & {
    virtualPhoneNumber: Pick<VirtualPhoneNumber, 'number' | 'planStatus'>;
  };
  className?: string;
  propTestId?: string;
};

/** One of the user's numbers, and whether it can be used. */
export function DropdownCategoryOption({ category, className, propTestId }: Props) {
  const { formatMessage } = useIntl();
  const { active, name, color, virtualPhoneNumber } = category;
  // Expiry takes precedence over being switched off. An expired number has the red badge whether
  // or not it is active, an inactive one that hasn't expired has the grey badge, and an active one
  // that hasn't expired has none.
  const isExpired = virtualPhoneNumber.planStatus === PlanStatus.EXPIRED;

  return (
    <DropdownCommonOption className={classNames(styles.option, className)} propTestId={propTestId}>
      <span className={styles.dot} style={{ backgroundColor: color }} />
      <span className={styles.texts}>
        <span className={styles.name}>{name}</span>
        <span className={styles.number}>{formatPhoneNumber(virtualPhoneNumber.number)}</span>
      </span>
      {isExpired && (
        <Lozenge colorScheme="red" className={styles.expired} text={formatMessage({ id: 'Categories.expired' })} />
      )}
      {!isExpired && !active && (
        <Lozenge colorScheme="grey" text={formatMessage({ id: 'Category.Status.badge_off' })} />
      )}
    </DropdownCommonOption>
  );
}
