/*
 * Draws the fields of a contact in the DetailPane, each a faint label over a longer value.
 */
import { TextLine } from '../Drawing.tsx';
import { DetailPane, FavoriteAction, MoreAction, PersonAction } from './DetailPane.tsx';

/**
 * The values shorten with y, as 84 - y / 2 gives 95, 79 and 63.
 */
export const PageUnFocusedStateIllustrationContacts = () => (
  <DetailPane
    name="PageUnFocusedStateIllustrationContacts"
    propTestId="page-unfocused-state-illustration-contacts"
    actions={[<FavoriteAction key="favorite" />, <PersonAction key="person" />, <MoreAction key="more" />]}
  >
    {[-22, 10, 42].map((y) => (
      <g key={y}>
        <TextLine x={-62} y={y} width={34} faint />
        <TextLine x={-62} y={y + 12} width={84 - y / 2} />
      </g>
    ))}
  </DetailPane>
);
