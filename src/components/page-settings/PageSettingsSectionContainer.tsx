import type { ComponentProps } from 'react';
import { classNames } from '#ui/classNames.ts';
import styles from './PageSettingsSectionContainer.module.css';

type Props = ComponentProps<'section'> & {
  /** The hash of an address that leads to this section, such as "#audio". */
  dataHashId: string;
};

/** One section of a settings page. `useScrollToHashSection` finds it by its hash. */
export const PageSettingsSectionContainer = ({ dataHashId, className, ...others }: Props) => (
  <section {...others} data-hash-id={dataHashId} className={classNames(styles.section, className)} />
);
