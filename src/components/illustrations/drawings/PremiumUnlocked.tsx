import { CheckGlyph, Crown, Drawing, INK, Raised, Sheet, Sparkle } from '../Drawing.tsx';

/** Always in the consumer's blue. */
export const PremiumUnlocked = ({ className }: { className?: string }) => (
  <Drawing className={className}>
    {[100, 79, 58].map((radius) => (
      <circle key={radius} cx="100" cy="100" r={radius} fill="#32a8ff" fillOpacity="0.05" />
    ))}
    <Raised x={100} y={100} turn={18}>
      <Sheet width={88} height={112} radius={12} />
      <path d="M-20 0H26M-26 16H26M-26 32H6" stroke="#d6edff" strokeWidth="7" />
    </Raised>
    <Raised x={70} y={62}>
      <circle r="27" fill="#32a8ff" />
      <g transform="scale(1.35)">
        <Crown />
      </g>
    </Raised>
    <Raised x={140} y={142}>
      <circle r="22" fill={INK.paper} />
      <g stroke="#32a8ff" strokeWidth="4.5">
        <CheckGlyph />
      </g>
    </Raised>
    <Sparkle x={150} y={40} size={12} color="#f9c440" />
    <Sparkle x={34} y={126} size={10} color="#2dd08c" />
    <Sparkle x={172} y={86} color="#32a8ff" />
  </Drawing>
);
