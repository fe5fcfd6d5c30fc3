/*
 * Draws one preference as a row with a title, a switch, a description and optional extra content
 * below. The parent owns the value and passes it back in after `onSwitch` has reported a click.
 */
import { type ReactNode, useId } from 'react';
import { FormattedMessage } from 'react-intl';
import type { MessageId } from '#core/intl.ts';
import { classNames } from '#ui/classNames.ts';
import { Switch } from '#ui/switch/Switch.tsx';
import styles from './SettingsPreferencesToggle.module.css';

type Props = {
  titleId: MessageId;
  descriptionId: MessageId;
  isSwitchedOn: boolean;
  isDisabled?: boolean;
  /**
   * Receives the wanted value, not the current one: with `isSwitchedOn` false, a click passes
   * true.
   */
  onSwitch: (isOn: boolean) => void;
  children?: ReactNode;
};

/** One option. It flips nothing itself: the switch shows what is stored. */
export function SettingsPreferencesToggle({
  titleId,
  descriptionId,
  isSwitchedOn,
  isDisabled = false,
  onSwitch,
  children,
}: Props) {
  // Unique for each row, so several rows can share a page. The heading names the switch and the
  // paragraph describes it to a screen reader.
  const id = useId();

  return (
    <div className={classNames(styles.row, isDisabled && styles.disabled)}>
      <h3 id={id}>
        <FormattedMessage id={titleId} />
      </h3>
      <Switch
        role="switch"
        aria-labelledby={id}
        aria-describedby={`${id}-description`}
        checked={isSwitchedOn}
        disabled={isDisabled}
        className={styles.switch}
        onChange={() => onSwitch(!isSwitchedOn)}
      />
      <p id={`${id}-description`}>
        <FormattedMessage id={descriptionId} />
      </p>
      {children}
    </div>
  );
}
