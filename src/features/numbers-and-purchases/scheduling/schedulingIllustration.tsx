/*
 * Draws two fixed scheduling pictures out of shared parts, with no props and no state. SVG paints
 * in document order, so the rings come first and the clock badge follows the calendar or sheet
 * that it may overlap.
 */
import { Badge, Drawing, INK, Raised, Rings, Sheet, Sparkle } from '#components/illustrations/Drawing.tsx';
import { Calendar } from '#components/illustrations/drawings/Calendar.tsx';

/**
 * The hands are one path: from 5.5 above the centre down to it, then out to (4, 2.5), about four
 * o'clock.
 */
const ClockBadge = () => (
  <Badge>
    <circle r="11" strokeWidth="2.6" />
    <path d="M0-5.5V0L4 2.5" strokeWidth="2.6" />
  </Badge>
);

export const ConsumerSchedulingDrawing = () => (
  <Drawing>
    <Rings />
    <Calendar />
    <ClockBadge />
    <Sparkle x={166} y={56} size={9} />
    <Sparkle x={30} y={140} />
  </Drawing>
);

/** A week of office hours, with its lunch breaks. */
export const BusinessSchedulingDrawing = () => (
  <Drawing>
    <Rings />
    <Raised x={97} y={96} turn={-5}>
      <Sheet width={128} height={104} radius={12} />
      {[-52, -30, -8, 14, 36].map((x) => (
        <g key={x}>
          <rect x={x + 2} y="-41" width="12" height="5" rx="2.5" fill={INK.print} />
          <rect x={x} y="-28" width="16" height="30" rx="4" fill={INK.accent} />
          <rect x={x} y="9" width="16" height="30" rx="4" fill={x === -8 ? INK.faint : INK.accent} />
        </g>
      ))}
    </Raised>
    <ClockBadge />
    <Sparkle x={168} y={38} size={9} />
    <Sparkle x={36} y={166} />
  </Drawing>
);
