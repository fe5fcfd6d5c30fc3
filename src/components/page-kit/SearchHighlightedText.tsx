import { escapeRegExp } from '#core/text.ts';
import { classNames } from '#ui/classNames.ts';
import styles from './SearchHighlightedText.module.css';

type Props = {
  text: string;
  searchTerm?: string;
  /** The class of the highlighted pieces. */
  className?: string;
  /** Marks only where the term occurs; otherwise the caller knows that the whole text was found. */
  canPartiallyHighlight?: boolean;
};

export function SearchHighlightedText({ text, searchTerm = '', className, canPartiallyHighlight = false }: Props) {
  const term = searchTerm.trim();
  if (!term) return text;

  // What was found stands at every second place.
  const pieces = canPartiallyHighlight ? text.split(new RegExp(`(${escapeRegExp(term)})`, 'gi')) : ['', text];
  return pieces.map((piece, index) =>
    index % 2 === 0 ? (
      piece
    ) : (
      // biome-ignore lint/suspicious/noArrayIndexKey: a piece is known by nothing but its place.
      <mark key={index} className={classNames(styles.found, className)}>
        {piece}
      </mark>
    ),
  );
}
