/*
 * Draws a store window with a coloured half disc at its foot, as inline SVG. Later shapes cover
 * earlier ones, so their order is part of the picture: the window, the red half disc of radius 8,
 * the green and yellow parts over its sides, the white and blue middle, and the highlight on top.
 */
import { type ComponentProps, useId } from 'react';

export function IconChromeStore(props: ComponentProps<'svg'>) {
  // Each instance needs its own gradient id, because several of these icons can stand on one page.
  const highlightId = useId();
  // The last path repeats the outline of the first and lays a white shine over the whole picture.
  // It fades from 30% at the top left to nothing at 1.2 times the box, short of the opposite
  // corner at about 1.41.
  return (
    <svg width="24" height="24" viewBox="0 0 24 24" aria-hidden="true" {...props}>
      <defs>
        <radialGradient id={highlightId} cx="0" cy="0" r="1.2">
          <stop stopColor="#FFF" stopOpacity=".3" />
          <stop offset="1" stopColor="#FFF" stopOpacity="0" />
        </radialGradient>
      </defs>
      <path d="M1 3h22v16.5a1.5 1.5 0 0 1-1.5 1.5h-19A1.5 1.5 0 0 1 1 19.5z" fill="#DEE1E6" />
      <rect x="8.5" y="5" width="7" height="1.8" rx=".9" fill="#FFF" />
      <path d="M4 21a8 8 0 0 1 16 0z" fill="#EA4335" />
      <path d="M4 21a8 8 0 0 1 1.07-4L8.54 19A4 4 0 0 0 8 21z" fill="#34A853" />
      <path d="M20 21a8 8 0 0 0-1.07-4L15.46 19A4 4 0 0 1 16 21z" fill="#FBBC04" />
      <path d="M8 21a4 4 0 0 1 8 0z" fill="#FFF" />
      <path d="M8.9 21a3.1 3.1 0 0 1 6.2 0z" fill="#4285F4" />
      <path d="M1 3h22v16.5a1.5 1.5 0 0 1-1.5 1.5h-19A1.5 1.5 0 0 1 1 19.5z" fill={`url(#${highlightId})`} />
    </svg>
  );
}
