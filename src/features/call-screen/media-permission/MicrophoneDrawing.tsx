import { Badge, CheckGlyph, Drawing, INK, Raised, Rings, Sparkle } from '#components/illustrations/Drawing.tsx';

export const MicrophoneDrawing = () => (
  <Drawing>
    <Rings />
    <Raised x={96} y={94}>
      <rect x="-19" y="-50" width="38" height="66" rx="19" fill={INK.paper} />
      <path d="M-9-32H9M-9-20H9M-9-8H9" stroke={INK.print} strokeWidth="4" />
      <path d="M-32-6V-2A32 32 0 0 0 32-2V-6M0 30V48M-18 49H18" stroke={INK.dark} strokeWidth="6" />
    </Raised>
    <Badge>
      <CheckGlyph />
    </Badge>
    <Sparkle x={44} y={46} />
    <Sparkle x={158} y={60} size={10} />
  </Drawing>
);
