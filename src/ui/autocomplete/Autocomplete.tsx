/*
 * Joins a text field to a list of suggestions that the owner supplies and filters. Clicking or
 * typing opens the list, and a choice is reported to the owner, closes the list and returns the
 * focus to the field. The text belongs to the owner throughout: it comes in as `value` and changes
 * are only reported. Element state feeds the hooks for placement, keyboard and focus, and they
 * share the open state kept here.
 */
import { type ChangeEvent, type ComponentProps, type MouseEvent, type ReactNode, useId, useRef, useState } from 'react';
import { IconButton } from '../button/IconButton.tsx';
import { classNames } from '../classNames.ts';
import { Dropdown } from '../dropdown/Dropdown.tsx';
import { DropdownOptions } from '../dropdown/DropdownOptions.tsx';
import { CloseGlyph } from '../glyphs/glyphs.ts';
import { Input, type InputProps } from '../input/Input.tsx';
import { useUiLabels } from '../labels/UiLabels.tsx';
import { useMenuKeyboardNavigation } from '../menu/useMenuKeyboardNavigation.ts';
import { focusElement, setNativeInputValue, takeFocusOutOf } from '../popover/elements.ts';
import { type PopperInstanceProps, useDropdownPopper } from '../popover/useDropdownPopper.ts';
import { useFocusLeave } from '../popover/useFocusLeave.ts';
import { usePopoverState } from '../popover/usePopoverState.ts';
import { mergeRefs, useMergedRefs } from '../refs.ts';
import styles from './Autocomplete.module.css';
import { AutocompleteItem, type AutocompleteItemProps } from './AutocompleteItem.tsx';

/**
 * The `id` serves as the React key, so it must be unique within the list.
 */
export type AutocompleteOption = AutocompleteItemProps & { id: string };

type Props<Option extends AutocompleteOption> = PopperInstanceProps &
  Omit<ComponentProps<'div'>, 'onChange' | 'ref'> & {
    value: string;
    onChange?: (event: ChangeEvent<HTMLInputElement>) => void;
    disabled?: boolean;
    options?: Option[];
    itemVariant?: AutocompleteItemProps['variant'];
    /** Decides what a choice does: the text in the field changes through `value` only. */
    onOptionClick?: (option: Option) => void;
    /**
     * Without it the list stays out of sight whenever there are no options, even if `children` are
     * given.
     */
    noOptionsText?: string;
    placeholder?: string;
    errorMessage?: string;
    inputProps?: InputProps;
    usePortal?: boolean;
    dropdownElementProps?: Omit<ComponentProps<'div'>, 'ref'>;
    /** Stands in the list after the suggestions. */
    children?: ReactNode;
    /** Receives the input. */
    ref?: InputProps['ref'];
  };

