/*
 * Draws the mark as inline SVG on a 24 by 24 grid, with a gradient that the two bubbles and the
 * tail of one share.
 */
import { type ComponentProps, useId } from 'react';

/** The program's mark: two people in conversation. */
export function IconAppLogo(props: ComponentProps<'svg'>) {
  // Ids hold for the whole document, and `url(#…)` finds the first match. With a fixed id, a
  // second logo on the page would depend on the gradient of the first and could lose its fill when
  // that one is removed or hidden.
  const gradientId = useId();
  // The props are spread last, so a caller can replace the size: `width="96" height="96"` scales
  // the same 24-unit grid by four. The gradient runs from top right to bottom left of each shape's
  // own box, not once across the group.
  return (
    <svg width="24" height="24" viewBox="0 0 24 24" aria-hidden="true" {...props}>
      <defs>
        <linearGradient id={gradientId} x1="1" y1="0" x2="0" y2="1">
          <stop stopColor="#2DD08C" />
          <stop offset="1" stopColor="#2A625B" />
        </linearGradient>
      </defs>
      <circle cx="12" cy="12" r="12" fill="#E5FFF4" />
      <g fill={`url(#${gradientId})`}>
        <rect x="9.4" y="4.9" width="10.2" height="8.4" rx="3.6" />
        <path d="M6.4 13.6h5.2l-3.9 5.3c-.4.5-1.3.3-1.3-.4z" />
        <rect x="4.4" y="7.9" width="11.6" height="8.8" rx="3.8" />
      </g>
      <circle cx="10.2" cy="12.3" r="1.2" fill="#FFF" />
    </svg>
  );
}
