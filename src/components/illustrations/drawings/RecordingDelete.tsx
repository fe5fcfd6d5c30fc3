/*
 * Draws a tilted voice recording with a play button and sound bars, under a bin badge.
 */
import { Badge, BinGlyph, Drawing, INK, Raised, Rings, Sheet, Sparkle, TextLine } from '../Drawing.tsx';

/**
 * The heights of the bars from left to right. Bar 8 starts at -14 + 8 * 7.5 = 46 and ends at 50,
 * within the sheet's right edge at 64; two more bars would reach past it.
 */
const LOUDNESS = [8, 16, 26, 14, 30, 20, 10, 22, 12];

export const RecordingDelete = ({ className }: { className?: string }) => (
  <Drawing className={className}>
    <Rings />
    <Raised x={98} y={96} turn={-6}>
      <Sheet width={128} height={80} radius={14} />
      <circle cx="-38" cy="-10" r="15" fill={INK.dark} />
      <path d="M-42-17 -31-10 -42-3Z" fill={INK.paper} stroke={INK.paper} strokeWidth="2" />
      {LOUDNESS.map((height, index) => (
        <rect
          // biome-ignore lint/suspicious/noArrayIndexKey: the bars never change places.
          key={index}
          x={-14 + index * 7.5}
          y={-10 - height / 2}
          width="4"
          height={height}
          rx="2"
          fill={index < 4 ? 'var(--color-grey-500)' : 'var(--color-grey-300)'}
        />
      ))}
      <TextLine x={-53} y={21} width={46} faint />
    </Raised>
    <Badge>
      <BinGlyph />
    </Badge>
    <Sparkle x={44} y={40} />
    <Sparkle x={168} y={52} size={10} />
  </Drawing>
);
