/*
 * Places the results of three render functions side by side. The left and middle wrappers exist
 * even without content, while the right column has no wrapper.
 */
import type { ReactNode } from 'react';
import { classNames } from '#ui/classNames.ts';
import styles from './InfoTopBarLayout.module.css';

type Props = {
  /**
   * Called as a plain function during the layout's render, so a hook inside it would belong to the
   * layout.
   */
  leftCol?: () => ReactNode;
  middleCol?: () => ReactNode;
  rightCol?: () => ReactNode;
  className?: string;
};

/** The first row of a detail pane: avatar, name and actions. */
export const InfoTopBarLayout = ({ leftCol, middleCol, rightCol, className }: Props) => (
  <div className={classNames(styles.bar, className)}>
    <div className={styles.left}>{leftCol?.()}</div>
    <div className={styles.middle}>{middleCol?.()}</div>
    {rightCol?.()}
  </div>
);
