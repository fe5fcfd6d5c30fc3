/*
 * Builds one static SVG element, shared by its users: four rows of code dots on a tilted sheet,
 * with the second row picked out in the accent colour.
 */
import { Badge, Drawing, INK, Raised, Rings, Sheet, Sparkle } from '#components/illustrations/Drawing.tsx';

/**
 * Offsets from the middle of a row. The step is 10 but 20 across the centre, so six dots read as
 * two groups of three. They are React keys too, so no two may be equal.
 */
const CODE_DOTS = [-30, -20, -10, 10, 20, 30];

/** A sheet of codes that nobody can read, and the key that one of them is. */
export const mfaPopupIllustration = (
  <Drawing>
    <Rings />
    <Raised x={98} y={96} turn={-4}>
      <Sheet width={104} height={112} radius={12} />
      {[-34, -12, 10, 32].map((y, row) => (
        <g key={y} transform={`translate(0 ${y})`}>
          <rect x="-42" y="-9" width="84" height="18" rx="6" fill={row === 1 ? INK.tint : INK.ground} />
          {CODE_DOTS.map((x) => (
            <circle key={x} cx={x} r="2.6" fill={row === 1 ? INK.accent : INK.print} />
          ))}
        </g>
      ))}
    </Raised>
    <Badge>
      <circle cx="-5" cy="0" r="4.6" />
      <path d="M0 0H10M6 0V4.5M10 0V5.5" />
    </Badge>
    <Sparkle x={34} y={58} size={10} />
    <Sparkle x={172} y={74} />
  </Drawing>
);
