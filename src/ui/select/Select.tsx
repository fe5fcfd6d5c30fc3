import {
  Children,
  type ComponentProps,
  isValidElement,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import { classNames } from '../classNames.ts';
import { Dropdown } from '../dropdown/Dropdown.tsx';
import { SelectItem, type SelectItemProps } from '../dropdown/SelectItem.tsx';
import fieldStyles from '../input/field.module.css';
import { useMenuKeyboardNavigation } from '../menu/useMenuKeyboardNavigation.ts';
import { getLabelText } from '../parts.ts';
import { focusElement, takeFocusOutOf } from '../popover/elements.ts';
import { type PopperInstanceProps, useDropdownPopper } from '../popover/useDropdownPopper.ts';
import { useFocusLeave } from '../popover/useFocusLeave.ts';
import { usePopoverState } from '../popover/usePopoverState.ts';
import type { RectangleButtonProps } from '../rectangle-button/RectangleButton.tsx';
import { useMergedRefs } from '../refs.ts';
import { CurrentlySelectedItem } from './CurrentlySelectedItem.tsx';
import { DisplayedOption, useDisplayedOption } from './DisplayedOption.tsx';
import styles from './Select.module.css';
import { SelectButtonTrigger } from './SelectButtonTrigger.tsx';
import { isOption, SelectOptions } from './SelectOptions.tsx';

export type SelectProps = PopperInstanceProps & {
  /** Options (`Select.Item`); other elements, such as a search field, are shown among them as they are. */
  children: ReactNode;
  selected?: string;
  /** Is called only when the selection changes. */
  onChange?: (id: string) => void;
  placeholder?: string;
  isDisabled?: boolean;
  triggerVariant?: 'default' | 'button';
  itemVariant?: SelectItemProps['variant'];
  size?: 'default' | 'small';
  addOn?: ReactNode;
  errorMessage?: string;
  usePortal?: boolean;
  onDropdownToggle?: (isOpen: boolean) => void;
  onDropdownElementInit?: (element: HTMLElement) => void;
  dropdownElementProps?: Omit<ComponentProps<'div'>, 'ref'>;
  triggerElementProps?: Omit<ComponentProps<'div'>, 'ref'>;
  buttonTriggerElementProps?: Omit<RectangleButtonProps, 'ref'>;
  ref?: ComponentProps<'div'>['ref'];
};

export function Select({
  children,
  selected = '',
  onChange,
  placeholder = '',
  isDisabled = false,
  triggerVariant = 'default',
  itemVariant = 'default',
  size = 'default',
  addOn,
  errorMessage,
  usePortal = false,
  placement,
  strategy,
  gutter,
  popperModifiers,
  onDropdownToggle,
  onDropdownElementInit,
  dropdownElementProps,
  triggerElementProps,
  buttonTriggerElementProps,
  ref,
}: SelectProps) {
  const [root, setRoot] = useState<HTMLElement | null>(null);
  const [trigger, setTrigger] = useState<HTMLElement | null>(null);
  const [dropdown, setDropdown] = useState<HTMLElement | null>(null);
  const rows = useRef<(HTMLElement | null)[]>([]);

  const elements = Children.toArray(children).filter(isValidElement);
  const options = elements.filter(isOption);
  const displayed = useDisplayedOption(selected, options);

  const { isOpen, toggleIsOpen, closePopover } = usePopoverState({
    referenceElement: trigger,
    dropdownElement: dropdown,
  });
  useDropdownPopper({
    referenceElement: trigger,
    dropdownElement: dropdown,
    isOpen,
    usePortal,
    popperInstanceProps: { placement, strategy, gutter, popperModifiers },
  });
  useMenuKeyboardNavigation({
    items: rows.current,
    toggleMenu() {
      takeFocusOutOf(dropdown, trigger);
      toggleIsOpen();
    },
    triggerElem: isDisabled ? null : trigger,
    panelElem: dropdown,
    isMenuOpen: isOpen,
    initialFocusedIndex: options.findIndex(({ props }) => props.id === selected && !props.isHidden),
  });
  // In a portal the list lies outside the root, and the focus leaves the root whenever it goes to an option.
  useFocusLeave({ referenceElement: root, isDisabled: !isOpen || usePortal, onFocusLeave: closePopover });

  const reportToggle = useEffectEvent((isNowOpen: boolean) => onDropdownToggle?.(isNowOpen));
  useEffect(() => reportToggle(isOpen), [isOpen]);
  const reportDropdown = useEffectEvent((element: HTMLElement) => onDropdownElementInit?.(element));
  useEffect(() => {
    if (dropdown) reportDropdown(dropdown);
  }, [dropdown]);

  const choose = (id: string) => {
    if (id !== selected) onChange?.(id);
    closePopover();
    focusElement(trigger);
  };

  const { 'aria-label': dropdownLabel, ...dropdownProps } = dropdownElementProps ?? {};
  const triggerLabel = (triggerVariant === 'button' ? buttonTriggerElementProps : triggerElementProps)?.['aria-label'];
  // A label alone would hide from a screen reader what is chosen.
  const shownTexts = [displayed ? displayed.props.children : placeholder, addOn].map(getLabelText);
  const nameOfTrigger = triggerLabel && [triggerLabel, ...shownTexts].filter(Boolean).join(', ');

  return (
    <div ref={useMergedRefs(ref, setRoot)} className={styles.root} tabIndex={-1}>
      {triggerVariant === 'button' ? (
        <SelectButtonTrigger
          ref={setTrigger}
          isOpen={isOpen}
          onClick={toggleIsOpen}
          disabled={isDisabled}
          {...buttonTriggerElementProps}
          aria-label={nameOfTrigger}
        >
          {displayed?.props.children ?? placeholder}
        </SelectButtonTrigger>
      ) : (
        <CurrentlySelectedItem
          ref={setTrigger}
          toggleIsOpen={toggleIsOpen}
          isOpen={isOpen}
          isDisabled={isDisabled}
          addOn={addOn}
          size={size}
          {...triggerElementProps}
          aria-label={nameOfTrigger}
          className={classNames(errorMessage && fieldStyles.invalid, triggerElementProps?.className)}
        >
          {!displayed && placeholder && <span className={styles.placeholder}>{placeholder}</span>}
          {displayed && <DisplayedOption {...displayed.props} size={size} />}
        </CurrentlySelectedItem>
      )}
      <Dropdown {...dropdownProps} ref={setDropdown} isOpen={isOpen} usePortal={usePortal}>
        <SelectOptions
          elements={elements}
          selected={selected}
          rows={rows}
          label={dropdownLabel ?? triggerLabel ?? placeholder}
          onChoose={choose}
          variant={itemVariant}
          size={size}
        />
      </Dropdown>
      {errorMessage && (
        <span data-testid="select-error" role="alert" className={styles.error}>
          {errorMessage}
        </span>
      )}
    </div>
  );
}
Select.displayName = 'Select';
Select.Item = SelectItem;
