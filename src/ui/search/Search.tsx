import type { ComponentProps } from 'react';
import { classNames } from '../classNames.ts';
import { SearchGlyph } from '../glyphs/glyphs.ts';
import styles from './Search.module.css';

type Props = ComponentProps<'input'> & {
  variant?: 'variant-01' | 'variant-02';
  fontSize?: 'default' | 'small';
};

/** A search field; `children` stand between its icon and the text. What it does not use itself goes to the input. */
export function Search({ variant = 'variant-01', fontSize = 'default', className, children, ...others }: Props) {
  return (
    <search className={classNames(styles.search, styles[variant], className)}>
      <SearchGlyph className={styles.icon} />
      {children}
      {/* biome-ignore lint/a11y/useSemanticElements: the browser's own kind empties itself on Escape. */}
      <input role="searchbox" {...others} className={classNames(styles.input, styles[fontSize])} />
    </search>
  );
}
Search.displayName = 'Search';
