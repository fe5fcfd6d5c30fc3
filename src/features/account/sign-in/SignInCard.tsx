import type { ReactNode } from 'react';
import { classNames } from '#ui/classNames.ts';
import styles from './SignInCard.module.css';
import { SignInPicture } from './SignInPicture.tsx';

type Props = {
  /** Stands above the text, where a step has come to its end. */
  illustration?: ReactNode;
  children: ReactNode;
};

/** The frame of the signed-out pages: a card beside a picture of the program. */
export const SignInCard = ({ illustration, children }: Props) => (
  <div className={styles.page}>
    <div className={styles.card}>
      <section className={classNames(styles.content, illustration !== undefined && styles.outcome)}>
        {illustration}
        {children}
      </section>
      <SignInPicture className={styles.picture} />
    </div>
  </div>
);
