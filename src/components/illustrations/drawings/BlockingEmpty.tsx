/*
 * Draws three entries of a list, each a person with two lines of text, that fade towards the
 * bottom, with a crossed circle on the badge.
 */
import { Badge, Drawing, Person, Raised, Rings, Sheet, Sparkle, TextLine } from '../Drawing.tsx';

/**
 * The opacity falls by 0.3 a row: 1, 0.7, 0.4. A fourth row would be left with 0.1. The rows stand
 * 40 apart and are 32 high, which leaves a gap of 8.
 */
export const BlockingEmpty = ({ className }: { className?: string }) => (
  <Drawing className={className}>
    <Rings />
    {[58, 98, 138].map((y, index) => (
      <g key={y} opacity={1 - index * 0.3}>
        <Raised x={92} y={y}>
          <Sheet width={116} height={32} />
          <g transform="translate(-40 0)">
            <Person radius={10} />
          </g>
          <TextLine x={-22} y={-5} width={54} />
          <TextLine x={-22} y={6} width={34} faint />
        </Raised>
      </g>
    ))}
    <Badge>
      <path d="M-6.4-6.4 6.4 6.4M0-9A9 9 0 1 0 0 9 9 9 0 1 0 0-9Z" />
    </Badge>
    <Sparkle x={30} y={36} />
    <Sparkle x={170} y={64} size={10} />
  </Drawing>
);
