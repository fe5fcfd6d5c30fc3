/*
 * Shows a label with an optional icon and a button that removes it. The chip doesn't vanish by
 * itself: the owner must drop it when the callback runs.
 */
import type { ReactNode } from 'react';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { IconButton } from '#components/icon-button/IconButton.tsx';
import styles from './RemovableChip.module.css';

type Props = {
  icon?: ReactNode;
  label: string;
  /** Names the button for a screen reader. */
  removeLabel: string;
  /**
   * Only marks the chip for its styles; an invalid one can still be removed.
   */
  isValid?: boolean;
  /**
   * Applies to the remove button alone.
   */
  isDisabled: boolean;
  onRemove: () => void;
};

/** An attached file or a recipient. */
export const RemovableChip = ({ icon, label, removeLabel, isValid = true, isDisabled, onRemove }: Props) => (
  <span className={styles.chip} data-invalid={!isValid}>
    {icon}
    <span className={styles.label} title={label}>
      {label}
    </span>
    <IconButton
      iconName={IconName.CLOSE}
      iconSize={IconSize.MINI}
      aria-label={removeLabel}
      isDisabled={isDisabled}
      className={styles.remove}
      onClick={onRemove}
    />
  </span>
);
