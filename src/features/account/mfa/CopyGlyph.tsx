/*
 * Turns the raw SVG markup of the copy icon into a component.
 */
import copy from '@material-design-icons/svg/round/content_copy.svg?raw';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';

export const CopyGlyph = createGlyph(copy);
