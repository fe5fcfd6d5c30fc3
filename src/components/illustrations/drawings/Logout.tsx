/*
 * Draws a door in perspective and a round badge with an arrow that points out to the right.
 */
import { Drawing, INK, Raised, Sparkle } from '../Drawing.tsx';

/**
 * The front of the door is 134 high at its left edge and 106 at its right, which makes it seem to
 * swing. The darker shape behind it lies 8 further right and shows as the thickness. Strokes in
 * the colour of the fill widen a shape by 3 on each side.
 */
export const Logout = ({ className }: { className?: string }) => (
  <Drawing className={className}>
    <ellipse cx="100" cy="104" rx="100" ry="92" fill={INK.haze} />
    <ellipse cx="100" cy="106" rx="80" ry="72" fill={INK.haze} />
    <ellipse cx="100" cy="108" rx="58" ry="51" fill={INK.haze} />
    <Raised x={96} y={98} turn={3}>
      <path d="M-30-62 42-50V58L-30 66Z" fill={INK.print} stroke={INK.print} strokeWidth="6" />
      <path d="M-38-64 34-50V56L-38 70Z" fill={INK.paper} stroke={INK.paper} strokeWidth="6" />
      <path
        d="M-19-45 21-38.5V-8.5L-19-10.5ZM-19 14 21 12V44L-19 51Z"
        fill={INK.ground}
        stroke={INK.ground}
        strokeWidth="6"
      />
      <path d="M-12-33 13-29M-12-20 2-18.5" stroke={INK.print} strokeWidth="6" />
      <circle cx="-29" cy="3" r="4.5" fill={INK.print} />
    </Raised>
    <Raised x={140} y={104}>
      <circle r="22" fill={INK.dark} />
      <path d="M-9 0H9M2-7 9 0 2 7" stroke={INK.paper} strokeWidth="3.5" />
    </Raised>
    <Sparkle x={36} y={60} size={10} />
    <Sparkle x={160} y={44} />
  </Drawing>
);
