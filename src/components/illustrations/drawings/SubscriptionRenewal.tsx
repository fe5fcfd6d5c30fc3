/*
 * Draws the shared Calendar under a renewal badge; Unsubscribe has the same layout with another
 * glyph in the badge.
 */
import { Badge, Drawing, RenewGlyph, Rings, Sparkle } from '../Drawing.tsx';
import { Calendar } from './Calendar.tsx';

export const SubscriptionRenewal = ({ className }: { className?: string }) => (
  <Drawing className={className}>
    <Rings />
    <Calendar />
    <Badge>
      <RenewGlyph />
    </Badge>
    <Sparkle x={30} y={66} />
    <Sparkle x={168} y={52} size={10} />
  </Drawing>
);
