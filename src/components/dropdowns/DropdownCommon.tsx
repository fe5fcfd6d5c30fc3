/*
 * Renders options as an accessible list, leaving the look of a row to `renderOption` and the open
 * state to the parent. A click or a key press on a row reports its value through `onSelect`, and
 * the list doesn't close itself.
 */
import type { ComponentProps, ReactNode } from 'react';
import { testIdProps } from '#core/testIds.ts';
import { classNames } from '#ui/classNames.ts';
import { clickOnEnterOrSpace } from '#ui/clickOnEnterOrSpace.ts';
import styles from './DropdownCommon.module.css';

/**
 * The value is also the row's React key, so it must be unique within a list.
 */
export type DropdownOption = { label: ReactNode; value: string; propTestId?: string };

type Props = Pick<ComponentProps<'ul'>, 'style' | 'className' | 'aria-label' | 'ref'> & {
  options: DropdownOption[];
  renderOption: (option: Pick<DropdownOption, 'label' | 'value'>, isSelected: boolean) => ReactNode;
  onSelect: (value: string) => void;
  /** Without it, the list is a menu of actions and not a listbox. */
  selectedValue?: string;
  isOpen?: boolean;
  propTestId?: string;
};

/** The list that `useDropdownPopover` opens. */
export function DropdownCommon({
  options,
  renderOption,
  onSelect,
  selectedValue,
  isOpen = false,
  className,
  propTestId = '',
  ...others
}: Props) {
  // With no options there is no `ul` at all, so a ref passed in has no element. A closed list, in
  // contrast, is rendered but hidden.
  if (options.length === 0) return null;
  // An empty text still makes a listbox, just one with nothing selected unless an option has that
  // value.
  const isChoice = selectedValue !== undefined;

  return (
    <ul
      {...others}
      {...testIdProps(propTestId)}
      role={isChoice ? 'listbox' : 'menu'}
      tabIndex={-1}
      hidden={!isOpen}
      className={classNames(styles.list, className)}
    >
      {options.map(({ label, value, propTestId: rowTestId }) => {
        const isSelected = value === selectedValue;
        return (
          // biome-ignore lint/a11y: the role is chosen at run time, and only an option is selected.
          <li
            key={value}
            {...testIdProps(rowTestId)}
            role={isChoice ? 'option' : 'menuitem'}
            aria-selected={isChoice ? isSelected : undefined}
            tabIndex={-1}
            className={classNames(styles.row, isSelected && styles.selected)}
            onClick={() => onSelect(value)}
            onKeyDown={clickOnEnterOrSpace}
          >
            {renderOption({ label, value }, isSelected)}
          </li>
        );
      })}
    </ul>
  );
}
