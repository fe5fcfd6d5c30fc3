import type { ComponentProps, CSSProperties } from 'react';
import { classNames } from '../classNames.ts';
import { DropdownCheckboxItem } from './DropdownCheckboxItem.tsx';
import styles from './DropdownParts.module.css';

type ContentProps = ComponentProps<'div'> & { maxWidth?: CSSProperties['maxWidth'] };

function DropdownContent({ maxWidth, className, style, ...others }: ContentProps) {
  return <div {...others} className={classNames(styles.content, className)} style={{ maxWidth, ...style }} />;
}
DropdownContent.displayName = 'DropdownContent';

function DropdownList({ className, ...others }: ComponentProps<'div'>) {
  return <div {...others} className={classNames(styles.list, className)} />;
}
DropdownList.displayName = 'DropdownList';

/** What a list of several choices is made of, inside a popover. */
export const DropdownParts = { Content: DropdownContent, List: DropdownList, CheckboxItem: DropdownCheckboxItem };
