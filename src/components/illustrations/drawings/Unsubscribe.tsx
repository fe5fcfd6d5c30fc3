/*
 * Draws the shared Calendar under a badge with a cross, in the same layout as SubscriptionRenewal.
 */
import { Badge, CrossGlyph, Drawing, Rings, Sparkle } from '../Drawing.tsx';
import { Calendar } from './Calendar.tsx';

export const Unsubscribe = ({ className }: { className?: string }) => (
  <Drawing className={className}>
    <Rings />
    <Calendar />
    <Badge>
      <CrossGlyph />
    </Badge>
    <Sparkle x={30} y={66} />
    <Sparkle x={168} y={52} size={10} />
  </Drawing>
);
