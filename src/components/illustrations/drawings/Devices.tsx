import { Drawing, INK, Person, Raised, Rings, Sheet, Sparkle, TextLine } from '../Drawing.tsx';

/** The same person on a computer, a tablet and a phone. */
export const Devices = ({ className }: { className?: string }) => (
  <Drawing className={className}>
    <Rings />
    <Raised x={92} y={92}>
      <Sheet width={116} height={78} />
      <rect x="-52" y="-33" width="104" height="66" rx="5" fill={INK.ground} />
      <g transform="translate(0 -6)">
        <Person radius={15} />
      </g>
      <TextLine x={-18} y={20} width={36} />
      <path d="M-70 39H70C70 46 66 49 60 49H-60C-66 49-70 46-70 39Z" fill={INK.print} />
    </Raised>
    <Raised x={152} y={118}>
      <Sheet width={42} height={76} radius={9} />
      <rect x="-16" y="-33" width="32" height="66" rx="5" fill={INK.accent} />
      <circle cy="-9" r="9" fill={INK.paper} />
      <path d="M-8 10H8M-5 19H5" stroke={INK.paper} strokeWidth="4" />
    </Raised>
    <Sparkle x={38} y={40} />
    <Sparkle x={168} y={58} size={10} />
  </Drawing>
);
