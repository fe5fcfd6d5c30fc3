import type { ComponentProps } from 'react';
import { classNames } from '#ui/classNames.ts';
import styles from './PageSettingsFormTitle.module.css';

export const PageSettingsFormTitle = ({ className, children, ...others }: ComponentProps<'h4'>) => (
  <h4 {...others} className={classNames(className, styles.title)}>
    {children}
  </h4>
);
