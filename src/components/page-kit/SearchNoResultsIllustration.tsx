/*
 * Draws a fading list with a round badge in front, whose glyph depends on the kind of list or on a
 * search.
 */
import { glyphs } from '../icon/glyphs.ts';
import { Drawing, INK, Person, Raised, Rings, Sheet, Sparkle, TextLine } from '../illustrations/Drawing.tsx';
import { SearchNoResultsType } from './SearchNoResultsType.ts';

/**
 * Each type needs an entry, since the component renders the looked-up glyph without a fallback.
 */
const GLYPHS = {
  [SearchNoResultsType.SEARCH]: glyphs.SEARCH,
  [SearchNoResultsType.CALLS]: glyphs.MISSED_INCOMING_CALL,
  [SearchNoResultsType.MESSAGES]: glyphs.MESSAGE_UNREAD,
  [SearchNoResultsType.VOICEMAILS]: glyphs.VOICEMAIL,
  [SearchNoResultsType.CONTACTS]: glyphs.FAVORITE,
};

type Props = { type?: SearchNoResultsType; className?: string };

/** A list that fades away, and in front what was looked for. */
export function SearchNoResultsIllustration({ type = SearchNoResultsType.SEARCH, className }: Props) {
  const Glyph = GLYPHS[type];
  // SVG paints in document order, so the badge must come after the sheets to lie over them. The
  // sheets are 36 high and 44 apart, which leaves gaps of 8, and their opacity falls from 1 to
  // 0.65 to 0.3.
  return (
    <Drawing className={className}>
      <Rings />
      {[56, 100, 144].map((y, index) => (
        <g key={y} opacity={1 - index * 0.35}>
          <Raised x={92} y={y}>
            <Sheet width={124} height={36} />
            <g transform="translate(-42 0)">
              <Person radius={11} />
            </g>
            <TextLine x={-22} y={-6} width={58} />
            <TextLine x={-22} y={7} width={36} faint />
          </Raised>
        </g>
      ))}
      <Raised x={142} y={134}>
        <circle r="32" fill={INK.paper} />
        <g transform="translate(-20 -20) scale(1.67)" color={INK.dark}>
          <Glyph />
        </g>
      </Raised>
      <Sparkle x={170} y={44} size={10} />
      <Sparkle x={28} y={84} />
    </Drawing>
  );
}
