import { useRef } from 'react';
import { useIntl } from 'react-intl';
import type { Category } from '#core/categories/types.ts';
import { testIds } from '#core/testIds.ts';
import { ButtonDropdownCategory } from '../dropdowns/ButtonDropdownCategory.tsx';
import { DropdownCategory } from '../dropdowns/DropdownCategory.tsx';
import { useDropdownPopover } from '../dropdowns/useDropdownPopover.ts';
import { InputCommonLayout } from '../inputs/InputCommonLayout.tsx';

type Props = { category?: Category; categoryList: Category[]; onSelect: (categoryId: string) => void };

/** Chooses the user's number to which the contact belongs. */
export function CategoryField({ category, categoryList, onSelect }: Props) {
  const label = useIntl().formatMessage({ id: 'FormAddContact.categoryLabel' });
  const dropdownRef = useRef<HTMLUListElement>(null);
  const buttonRef = useRef<HTMLButtonElement>(null);
  const { popoverStyles, isDropdownOpen, openDropdown, closeDropdown } = useDropdownPopover({ dropdownRef, buttonRef });

  return (
    <InputCommonLayout label={label} isWrappedByDiv>
      <ButtonDropdownCategory
        ref={buttonRef}
        label={label}
        category={category}
        isExpanded={isDropdownOpen}
        onClick={openDropdown}
        propTestId={testIds.modalAddEditContactSelectCategoryButton}
      />
      <DropdownCategory
        ref={dropdownRef}
        aria-label={label}
        style={popoverStyles}
        isOpen={isDropdownOpen}
        categoryList={categoryList}
        selectedValue={category?.id}
        onSelect={(categoryId) => {
          onSelect(categoryId);
          closeDropdown();
        }}
        propTestId={testIds.modalAddEditContactSelectCategoryDropdown}
      />
    </InputCommonLayout>
  );
}
