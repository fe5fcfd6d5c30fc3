/*
 * Draws a person on a raised disc inside a dotted ring, with a cross on the badge.
 */
import { Badge, CrossGlyph, Drawing, INK, Person, Raised, Rings, Sparkle } from '../Drawing.tsx';

/**
 * `pathLength` counts the ring as 100 units, and a dash of length 0 every 2 units gives 50 dots
 * whatever the radius. Such dashes are visible only with round or square line caps.
 */
export const AccountDelete = ({ className }: { className?: string }) => (
  <Drawing className={className}>
    <Rings />
    <circle cx="100" cy="100" r="66" stroke={INK.print} strokeWidth="2.5" pathLength="100" strokeDasharray="0 2" />
    <Raised x={100} y={100}>
      <circle r="50" fill={INK.paper} />
      <Person radius={42} />
    </Raised>
    <Badge>
      <CrossGlyph />
    </Badge>
    <Sparkle x={34} y={52} size={10} />
    <Sparkle x={172} y={66} />
  </Drawing>
);
