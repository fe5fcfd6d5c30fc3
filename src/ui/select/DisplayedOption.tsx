import { type ReactElement, useEffect, useRef } from 'react';
import { DropdownItem } from '../dropdown/DropdownItem.tsx';
import type { SelectItemProps } from '../dropdown/SelectItem.tsx';
import styles from './DisplayedOption.module.css';
import type { SelectOption } from './SelectOptions.tsx';

/** A copy of the chosen option inside the closed select. It is only for display. */
export function DisplayedOption({ icon, addOn, children, size }: Partial<SelectItemProps>) {
  return (
    <DropdownItem
      role="presentation"
      tabIndex={undefined}
      icon={icon}
      addOn={addOn}
      size={size}
      className={styles.displayed}
    >
      {children}
    </DropdownItem>
  );
}

/** The chosen option. It stays in view when a search field among the options has filtered it out. */
export function useDisplayedOption(selected: string, options: SelectOption[]): SelectOption | null {
  const last = useRef<ReactElement<SelectItemProps>>(null);
  const displayed = selected === '' ? null : (options.find(({ props }) => props.id === selected) ?? last.current);
  useEffect(() => {
    last.current = displayed;
  });
  return displayed;
}
