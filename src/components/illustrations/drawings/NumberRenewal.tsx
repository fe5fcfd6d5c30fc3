import { Badge, Drawing, INK, Raised, RenewGlyph, Rings, Sparkle, TextLine } from '../Drawing.tsx';

/** A SIM card. */
export const NumberRenewal = ({ className }: { className?: string }) => (
  <Drawing className={className}>
    <Rings />
    <Raised x={96} y={98} turn={-8}>
      <path d="M-32-56H16L42-30V46A10 10 0 0 1 32 56H-32A10 10 0 0 1-42 46V-46A10 10 0 0 1-32-56Z" fill={INK.paper} />
      <TextLine x={-28} y={-36} width={34} />
      <TextLine x={-28} y={-23} width={22} faint />
      <rect x="-28" y="-6" width="56" height="46" rx="9" fill={INK.tint} />
      <path d="M-28 9H-10M-28 25H-10M28 9H10M28 25H10M-10-6V40M10-6V40M-10 17H10" stroke={INK.paper} strokeWidth="3" />
    </Raised>
    <Badge>
      <RenewGlyph />
    </Badge>
    <Sparkle x={34} y={52} size={10} />
    <Sparkle x={168} y={74} />
  </Drawing>
);
