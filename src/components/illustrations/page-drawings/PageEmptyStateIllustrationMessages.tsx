/*
 * Draws a received and a sent message as two bubbles that face each other.
 */
import { INK, Raised, TextLine } from '../Drawing.tsx';
import { EmptyState } from './EmptyState.tsx';

/**
 * An own message mirrors only the outline, which moves the tail to the right. The text lines stay
 * as they are: from -50 to 46 they fit both ways round.
 */
type BubbleProps = { x: number; y: number; isOwn?: boolean };

/** A message; its tail points to the one who wrote it. */
const Bubble = ({ x, y, isOwn = false }: BubbleProps) => (
  <Raised x={x} y={y}>
    <path
      d="M-86-31H66A14 14 0 0 1 80-17V17A14 14 0 0 1 66 31H-58A14 14 0 0 1-72 17V-13Z"
      transform={isOwn ? 'scale(-1 1)' : undefined}
      fill={INK.paper}
    />
    <TextLine x={-50} y={-8} width={96} />
    <TextLine x={-50} y={8} width={60} faint />
  </Raised>
);

export const PageEmptyStateIllustrationMessages = () => (
  <EmptyState name="PageEmptyStateIllustrationMessages" propTestId="page-empty-state-illustration-messages">
    <Bubble x={110} y={90} />
    <Bubble x={140} y={164} isOwn />
  </EmptyState>
);
