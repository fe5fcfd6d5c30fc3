import { classNames } from '../classNames.ts';
import { ChevronDownGlyph } from '../glyphs/glyphs.ts';
import styles from './SelectArrow.module.css';

type Props = {
  isOpen?: boolean;
  /** "absolute" places it at the right end of a field; otherwise it stands in the flow. */
  positioning?: 'absolute' | 'static';
  className?: string;
};

export function SelectArrow({ isOpen = false, positioning = 'absolute', className }: Props) {
  return (
    <span className={classNames(styles.arrow, isOpen && styles.open, styles[positioning], className)}>
      <ChevronDownGlyph size="medium" />
    </span>
  );
}
