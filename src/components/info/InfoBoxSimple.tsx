/*
 * Wraps content in a box whose look follows from a variant, a warning unless the caller says
 * otherwise.
 */
import type { ReactNode } from 'react';
import { classNames } from '#ui/classNames.ts';
import styles from './InfoBoxSimple.module.css';

export const InfoBoxVariant = { SUCCESS: 'success', ERROR: 'error', WARNING: 'warning', INFO: 'info' } as const;
export type InfoBoxVariant = (typeof InfoBoxVariant)[keyof typeof InfoBoxVariant];

type Props = { children: ReactNode; variant?: InfoBoxVariant; className?: string };

export function InfoBoxSimple({ children, variant = InfoBoxVariant.WARNING, className }: Props) {
  // The class is looked up by the variant's value, 'error' giving variant_error, so a new variant
  // also needs a class of that name.
  return <div className={classNames(styles.box, styles[`variant_${variant}`], className)}>{children}</div>;
}
