/*
 * One number in a list of choices, with its colour, its name and formatted phone number, and a
 * badge when it is off. It holds no state: the parent says whether it is selected and learns of a
 * click through `onSelect`.
 */
import type { Ref } from 'react';
import { useIntl } from 'react-intl';
import { NameAndNumber } from '#components/name-and-number/NameAndNumber.tsx';
import { getCategoryPhoneNumber } from '#core/categories/availability.ts';
import type { Category } from '#core/categories/types.ts';
import { formatPhoneNumber } from '#core/phone/phoneNumbers.ts';
import { DropdownItem } from '#ui/dropdown/DropdownItem.tsx';
import { Lozenge } from '#ui/lozenge/Lozenge.tsx';
import { CategoryIconSmall } from '../CategoryIconSmall.tsx';

type Props = {
  category: Category;
  onSelect?: (category: Category) => void;
  isSelected: boolean;
  /**
   * Only adds the badge. The item can still be clicked, so the parent decides what choosing such a
   * number means.
   */
  isOff?: boolean;
  /**
   * Handed on to DropdownItem, so that a parent can reach the item.
   */
  ref?: Ref<HTMLDivElement>;
};

export function CategorySelectPopUpItem({ category, onSelect, isSelected, isOff = false, ref }: Props) {
  const { formatMessage } = useIntl();
  return (
    <DropdownItem
      ref={ref}
      role="option"
      aria-selected={isSelected}
      isSelected={isSelected}
      onClick={() => onSelect?.(category)}
      leftElement={<CategoryIconSmall color={category.color} />}
      rightElement={isOff && <Lozenge colorScheme="grey" text={formatMessage({ id: 'Category.Status.badge_off' })} />}
    >
      <NameAndNumber name={category.name} number={formatPhoneNumber(getCategoryPhoneNumber(category))} />
    </DropdownItem>
  );
}
