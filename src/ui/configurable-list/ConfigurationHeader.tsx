import type { ComponentProps } from 'react';
import { classNames } from '../classNames.ts';
import styles from './ConfigurationHeader.module.css';

type PartProps = Pick<ComponentProps<'div'>, 'className' | 'children'>;

type Props = ComponentProps<'header'> & { isSticky?: boolean };

export function ConfigurationHeader({ isSticky = false, className, ...others }: Props) {
  return <header {...others} className={classNames(styles.header, isSticky && styles.sticky, className)} />;
}

ConfigurationHeader.Left = ({ className, children }: PartProps) => (
  <div className={classNames(styles.left, className)}>{children}</div>
);
ConfigurationHeader.Middle = ({ className, children }: PartProps) => (
  <div className={classNames(styles.middle, className)}>{children}</div>
);
ConfigurationHeader.Right = ({ className, children }: PartProps) => (
  <div className={classNames(styles.right, className)}>{children}</div>
);
ConfigurationHeader.Heading = ({ className, children }: PartProps) => (
  <h1 className={classNames(styles.heading, className)}>{children}</h1>
);
