/*
 * Draws a tilted contact card with a bin on the badge.
 */
import { Badge, BinGlyph, Drawing, Person, Raised, Rings, Sheet, Sparkle, TextLine } from '../Drawing.tsx';

/**
 * Positions on the card count from its middle, so a line is centred when `x` is minus half its
 * width: -26 for 52, -17 for 34. The badge comes after the card in order to cover its corner.
 */
export const ContactDelete = ({ className }: { className?: string }) => (
  <Drawing className={className}>
    <Rings />
    <Raised x={98} y={98} turn={6}>
      <Sheet width={88} height={112} />
      <g transform="translate(0 -22)">
        <Person radius={20} />
      </g>
      <TextLine x={-26} y={14} width={52} />
      <TextLine x={-17} y={26} width={34} faint />
    </Raised>
    <Badge>
      <BinGlyph />
    </Badge>
    <Sparkle x={34} y={74} size={10} />
    <Sparkle x={160} y={48} />
  </Drawing>
);
