/*
 * Draws a list of voicemails in the DetailPane, the first of them partly played.
 */
import { INK, TextLine } from '../Drawing.tsx';
import { CallAction, DetailPane, MessageAction, MoreAction } from './DetailPane.tsx';

/**
 * Played is a length on the track, which runs from -34 to 58, so it must stay between 0 and 92.
 * With 40, the dark line and its knob end at 6; with 0, both are left out and the bare track
 * shows.
 */
const VOICEMAILS = [
  { y: -18, played: 40, opacity: 1 },
  { y: 14, played: 0, opacity: 1 },
  { y: 46, played: 0, opacity: 0.5 },
];

export const PageUnFocusedStateIllustrationVoicemails = () => (
  <DetailPane
    name="PageUnFocusedStateIllustrationVoicemails"
    propTestId="page-unfocused-state-illustration-voicemails"
    actions={[<CallAction key="call" />, <MessageAction key="message" />, <MoreAction key="more" />]}
  >
    {VOICEMAILS.map(({ y, played, opacity }) => (
      <g key={y} transform={`translate(0 ${y})`} opacity={opacity}>
        <circle cx="-54" r="11" fill={INK.print} />
        <path d="M-57-4.5V4.5L-50 0Z" fill={INK.paper} stroke={INK.paper} strokeWidth="1.5" />
        <path d="M-34-4H58" stroke={INK.faint} strokeWidth="3" />
        {played > 0 && (
          <>
            <path d={`M-34-4H${played - 34}`} stroke={INK.dark} strokeWidth="3" />
            <circle cx={played - 34} cy="-4" r="4.5" fill={INK.dark} />
          </>
        )}
        <TextLine x={-35} y={8} width={40} faint />
      </g>
    ))}
  </DetailPane>
);
