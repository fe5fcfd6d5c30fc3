import { Badge, CrossGlyph, Drawing, INK, Raised, Rings, Sheet, Sparkle } from '#components/illustrations/Drawing.tsx';

/** A drawing of a code field that has expired. */
export const SessionTimedOut = () => (
  <Drawing>
    <Rings />
    <Raised x={100} y={94}>
      <Sheet width={132} height={92} radius={14} />
      <circle cy="-16" r="17" stroke={INK.print} strokeWidth="6" />
      <path d="M0-26V-16H8" stroke={INK.dark} strokeWidth="5" />
      {[-42, -21, 0, 21, 42].map((x) => (
        <rect key={x} x={x - 8} y="16" width="16" height="18" rx="4" fill={INK.faint} />
      ))}
    </Raised>
    <Badge>
      <CrossGlyph />
    </Badge>
    <Sparkle x={36} y={50} size={10} />
    <Sparkle x={172} y={58} />
  </Drawing>
);
