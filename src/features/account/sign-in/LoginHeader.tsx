import type { ReactNode } from 'react';
import { createPart } from '#ui/createPart.tsx';
import styles from './LoginHeader.module.css';

/** The title of a sign-in page, and what the user is asked for. */
export const LoginHeader = ({ children }: { children: ReactNode }) => (
  <header className={styles.header}>{children}</header>
);
LoginHeader.Title = createPart('h1', styles.title);
LoginHeader.Description = createPart('p', styles.description);
