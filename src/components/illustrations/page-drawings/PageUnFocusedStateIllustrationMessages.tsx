/*
 * Draws a chat in the DetailPane as plain bars, without text.
 */
import { INK } from '../Drawing.tsx';
import { CallAction, DetailPane, MoreAction, SearchAction } from './DetailPane.tsx';

/**
 * Faint bars start at the left, at -62. The others end at the right, at 62, as in -18 + 80 and 2 +
 * 60, so a new width there needs a new x.
 */
const MESSAGES = [
  { x: -62, y: -30, width: 74, ink: INK.faint },
  { x: -18, y: -8, width: 80, ink: INK.print },
  { x: -62, y: 14, width: 56, ink: INK.faint },
  { x: 2, y: 36, width: 60, ink: INK.print },
];

export const PageUnFocusedStateIllustrationMessages = () => (
  <DetailPane
    name="PageUnFocusedStateIllustrationMessages"
    propTestId="page-unfocused-state-illustration-messages"
    actions={[<CallAction key="call" />, <SearchAction key="search" />, <MoreAction key="more" />]}
  >
    {MESSAGES.map(({ x, y, width, ink }) => (
      <rect key={y} x={x} y={y} width={width} height="16" rx="6" fill={ink} />
    ))}
  </DetailPane>
);
