/*
 * Joins the dropdown button and its list into one form field. The parent owns the choice, while
 * `useDropdownPopover` supplies the open state and the list's style and gets a ref to each of the
 * two elements. A click on the button opens the list, and choosing a row reports the value and
 * closes it.
 */
import { type ComponentProps, useRef } from 'react';
import { classNames } from '#ui/classNames.ts';
import { useMergedRefs } from '#ui/refs.ts';
import { ButtonDropdownCore } from './ButtonDropdownCore.tsx';
import { DropdownCommon, type DropdownOption } from './DropdownCommon.tsx';
import { DropdownCommonOption } from './DropdownCommonOption.tsx';
import styles from './DropdownDefaultForm.module.css';
import { useDropdownPopover } from './useDropdownPopover.ts';

export type DropdownDefaultFormProps = {
  /**
   * The selected text is both shown in the field and compared with each option's value. An option
   * should therefore use its visible text as value, or the field would show something other than
   * the row.
   */
  options: DropdownOption[];
  /** Stands in the field as it is. */
  selectedValue?: string;
  onSelect: (value: string) => void;
  /** Names the field for a screen reader. */
  label?: string;
  className?: string;
  propTestIds?: { button?: string; dropdown?: string };
  /** The list. */
  ref?: ComponentProps<'ul'>['ref'];
};

/** A field of a form in which one of a few texts is chosen. */
export function DropdownDefaultForm({
  options,
  selectedValue = '',
  onSelect,
  label,
  className,
  propTestIds = {},
  ref,
}: DropdownDefaultFormProps) {
  // Shares the `ul` with the caller's `ref`, so the two are merged below.
  const dropdownRef = useRef<HTMLUListElement>(null);
  const buttonRef = useRef<HTMLButtonElement>(null);
  const { popoverStyles, isDropdownOpen, openDropdown, closeDropdown } = useDropdownPopover({ dropdownRef, buttonRef });

  return (
    <div className={classNames(styles.root, className)}>
      <ButtonDropdownCore
        ref={buttonRef}
        label={label}
        isExpanded={isDropdownOpen}
        onClick={openDropdown}
        propTestId={propTestIds.button}
      >
        {selectedValue}
      </ButtonDropdownCore>
      <DropdownCommon
        ref={useMergedRefs(dropdownRef, ref)}
        aria-label={label}
        className={styles.list}
        style={popoverStyles}
        isOpen={isDropdownOpen}
        options={options}
        selectedValue={selectedValue}
        renderOption={(option) => <DropdownCommonOption>{option.label}</DropdownCommonOption>}
        onSelect={(value) => {
          onSelect(value);
          // `DropdownCommon` only reports a choice, so the list has to be closed here.
          closeDropdown();
        }}
        propTestId={propTestIds.dropdown}
      />
    </div>
  );
}
