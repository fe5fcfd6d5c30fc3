/*
 * Lays out an avatar beside a name with its company, and adds a second line only if there is a
 * number.
 */
import type { ComponentProps, ReactNode } from 'react';
import styles from './CallNameLine.module.css';

/**
 * A `className` passed in has no effect, since the component sets its own after spreading the
 * rest.
 */
type Props = ComponentProps<'div'> & { avatar: ReactNode; name: ReactNode; company?: string; number?: ReactNode };

/** Shows who is at the other end of a call. */
export const CallNameLine = ({ avatar, name, company, number, ...others }: Props) => (
  <div {...others} className={styles.contact}>
    {avatar}
    <div className={styles.lines}>
      <p className={styles.name}>
        {name} <span className={styles.more}>{company}</span>
      </p>
      {number && <p className={styles.number}>{number}</p>}
    </div>
  </div>
);
