/*
 * Draws a tilted bank card with a map pin above it.
 */
import { Drawing, INK, Raised, Rings, Sheet, Sparkle, TextLine } from '../Drawing.tsx';

/**
 * The stripe runs from -66 to 66, the full width of the 132 wide Sheet, so the two must change
 * together. The pin comes after the card because SVG paints later shapes on top.
 */
export const CreditCardLocation = ({ className }: { className?: string }) => (
  <Drawing className={className}>
    <Rings />
    <Raised x={96} y={116} turn={-8}>
      <Sheet width={132} height={84} radius={12} />
      <path d="M-66-22H66V-6H-66Z" fill={INK.faint} />
      <TextLine x={-52} y={12} width={54} />
      <TextLine x={-52} y={26} width={30} faint />
      <circle cx="38" cy="22" r="9" fill={INK.print} />
      <circle cx="48" cy="22" r="9" fill={INK.faint} />
    </Raised>
    <Raised x={134} y={70}>
      <path
        d="M0 44C-16 24-28 12-28-6A28 28 0 0 1 28-6C28 12 16 24 0 44Z"
        fill={INK.accent}
        stroke={INK.paper}
        strokeWidth="5"
      />
      <circle cy="-6" r="11" fill={INK.paper} />
    </Raised>
    <Sparkle x={52} y={52} size={10} />
    <Sparkle x={176} y={128} />
  </Drawing>
);
