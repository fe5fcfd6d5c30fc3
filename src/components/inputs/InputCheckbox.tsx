/*
 * Renders a checkbox inside its own label, so that a press on the text toggles it too. The owner's
 * state goes through a hook to the element.
 */
import type { ReactNode } from 'react';
import { useCheckboxState } from '#ui/checkbox/useCheckboxState.ts';
import { classNames } from '#ui/classNames.ts';
import styles from './InputCheckbox.module.css';
import { InputCore } from './InputCore.tsx';

type Props = {
  checked?: boolean;
  indeterminate?: boolean;
  disabled?: boolean;
  onChange?: (isChecked: boolean) => void;
  children?: ReactNode;
  className?: string;
};

export function InputCheckbox({
  checked = false,
  indeterminate = false,
  disabled = false,
  onChange,
  children,
  className,
}: Props) {
  // InputCore reports the input's value as text, which says nothing of the tick. So onChange
  // ignores that text and reads checked from the element behind this ref.
  const input = useCheckboxState({ checked, indeterminate });

  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: the control is the core input.
    <label className={classNames(styles.label, disabled && styles.disabled, className)}>
      <InputCore
        ref={input}
        type="checkbox"
        isDisabled={disabled}
        propTestId="checkbox"
        className={styles.box}
        onChange={() => onChange?.(input.current?.checked ?? false)}
      />
      {children && <span>{children}</span>}
    </label>
  );
}
