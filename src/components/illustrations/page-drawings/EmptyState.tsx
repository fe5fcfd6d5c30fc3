/*
 * Draws the haze and the gradient disc on which the empty state drawings put their own shapes.
 */
import type { ReactNode } from 'react';
import { Drawing, INK } from '../Drawing.tsx';

/**
 * Children count in a square of 250 with its centre at 125 125. The name begins the gradient's id,
 * so it must differ between drawings on one page.
 */
type Props = { name: string; propTestId: string; children: ReactNode };

/** The ground of the drawings for a page that has nothing to show yet. */
export const EmptyState = ({ name, propTestId, children }: Props) => (
  <Drawing size={250} propTestId={propTestId}>
    <defs>
      <linearGradient id={`${name}_Linear_1`} x2="0" y2="1">
        <stop stopColor={INK.faint} />
        <stop offset="1" stopColor={INK.print} stopOpacity="0.75" />
      </linearGradient>
    </defs>
    <circle cx="125" cy="125" r="125" fill={INK.haze} />
    <circle cx="125" cy="125" r="109" fill={INK.haze} />
    <circle cx="125" cy="125" r="92" fill={`url(#${name}_Linear_1)`} />
    {children}
  </Drawing>
);
