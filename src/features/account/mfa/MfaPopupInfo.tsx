import type { ReactNode } from 'react';
import { InfoOutlinedGlyph } from '#ui/glyphs/glyphs.ts';
import styles from './MfaPopupInfo.module.css';

type Props = { hasIcon?: boolean; children: ReactNode };

/** Tells the user what a two-factor dialog is for. */
export const MfaPopupInfo = ({ hasIcon = true, children }: Props) => (
  <p className={styles.info}>
    {hasIcon && <InfoOutlinedGlyph className={styles.icon} />}
    {children}
  </p>
);