/** A text field that suggests, in a list under it. */
export function Autocomplete<Option extends AutocompleteOption>({
  value,
  onChange,
  disabled,
  options = [],
  itemVariant,
  onOptionClick,
  noOptionsText,
  placeholder,
  errorMessage,
  inputProps,
  usePortal = false,
  placement,
  strategy,
  gutter,
  popperModifiers,
  dropdownElementProps,
  children,
  className,
  ref,
  ...others
}: Props<Option>) {
  // The elements are kept in state rather than in refs, so that mounting one renders again and the
  // hooks below receive it.
  const [root, setRoot] = useState<HTMLElement | null>(null);
  const [input, setInput] = useState<HTMLInputElement | null>(null);
  const [dropdown, setDropdown] = useState<HTMLElement | null>(null);
  const rows = useRef<(HTMLElement | null)[]>([]);
  const listId = useId();
  const { clear } = useUiLabels();

  const { isOpen, toggleIsOpen, openPopover, closePopover } = usePopoverState({
    referenceElement: input,
    dropdownElement: dropdown,
  });
  // The popover can be open with nothing to show. Options that arrive later, say from a request,
  // then appear without another click. Placement, keyboard and ARIA follow `isShown`, but leaving
  // the field is watched while `isOpen`, so that late options do not pop up in a field the user
  // has left.
  const isShown = isOpen && (options.length > 0 || !!noOptionsText);
  useDropdownPopper({
    referenceElement: input,
    dropdownElement: dropdown,
    isOpen: isShown,
    usePortal,
    popperInstanceProps: { placement, strategy, gutter, popperModifiers },
  });
  // Row refs are attached after rendering, so on first opening the array is still empty at this
  // point. It is the same array object on every render, and the refs fill it in place.
  useMenuKeyboardNavigation({
    items: rows.current,
    // The focus is dealt with before the state changes, while a focused suggestion is still in the
    // page; removing it first would drop the focus to the document body.
    toggleMenu() {
      takeFocusOutOf(dropdown, input);
      toggleIsOpen();
    },
    triggerElem: input,
    panelElem: dropdown,
    isMenuOpen: isShown,
  });
  // In a portal the list lies outside the root, and the focus leaves the root whenever it goes to a suggestion.
  useFocusLeave({ referenceElement: root, isDisabled: !isOpen || usePortal, onFocusLeave: closePopover });

  // Blank text does not open the list, nor does it close an open one. The owner hears of every
  // change either way.
  const onInputChange = (event: ChangeEvent<HTMLInputElement>) => {
    if (event.target.value.trim()) openPopover();
    onChange?.(event);
  };

  const onInputClick = (event: MouseEvent<HTMLInputElement>) => {
    openPopover();
    inputProps?.onClick?.(event);
  };

  // The owner holds the text, so the clearing goes through the input element instead of local
  // state. The button is removed once `value` is empty, hence the focus on the field.
  const onClear = () => {
    if (input) setNativeInputValue(input, '');
    focusElement(input);
  };

  // The owner is told first, and the option's own `onClick` runs last, with the event's default
  // already prevented.
  const choose = (option: Option, event: MouseEvent<HTMLDivElement>) => {
    onOptionClick?.(option);
    closePopover();
    focusElement(input);
    event.preventDefault();
    option.onClick?.(event);
  };

  // `inputProps` may replace what stands before it, such as `role` or `disabled`, but not what
  // follows. Its `onClick` still runs, called by `onInputClick`, whereas its `value`,
  // `placeholder` and `onChange` give way to the component's own.
  return (
    <div {...others} ref={setRoot} className={classNames(styles.root, className)}>
      <Input
        role="combobox"
        aria-autocomplete="list"
        aria-expanded={isShown}
        aria-controls={listId}
        autoComplete="off"
        rightElement={
          value && (
            <IconButton
              size="small"
              colorScheme="black"
              tabIndex={-1}
              disabled={disabled}
              aria-label={clear}
              onClick={onClear}
              className={styles.clear}
            >
              <CloseGlyph />
            </IconButton>
          )
        }
        disabled={disabled}
        {...inputProps}
        ref={useMergedRefs(ref, setInput)}
        placeholder={placeholder}
        value={value}
        errorMessage={errorMessage}
        onChange={onInputChange}
        onClick={onInputClick}
      />
      <Dropdown {...dropdownElementProps} ref={setDropdown} isOpen={isShown} usePortal={usePortal}>
        <DropdownOptions id={listId} aria-label={inputProps?.['aria-label'] ?? placeholder}>
          {options.map((option, position) => (
            <AutocompleteItem
              role="option"
              variant={itemVariant}
              {...option}
              key={option.id}
              ref={mergeRefs(option.ref, (row) => {
                // Hidden and disabled options leave null at their position, which gives the
                // keyboard no element to go to: three options with the second hidden make row,
                // null, row.
                rows.current[position] = option.isHidden || option.isDisabled ? null : row;
              })}
              onClick={(event) => choose(option, event)}
            />
          ))}
        </DropdownOptions>
        {children}
        {options.length === 0 && noOptionsText && <AutocompleteItem isDisabled primaryText={noOptionsText} />}
      </Dropdown>
    </div>
  );
}
Autocomplete.displayName = 'Autocomplete';
