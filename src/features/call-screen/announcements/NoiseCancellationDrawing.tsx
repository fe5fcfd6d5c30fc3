/*
 * Draws seven uneven bars and five regular ones on either side of a headset, all centred on the
 * same height.
 */
import { Drawing, INK, Raised, Rings, Sparkle } from '#components/illustrations/Drawing.tsx';

const NOISE = [12, 34, 20, 48, 28, 40, 16];
const VOICE = [8, 22, 38, 22, 8];

/**
 * Joins the bars into one path, 9 units apart and each centred on the zero line. With `x` 6, the
 * heights 12 and 34 give `M6-6v12M15-17v34`; the minus sign also separates the two coordinates.
 */
const Bars = ({ x, heights, color }: { x: number; heights: number[]; color: string }) => (
  <path
    d={heights.map((height, index) => `M${x + index * 9}${-height / 2}v${height}`).join('')}
    stroke={color}
    strokeWidth="4.5"
  />
);

/** Noise goes in on the left, and the clear voice comes out on the right. */
export const NoiseCancellationDrawing = () => (
  <Drawing>
    <Rings />
    <g transform="translate(0 100)">
      <Bars x={6} heights={NOISE} color={INK.print} />
      <Bars x={152} heights={VOICE} color={INK.accent} />
    </g>
    <Raised x={104} y={100}>
      <circle r="40" fill={INK.paper} />
      <path d="M-20 6V0A20 20 0 0 1 20 0V6" stroke={INK.dark} strokeWidth="5" />
      <rect x="-25" y="2" width="11" height="19" rx="5" fill={INK.accent} />
      <rect x="14" y="2" width="11" height="19" rx="5" fill={INK.accent} />
    </Raised>
    <Sparkle x={150} y={42} size={10} />
    <Sparkle x={52} y={158} />
  </Drawing>
);
