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

  // The matches are the pieces with an odd index.
  const pieces = canPartiallyHighlight ? text.split(new RegExp(`(${escapeRegExp(term)})`, 'gi')) : ['', text];
  return pieces.map((piece, index) =>
    index % 2 === 0 ? (
      piece
    ) : (
      // biome-ignore lint/suspicious/noArrayIndexKey: the pieces have no ids, and never change their order.
      <mark key={index} className={classNames(styles.found, className)}>
        {piece}
      </mark>
    ),
  );
}
