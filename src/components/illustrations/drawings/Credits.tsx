/*
 * Draws two stacks of coins and, in front of them, a large coin with a handset.
 */
import { Drawing, HandsetGlyph, INK, Raised, Rings, Sparkle } from '../Drawing.tsx';

/** Coins as seen from the side, each a little off the one below. */
const Stack = ({ x, levels }: { x: number; levels: number[] }) =>
  levels.map((level) => (
    <g key={level} transform={`translate(${x + (level % 2) * 3} ${150 - level * 12})`}>
      <rect x="-28" y="-6" width="56" height="12" rx="6" fill={INK.paper} />
      <rect x="-26.5" y="-4.5" width="53" height="9" rx="4.5" fill={INK.tint} />
      <path d="M-14 0H14" stroke={INK.accent} strokeOpacity="0.35" strokeWidth="3.5" strokeDasharray="0 7" />
    </g>
  ));

/**
 * The first Raised stands at 0 0, so the stacks count in the coordinates of the whole drawing:
 * with x 66, level 5 lands at 69 90, moved 3 to the right as an odd level. Levels also serve as
 * keys, so a stack must not repeat one.
 */
export const Credits = ({ className }: { className?: string }) => (
  <Drawing className={className}>
    <Rings />
    <Raised x={0} y={0}>
      <Stack x={66} levels={[0, 1, 2, 3, 4, 5]} />
      <Stack x={130} levels={[0, 1, 2]} />
    </Raised>
    <Raised x={124} y={78}>
      <circle r="37" fill={INK.paper} />
      <circle r="31" fill={INK.accent} />
      <g transform="scale(1.6)">
        <HandsetGlyph />
      </g>
    </Raised>
    <Sparkle x={48} y={50} size={10} />
    <Sparkle x={174} y={118} />
  </Drawing>
);
