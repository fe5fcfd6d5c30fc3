/*
 * Draws two message bubbles, one above the other, with a bin badge over them.
 */
import { Badge, BinGlyph, Drawing, INK, Raised, Rings, Sparkle, TextLine } from '../Drawing.tsx';

/**
 * Each bubble is drawn around 0 0 and gets its place from its Raised. The upper tail hangs at the
 * right and the lower one at the left, so the two read as the sides of a dialogue.
 */
export const ConversationDelete = ({ className }: { className?: string }) => (
  <Drawing className={className}>
    <Rings />
    <Raised x={112} y={68}>
      <path d="M-40-24H40a10 10 0 0 1 10 10V34L36 24H-40A10 10 0 0 1-50 14V-14A10 10 0 0 1-40-24Z" fill={INK.paper} />
      <TextLine x={-34} y={-6} width={62} />
      <TextLine x={-34} y={7} width={40} faint />
    </Raised>
    <Raised x={88} y={124}>
      <path d="M-40-26H40a10 10 0 0 1 10 10V16A10 10 0 0 1 40 26H-36L-50 37V-16A10 10 0 0 1-40-26Z" fill={INK.paper} />
      <TextLine x={-34} y={-8} width={54} />
      <TextLine x={-34} y={6} width={36} faint />
    </Raised>
    <Badge>
      <BinGlyph />
    </Badge>
    <Sparkle x={40} y={58} size={10} />
    <Sparkle x={176} y={84} />
  </Drawing>
);
