import { type ReactNode, useEffect, useId, useRef } from 'react';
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
  const id = useId();
  const input = useRef<HTMLInputElement>(null);
  const wasUsed = useRef(false);

  // A switch that is disabled during its own request loses the focus.
  useEffect(() => {
    if (!isDisabled && wasUsed.current && document.activeElement === document.body) input.current?.focus();
  }, [isDisabled]);

  return (
    <div className={classNames(styles.row, hasBorderTop && styles.hasBorderTop, isDisabled && styles.disabled)}>
      <label htmlFor={id} className={styles.text}>
        {text}
      </label>
      {iconSlot}
      <Switch
        ref={input}
        id={id}
        role="switch"
        aria-label={formatMessage({ id: 'Categories.Labels.option' }, { option: text, name: categoryName })}
        data-testid={propTestId}
        colorScheme="translucent"
        checked={isSwitchedOn}
        disabled={isDisabled}
        onBlur={onBlur}
        onChange={(event) => {
          wasUsed.current = true;
          onSwitch(event.target.checked);
        }}
      />
    </div>
  );
}
