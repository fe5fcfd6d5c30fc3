/*
 * Feeds categories to the general dropdown list, with the id as value and a richer row than a
 * plain label.
 */
import type { ComponentProps } from 'react';
import type { Category } from '#core/categories/types.ts';
import { classNames } from '#ui/classNames.ts';
import styles from './DropdownCategory.module.css';
import { DropdownCategoryOption } from './DropdownCategoryOption.tsx';
import { DropdownCommon } from './DropdownCommon.tsx';

type Props = Omit<ComponentProps<typeof DropdownCommon>, 'options' | 'renderOption'> & { categoryList?: Category[] };

/** The list of the user's numbers. */
export function DropdownCategory({ categoryList = [], selectedValue = '', className, ...others }: Props) {
  // The empty default matters: with undefined, `DropdownCommon` would become a menu instead of a
  // listbox.
  return (
    <DropdownCommon
      {...others}
      selectedValue={selectedValue}
      className={classNames(styles.list, className)}
      options={categoryList.map(({ id, name }) => ({ label: name, value: id }))}
      renderOption={({ value }) => {
        // The row renderer gets only label and value, so the category is found again by its id.
        const category = categoryList.find(({ id }) => id === value);
        return category && <DropdownCategoryOption category={category} />;
      }}
    />
  );
}
