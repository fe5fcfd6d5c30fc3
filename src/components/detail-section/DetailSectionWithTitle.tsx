import type { ComponentProps, ReactNode } from 'react';
import styles from './DetailSectionWithTitle.module.css';

type Props = Omit<ComponentProps<'section'>, 'title'> & { title: ReactNode };

/** Other properties, including the ref, go to the section element. */
export function DetailSectionWithTitle({ title, children, ...others }: Props) {
  return (
    <section {...others}>
      <h3 className={styles.title}>{title}</h3>
      {children}
    </section>
  );
}
