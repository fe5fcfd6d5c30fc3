import type { ComponentProps } from 'react';
import { classNames } from '../classNames.ts';
import type { GlyphProps } from '../glyphs/createGlyph.tsx';
import { CloseGlyph } from '../glyphs/glyphs.ts';
import { useUiLabels } from '../labels/UiLabels.tsx';
import styles from './PopupCard.module.css';

type Props = ComponentProps<'button'> & Pick<GlyphProps, 'size'>;

/** The cross in the corner of a card; what closing means is up to the caller. */
export function PopupCloseButton({ size = 'medium', className, ...others }: Props) {
  const { close } = useUiLabels();
  return (
    <button type="button" aria-label={close} {...others} className={classNames(styles.closeButton, className)}>
      <CloseGlyph size={size} color="grey-03" />
    </button>
  );
}
