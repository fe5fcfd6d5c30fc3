/*
 * Draws one option row: a label, an optional icon and a switch. The row holds no on/off state, so
 * the switch follows `isSwitchedOn`, and a change shows only once the parent answers `onSwitch`
 * with a new value.
 */
import { type ReactNode, useId } from 'react';
import { useIntl } from 'react-intl';
import { classNames } from '#ui/classNames.ts';
import { Switch } from '#ui/switch/Switch.tsx';
import styles from './optionRow.module.css';

type Props = {
  text: string;
  /** Completes the switch's name for screen readers. */
  categoryName: string;
  isSwitchedOn: boolean;
  onSwitch: (isOn: boolean) => void;
  /**
   * Lets the parent react when the focus leaves the switch, for instance to close a hint that a
   * press has opened.
   */
  onBlur?: () => void;
  propTestId?: string;
  hasBorderTop?: boolean;
  isDisabled?: boolean;
  iconSlot?: ReactNode;
};

export function CategoryCommonSwitch({
  text,
  categoryName,
  isSwitchedOn,
  onSwitch,
  onBlur,
  propTestId,
  hasBorderTop = true,
  isDisabled = false,
  iconSlot,
}: Props) {
  const { formatMessage } = useIntl();
  // Joins the label to the switch, so a press on the text toggles it too. A fixed id would clash
  // as soon as two rows share a page.
  const id = useId();

  return (
    <div className={classNames(styles.row, hasBorderTop && styles.hasBorderTop, isDisabled && styles.disabled)}>
      <label htmlFor={id} className={styles.text}>
        {text}
      </label>
      {iconSlot}
      <Switch
        id={id}
        role="switch"
        aria-label={formatMessage({ id: 'Categories.Labels.option' }, { option: text, name: categoryName })}
        data-testid={propTestId}
        colorScheme="translucent"
        checked={isSwitchedOn}
        disabled={isDisabled}
        onBlur={onBlur}
        onChange={(event) => onSwitch(event.target.checked)}
      />
    </div>
  );
}
