import type { ReactNode } from 'react';
import {
  Badge,
  CheckGlyph,
  Drawing,
  INK,
  Raised,
  Rings,
  Sheet,
  Sparkle,
  TextLine,
} from '#components/illustrations/Drawing.tsx';

/** A drawing of an opened letter, with a badge for the outcome. */
export const Letter = ({ glyph = <CheckGlyph /> }: { glyph?: ReactNode }) => (
  <Drawing>
    <Rings />
    <Raised x={100} y={104}>
      <path d="M-60-16 0-58 60-16V46H-60Z" fill={INK.print} stroke={INK.print} strokeWidth="8" />
      <g transform="translate(0 -18)">
        <Sheet width={96} height={72} radius={8} />
        <TextLine x={-34} y={-18} width={68} />
        <TextLine x={-34} y={-4} width={46} faint />
      </g>
      <path d="M-60-12 0 24 60-12V46H-60Z" fill={INK.paper} stroke={INK.paper} strokeWidth="8" />
      <path d="M-58 44-16 14M58 44 16 14" stroke={INK.faint} strokeWidth="4" />
    </Raised>
    <Badge>{glyph}</Badge>
    <Sparkle x={34} y={62} size={10} />
    <Sparkle x={172} y={74} />
  </Drawing>
);
