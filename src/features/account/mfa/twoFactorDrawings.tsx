import { Badge, CheckGlyph, Drawing, INK, Raised, Rings, Sheet, Sparkle } from '#components/illustrations/Drawing.tsx';

/** A shield with a tick, before a field of code digits. */
export const twoFactorIllustration = (
  <Drawing>
    <Rings />
    <Raised x={100} y={88}>
      <path d="M0-52 44-36V0C44 28 24 46 0 56-24 46-44 28-44 0V-36Z" fill={INK.paper} />
      <path d="M0-40 33-28V0C33 21 18 35 0 43-18 35-33 21-33 0V-28Z" fill={INK.accent} />
      <g transform="scale(1.7)" stroke={INK.paper} strokeWidth="3.2">
        <CheckGlyph />
      </g>
    </Raised>
    <Raised x={100} y={150}>
      <Sheet width={108} height={30} radius={15} />
      {[-35, -21, -7, 7, 21, 35].map((x) => (
        <circle key={x} cx={x} r="4" fill={x < 10 ? INK.accent : INK.print} />
      ))}
    </Raised>
    <Sparkle x={166} y={54} size={9} />
    <Sparkle x={32} y={100} />
  </Drawing>
);

/** A letter with a code, half out of its envelope. */
export const setupIllustration = (
  <Drawing>
    <Rings />
    <Raised x={100} y={80}>
      <Sheet width={92} height={76} />
      {[-28, -17, -6, 6, 17, 28].map((x) => (
        <circle key={x} cx={x} cy="-12" r="3.6" fill={INK.accent} />
      ))}
    </Raised>
    <Raised x={100} y={120}>
      <path d="M-58-30 0 6 58-30V26a10 10 0 0 1-10 10H-48A10 10 0 0 1-58 26Z" fill={INK.tint} />
    </Raised>
    <Badge>
      <CheckGlyph />
    </Badge>
    <Sparkle x={34} y={58} size={10} />
  </Drawing>
);
