/*
 * Draws a contact card with a portrait on its upper edge and three round buttons below the name.
 */
import { INK, Person, Raised, Sparkle, TextLine } from '../Drawing.tsx';
import { EmptyState } from './EmptyState.tsx';

/**
 * Begins the ids here as well as the one in EmptyState. That one ends in Linear_1, so the
 * gradients of this drawing count from 2; a second Linear_1 would clash with the ground. Both the
 * ids and their url references are built from this name, so they change together.
 */
const NAME = 'PageEmptyStateIllustrationCalls';

/** A contact that waits to be called. */
export const PageEmptyStateIllustrationCalls = () => (
  <EmptyState name={NAME} propTestId="page-empty-state-illustration-calls">
    <defs>
      <linearGradient id={`${NAME}_Linear_2`} x2="0" y2="1">
        <stop stopColor={INK.paper} />
        <stop offset="1" stopColor={INK.paper} stopOpacity="0.35" />
      </linearGradient>
      <linearGradient id={`${NAME}_Linear_3`} x2="0" y2="1">
        <stop stopColor={INK.paper} />
        <stop offset="1" stopColor={INK.faint} />
      </linearGradient>
    </defs>
    <rect x="67" y="68" width="116" height="140" rx="16" fill={`url(#${NAME}_Linear_2)`} />
    <Raised x={125} y={72}>
      <circle r="33" fill={INK.paper} />
      <Person radius={27} />
    </Raised>
    <TextLine x={91} y={127} width={68} />
    {[91, 125, 159].map((x) => (
      <Raised key={x} x={x} y={168}>
        <circle r="13" fill={`url(#${NAME}_Linear_3)`} />
      </Raised>
    ))}
    <Sparkle x={50} y={62} size={12} />
    <Sparkle x={206} y={88} size={9} />
  </EmptyState>
);
