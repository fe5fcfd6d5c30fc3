import type { ComponentProps } from 'react';
import { classNames } from '../classNames.ts';
import { SearchGlyph } from '../glyphs/glyphs.ts';
import styles from './Search.module.css';

type Props = ComponentProps<'input'> & {
  variant?: 'variant-01' | 'variant-02';
  fontSize?: 'default' | 'small';
};

/** A search field. Its children are shown between the icon and the text, and other properties go to the input. */
export function Search({ variant = 'variant-01', fontSize = 'default', className, children, ...others }: Props) {
  return (
    <search className={classNames(styles.search, styles[variant], className)}>
      <SearchGlyph className={styles.icon} />
      {children}
      {/* biome-ignore lint/a11y/useSemanticElements: an input of type "search" would empty itself on Escape. */}
      <input role="searchbox" {...others} className={classNames(styles.input, styles[fontSize])} />
    </search>
  );
}
Search.displayName = 'Search';
