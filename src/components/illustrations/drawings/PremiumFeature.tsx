/*
 * Draws a card with a crown in front of two tinted cards that fan out behind it.
 */
import { Crown, Drawing, INK, Raised, Rings, Sheet, Sparkle, TextLine } from '../Drawing.tsx';

/**
 * The rear cards mirror each other around x 100. SVG applies the scale of the crown before its
 * translate, so the -18 stays unscaled and matches the centre of the circle.
 */
export const PremiumFeature = ({ className }: { className?: string }) => (
  <Drawing className={className}>
    <Rings />
    <Raised x={66} y={108} turn={-12}>
      <Sheet width={72} height={92} tinted />
    </Raised>
    <Raised x={134} y={108} turn={12}>
      <Sheet width={72} height={92} tinted />
    </Raised>
    <Raised x={100} y={100}>
      <Sheet width={92} height={116} radius={12} />
      <circle cy="-18" r="28" fill={INK.accent} />
      <g transform="translate(0 -18) scale(1.5)">
        <Crown />
      </g>
      <TextLine x={-28} y={27} width={56} />
      <TextLine x={-18} y={40} width={36} faint />
    </Raised>
    <Sparkle x={48} y={40} size={10} />
    <Sparkle x={160} y={44} />
  </Drawing>
);
