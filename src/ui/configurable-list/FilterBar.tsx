import type { ComponentProps } from 'react';
import { classNames } from '../classNames.ts';
import styles from './FilterBar.module.css';

export function FilterBar({ className, ...others }: ComponentProps<'div'>) {
  // biome-ignore lint/a11y/useSemanticElements: a fieldset belongs to a form.
  return <div role="group" {...others} className={classNames(styles.bar, className)} />;
}

FilterBar.Separator = ({ className }: { className?: string }) => (
  <div className={classNames(styles.separator, className)} />
);
