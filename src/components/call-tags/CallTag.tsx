/*
 * Shows a call tag as a label icon and a name, both in the tag's own colour scheme.
 */
import type { ReactNode } from 'react';
import { classNames } from '#ui/classNames.ts';
import { IconCommon } from '../icon/IconCommon.tsx';
import { IconName } from '../icon/IconName.ts';
import { IconSize } from '../icon/IconSize.ts';
import styles from './CallTag.module.css';

type Props = {
  children: ReactNode;
  /** The colour that the company gave the tag. */
  color: string;
  className?: string;
  size?: 'default' | 'small';
};

/**
 * The colour goes to the stylesheet as a custom property, so the CSS decides where it is used. The
 * small size also takes the smaller icon.
 */
export const CallTag = ({ children, color, className, size = 'default' }: Props) => (
  <span
    className={classNames(styles.tag, size === 'small' && styles.small, className)}
    style={{ '--call-tag-color': color }}
  >
    <IconCommon name={IconName.LABEL} size={size === 'small' ? IconSize.MINI : IconSize.TINY} />
    <span className={styles.name}>{children}</span>
  </span>
);
