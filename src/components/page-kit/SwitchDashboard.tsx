import { testIdProps } from '#core/testIds.ts';
import { classNames } from '#ui/classNames.ts';
import styles from './SwitchDashboard.module.css';
import { SwitchDashboardSize } from './SwitchDashboardSize.ts';

type Props = {
  onSwitch: (isOn: boolean) => void;
  isSwitchedOn?: boolean;
  leftPlaceholder?: string;
  rightPlaceholder?: string;
  className?: string;
  size?: SwitchDashboardSize;
  /** `switchOn` goes to the left label, `switchOff` to the right one. */
  propTestIds?: { switchOn?: string; switchOff?: string };
};

/** Chooses between a whole list on the left and a filter of it on the right. */
export function SwitchDashboard({
  onSwitch,
  isSwitchedOn = false,
  leftPlaceholder = '',
  rightPlaceholder = '',
  className,
  size = SwitchDashboardSize.DEFAULT,
  propTestIds = {},
}: Props) {
  const sides = [
    { isOn: false, label: leftPlaceholder, testId: propTestIds.switchOn },
    { isOn: true, label: rightPlaceholder, testId: propTestIds.switchOff },
  ];
  return (
    <div className={classNames(styles.track, styles[size], isSwitchedOn && styles.on, className)}>
      <input
        type="checkbox"
        role="switch"
        aria-label={rightPlaceholder}
        aria-checked={isSwitchedOn}
        checked={isSwitchedOn}
        className={styles.input}
        onChange={({ target }) => onSwitch(target.checked)}
      />
      <span className={styles.knob} />
      {sides.map(({ isOn, label, testId }) => (
        // biome-ignore lint/a11y/noStaticElementInteractions: the keyboard has the checkbox above.
        // biome-ignore lint/a11y/useKeyWithClickEvents: likewise.
        <span
          key={String(isOn)}
          {...testIdProps(testId)}
          className={classNames(styles.label, isOn === isSwitchedOn && styles.chosen)}
          onClick={() => isOn !== isSwitchedOn && onSwitch(isOn)}
        >
          {label}
        </span>
      ))}
    </div>
  );
}
