/*
 * A button that shows or hides the options of a card, closed at first. The options are mounted
 * only while it is expanded, so collapsing it discards their local state: a colour palette left
 * open is closed at the next expansion.
 */
import { type ReactNode, useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { testIds } from '#core/testIds.ts';
import { ChevronDownGlyph } from '#ui/glyphs/glyphs.ts';
import styles from './CategoryCommonOptions.module.css';

export function CategoryCommonOptions({ children }: { children: ReactNode }) {
  const [isExpanded, setIsExpanded] = useState(false);

  return (
    <div className={styles.root}>
      <button
        type="button"
        aria-expanded={isExpanded}
        data-testid={testIds.categoryOptionsExpandButton}
        className={styles.expand}
        onClick={() => setIsExpanded(!isExpanded)}
      >
        <FormattedMessage id="Categories.options" />
        <ChevronDownGlyph size="small" className={styles.expandIcon} />
      </button>
      {isExpanded && children}
    </div>
  );
}
