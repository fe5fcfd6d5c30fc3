/*
 * Draws two contact cards, the lower one set further to the right.
 */
import { Person, Raised, Sheet, Sparkle, TextLine } from '../Drawing.tsx';
import { EmptyState } from './EmptyState.tsx';

/**
 * Everything is placed from the card's centre. At 62 high, the cards at y 92 and 162 leave a gap
 * of 8 between them.
 */
const Card = ({ x, y }: { x: number; y: number }) => (
  <Raised x={x} y={y}>
    <Sheet width={160} height={62} radius={14} />
    <g transform="translate(-49 0)">
      <Person radius={19} />
    </g>
    <TextLine x={-18} y={-8} width={74} />
    <TextLine x={-18} y={8} width={46} faint />
  </Raised>
);

export const PageEmptyStateIllustrationContacts = () => (
  <EmptyState name="PageEmptyStateIllustrationContacts" propTestId="page-empty-state-illustration-contacts">
    <Card x={108} y={92} />
    <Card x={142} y={162} />
    <Sparkle x={52} y={38} size={12} />
  </EmptyState>
);
