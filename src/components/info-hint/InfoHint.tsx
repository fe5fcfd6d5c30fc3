import type { ComponentProps } from 'react';
import { InfoOutlinedGlyph } from '#ui/glyphs/glyphs.ts';
import { Tooltip } from '#ui/tooltip/Tooltip.tsx';
import styles from './InfoHint.module.css';

type Props = ComponentProps<'button'> & Pick<ComponentProps<typeof Tooltip>, 'placement'> & { text: string };

/** Shows an explanation under the pointer and on focus. Unless it has another name, a screen reader reads the text. */
export const InfoHint = ({ text, placement, ...others }: Props) => (
  <Tooltip
    content={text}
    placement={placement}
    size="small"
    width={320}
    usePortal
    referenceClassName={styles.reference}
  >
    <button type="button" aria-label={text} {...others} className={styles.button}>
      <InfoOutlinedGlyph size="small" />
    </button>
  </Tooltip>
);
