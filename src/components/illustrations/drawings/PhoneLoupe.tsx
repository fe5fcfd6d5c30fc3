/*
 * Draws a phone under a magnifying glass, with a check mark in the lower corner.
 */
import { CheckGlyph, Drawing, INK, Raised } from '../Drawing.tsx';

/**
 * The size is 225, so the ground circles are centred on 112.5. The lens is filled with white at
 * 22%, which lets the phone shine through, and must therefore come after it. The handle starts at
 * 25 25, about 35 from the centre, just outside the ring, whose outer edge is at 33.
 */
export const PhoneLoupe = ({ className }: { className?: string }) => (
  <Drawing className={className} size={225}>
    <circle cx="112.5" cy="112.5" r="112" fill={INK.haze} />
    <circle cx="112.5" cy="112.5" r="86" fill={INK.haze} />
    <Raised x={104} y={112}>
      <path d="M-43-34V-20M-43-10V8M43-28V-4" stroke="var(--color-text)" strokeWidth="4" />
      <rect x="-40" y="-78" width="80" height="156" rx="16" fill="var(--color-text)" />
      <rect x="-34" y="-72" width="68" height="144" rx="11" stroke={INK.paper} strokeWidth="2.5" />
      <path d="M-13-72H13V-70A5 5 0 0 1 8-65H-8A5 5 0 0 1-13-70Z" fill={INK.paper} />
      <path d="M-10 63H10" stroke={INK.paper} strokeWidth="3" />
    </Raised>
    <Raised x={106} y={92}>
      <path d="M25 25 42 42" stroke={INK.print} strokeWidth="11" />
      <circle r="30" fill="rgb(255 255 255 / 22%)" stroke={INK.paper} strokeWidth="6" />
      <path d="M-17-6A18 18 0 0 1-5-17.5" stroke={INK.paper} strokeWidth="3.5" />
    </Raised>
    <Raised x={166} y={172}>
      <circle r="24" fill={INK.accent} />
      <g stroke={INK.paper} strokeWidth="4.5">
        <CheckGlyph />
      </g>
    </Raised>
  </Drawing>
);
