/*
 * Draws a tilted sheet with three logged calls and a bin on the badge.
 */
import { Badge, BinGlyph, Drawing, INK, Raised, Rings, Sheet, Sparkle, TextLine } from '../Drawing.tsx';

/**
 * The rows are placed from the middle of the sheet, so `y` runs from -34 to 34. The arrow points
 * to the upper right; in the middle row, where `y` is 0, it is turned by 180 degrees and points to
 * the lower left. Translating before rotating keeps it centred on its disc.
 */
export const CallLogDelete = ({ className }: { className?: string }) => (
  <Drawing className={className}>
    <Rings />
    <Raised x={96} y={98} turn={-6}>
      <Sheet width={92} height={112} />
      {[-34, 0, 34].map((y) => (
        <g key={y}>
          <circle cx="-28" cy={y} r="9" fill={INK.faint} />
          <path
            d="M-3 3 3-3M-1.5-3H3V1.5"
            transform={`translate(-28 ${y}) rotate(${y === 0 ? 180 : 0})`}
            stroke={INK.dark}
            strokeWidth="2"
          />
          <TextLine x={-12} y={y - 5} width={44} />
          <TextLine x={-12} y={y + 6} width={28} faint />
        </g>
      ))}
    </Raised>
    <Badge>
      <BinGlyph />
    </Badge>
    <Sparkle x={36} y={60} />
    <Sparkle x={166} y={58} size={10} />
  </Drawing>
);
