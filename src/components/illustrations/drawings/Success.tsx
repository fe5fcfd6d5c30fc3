/*
 * Draws a large check mark on a disc, with confetti and sparkles around it.
 */
import { Drawing, INK, Raised, Rings, Sparkle } from '../Drawing.tsx';

/**
 * Centres and angles of the confetti. The x is also the React key, so no two pieces may share one.
 */
const CONFETTI = [
  { x: 52, y: 40, turn: 30 },
  { x: 148, y: 34, turn: -35 },
  { x: 24, y: 104, turn: 75 },
  { x: 176, y: 116, turn: -70 },
  { x: 62, y: 164, turn: -30 },
  { x: 138, y: 168, turn: 40 },
];

/**
 * Each piece is an upright line around 0 0, turned first and then moved, so it spins on its own
 * centre. The check mark comes after the confetti and lies over it.
 */
export const Success = ({ className }: { className?: string }) => (
  <Drawing className={className}>
    <Rings />
    {CONFETTI.map(({ x, y, turn }) => (
      <path
        key={x}
        d="M0-4V4"
        transform={`translate(${x} ${y}) rotate(${turn})`}
        stroke={INK.accent}
        strokeOpacity="0.4"
        strokeWidth="5"
      />
    ))}
    <Raised x={100} y={100}>
      <circle r="52" fill={INK.paper} />
      <circle r="43" fill={INK.accent} />
      <path d="M-18 1-6 13 18-12" stroke={INK.paper} strokeWidth="8" />
    </Raised>
    <Sparkle x={32} y={68} size={10} color={INK.accent} />
    <Sparkle x={168} y={64} size={12} color={INK.accent} />
    <Sparkle x={100} y={26} />
    <Sparkle x={168} y={148} />
    <Sparkle x={34} y={142} />
  </Drawing>
);
