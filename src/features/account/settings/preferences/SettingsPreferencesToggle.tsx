import { type ReactNode, useId, useState } from 'react';
import { FormattedMessage } from 'react-intl';
import type { MessageId } from '#core/intl.ts';
import { classNames } from '#ui/classNames.ts';
import { Switch } from '#ui/switch/Switch.tsx';
import { useFocusRecovery } from '#ui/useFocusRecovery.ts';
import styles from './SettingsPreferencesToggle.module.css';

type Props = {
  titleId: MessageId;
  descriptionId: MessageId;
  isSwitchedOn: boolean;
  isDisabled?: boolean;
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
  const id = useId();
  // Being disabled while its request runs takes the focus from the switch, but hands it to no other control.
  const [isFocusOwner, setIsFocusOwner] = useState(false);
  const input = useFocusRecovery<HTMLInputElement>(isDisabled && isFocusOwner);

  return (
    <div className={classNames(styles.row, isDisabled && styles.disabled)}>
      <h3 id={id}>
        <FormattedMessage id={titleId} />
      </h3>
      <Switch
        ref={input}
        role="switch"
        aria-labelledby={id}
        aria-describedby={`${id}-description`}
        checked={isSwitchedOn}
        disabled={isDisabled}
        className={styles.switch}
        onChange={() => onSwitch(!isSwitchedOn)}
        onFocus={() => setIsFocusOwner(true)}
        onBlur={({ relatedTarget }) => relatedTarget && setIsFocusOwner(false)}
      />
      <p id={`${id}-description`}>
        <FormattedMessage id={descriptionId} />
      </p>
      {children}
    </div>
  );
}
