/*
 * Draws a short call history in the DetailPane, fading towards the bottom.
 */
import { INK, TextLine } from '../Drawing.tsx';
import { CallAction, DetailPane, MessageAction, MoreAction } from './DetailPane.tsx';

/**
 * The y is the middle of a row, counted from the pane's centre, and also its React key, so it must
 * be unique.
 */
const CALLS = [
  { y: -20, isIncoming: false, opacity: 1 },
  { y: 10, isIncoming: true, opacity: 0.7 },
  { y: 40, isIncoming: false, opacity: 0.4 },
];

/**
 * The arrow points up and right for an outgoing call. An incoming one turns it by 180 degrees
 * around its own centre, before the move to the circle at -56.
 */
export const PageUnFocusedStateIllustrationCalls = () => (
  <DetailPane
    name="PageUnFocusedStateIllustrationCalls"
    propTestId="page-unfocused-state-illustration-calls"
    actions={[<CallAction key="call" />, <MessageAction key="message" />, <MoreAction key="more" />]}
  >
    {CALLS.map(({ y, isIncoming, opacity }) => (
      <g key={y} transform={`translate(0 ${y})`} opacity={opacity}>
        <circle cx="-56" r="10" fill={INK.ground} />
        <path
          d="M-3.5 3.5 3.5-3.5M-2-3.5H3.5V2"
          transform={`translate(-56 0) rotate(${isIncoming ? 180 : 0})`}
          stroke={INK.dark}
          strokeWidth="2.5"
        />
        <TextLine x={-38} y={-5} width={62} />
        <TextLine x={-38} y={6} width={38} faint />
      </g>
    ))}
  </DetailPane>
);
