import type { ReactNode } from 'react';
import { HandsetGlyph, INK, Person, Raised, Sheet, TextLine } from '#components/illustrations/Drawing.tsx';
import type { FeatureBlockType } from '../useBlockedFeaturePath.ts';

const ROWS = [
  { y: 44, width: 84 },
  { y: 104, width: 62 },
  { y: 164, width: 96 },
  { y: 224, width: 70 },
  { y: 284, width: 88 },
];

const BUBBLES = [
  { x: -140, y: -112, width: 150, isOwn: false },
  { x: -30, y: -70, width: 170, isOwn: true },
  { x: -140, y: -28, width: 110, isOwn: false },
  { x: 20, y: 14, width: 120, isOwn: true },
  { x: -140, y: 56, width: 180, isOwn: false },
];

const WAVE = [8, 16, 28, 18, 36, 46, 24, 38, 14, 30, 42, 20, 10, 26, 34, 16, 22, 8].map((height, place) => ({
  x: -72 + place * 12,
  height,
}));

const Caller = () => (
  <>
    <g transform="translate(0 -76)">
      <circle r="46" fill={INK.tint} />
      <Person radius={36} />
    </g>
    <TextLine x={-45} y={-14} width={90} />
  </>
);

/** What the pane beside the list shows, drawn around its middle. */
const DETAILS: Record<FeatureBlockType, ReactNode> = {
  CALLS: (
    <>
      <Caller />
      <g transform="translate(0 34)">
        <circle cx="-62" r="18" fill={INK.faint} />
        <circle cx="62" r="18" fill={INK.faint} />
        <circle r="25" fill={INK.accent} />
        <HandsetGlyph />
      </g>
    </>
  ),
  MESSAGES: BUBBLES.map(({ x, y, width, isOwn }) => (
    <g key={y}>
      <rect x={x} y={y} width={width} height="32" rx="12" fill={isOwn ? INK.accent : INK.ground} />
      <rect x={x + 14} y={y + 13} width={width - 28} height="6" rx="3" fill={isOwn ? INK.tint : INK.print} />
    </g>
  )),
  VOICEMAILS: (
    <>
      <g transform="translate(0 -76)">
        <circle cx="-114" r="25" fill={INK.accent} />
        <path d="M-120-8V8L-106 0Z" fill={INK.paper} stroke={INK.paper} strokeWidth="3" />
        {WAVE.map(({ x, height }) => (
          <path key={x} d={`M${x} ${-height / 2}v${height}`} stroke={x < 20 ? INK.accent : INK.print} strokeWidth="5" />
        ))}
      </g>
      {[270, 240, 260, 150].map((width, line) => (
        <TextLine key={width} x={-138} y={-14 + line * 20} width={width} faint />
      ))}
    </>
  ),
  CONTACTS: (
    <>
      <Caller />
      {[130, 170, 100].map((width, line) => (
        <g key={width} transform={`translate(-110 ${22 + line * 32})`}>
          <circle r="10" fill={INK.accent} />
          <TextLine x={22} y={0} width={width} faint />
        </g>
      ))}
    </>
  ),
};

/** A sketch of the blocked page: its list, and the details of the first row. */
export const FeatureIllustration = ({ feature }: { feature: FeatureBlockType }) => (
  <svg
    role="img"
    aria-label={`Feature illustration ${feature.toLowerCase()}`}
    viewBox="0 0 600 330"
    width="100%"
    preserveAspectRatio="xMidYMax"
    strokeLinecap="round"
    strokeLinejoin="round"
  >
    {ROWS.map((row) => (
      <Raised key={row.y} x={124} y={row.y}>
        <Sheet width={200} height={52} />
        <g transform="translate(-72 0)">
          <Person radius={16} />
        </g>
        <TextLine x={-46} y={-7} width={row.width} />
        <TextLine x={-46} y={8} width={row.width - 24} faint />
        {row === ROWS[0] && <circle cx="80" r="5" fill={INK.accent} />}
      </Raised>
    ))}
    <Raised x={406} y={164}>
      <Sheet width={340} height={292} radius={12} />
      {DETAILS[feature]}
    </Raised>
  </svg>
);
