import { classNames } from '#ui/classNames.ts';
import { Select, type SelectProps } from '#ui/select/Select.tsx';
import styles from './InputSelect.module.css';

type Props = Pick<
  SelectProps,
  'children' | 'selected' | 'onChange' | 'placeholder' | 'isDisabled' | 'errorMessage' | 'onDropdownToggle'
> & { className?: string; ariaLabel?: string };

/** A select that stands among the app's own text fields and looks like them. */
export function InputSelect({ className, ariaLabel, ...selectProps }: Props) {
  return (
    <div className={classNames(styles.root, className)}>
      <Select {...selectProps} gutter={5} triggerElementProps={{ className: styles.field, 'aria-label': ariaLabel }} />
    </div>
  );
}
