/*
 * Wraps the content of a row in a styled div. The caller's class is added to the basic one, and
 * children and click handler go to the div as they are.
 */
import type { ComponentProps } from 'react';
import { testIdProps } from '#core/testIds.ts';
import { classNames } from '#ui/classNames.ts';
import styles from './DropdownCommonOption.module.css';

type Props = Pick<ComponentProps<'div'>, 'children' | 'onClick' | 'className'> & { propTestId?: string };

/** What stands in a row of a `DropdownCommon`. */
export function DropdownCommonOption({ className, propTestId, ...others }: Props) {
  return <div {...others} {...testIdProps(propTestId)} className={classNames(styles.option, className)} />;
}
