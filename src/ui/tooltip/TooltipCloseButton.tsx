/*
 * Draws the tooltip's close button, named by the UI labels; the caller's props come last and so
 * override the defaults set here.
 */
import type { ButtonProps } from '../button/Button.tsx';
import { IconButton } from '../button/IconButton.tsx';
import { CloseGlyph } from '../glyphs/glyphs.ts';
import { useUiLabels } from '../labels/UiLabels.tsx';

export function TooltipCloseButton(props: ButtonProps) {
  const { close } = useUiLabels();
  return (
    <IconButton testId="tooltip-close-icon" colorScheme="black" size="small" aria-label={close} {...props}>
      <CloseGlyph />
    </IconButton>
  );
}
