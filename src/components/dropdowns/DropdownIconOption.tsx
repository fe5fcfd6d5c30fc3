/*
 * Shows an icon before a label in a dropdown row. The value is itself the icon's name, so a list's
 * option can be passed on directly, its value both identifying the action and choosing the
 * picture.
 */
import type { ReactNode } from 'react';
import { classNames } from '#ui/classNames.ts';
import { IconCommon } from '../icon/IconCommon.tsx';
import type { IconName } from '../icon/IconName.ts';
import { DropdownCommonOption } from './DropdownCommonOption.tsx';
import styles from './DropdownIconOption.module.css';

type Props = { label: ReactNode; value: IconName; className?: string; propTestId?: string };

/** An action with its icon. */
export function DropdownIconOption({ label, value, className, propTestId }: Props) {
  return (
    <DropdownCommonOption className={classNames(styles.option, className)} propTestId={propTestId}>
      <IconCommon name={value} />
      {label}
    </DropdownCommonOption>
  );
}
