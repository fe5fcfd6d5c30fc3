/*
 * Builds the glyph components once at module level, so renders share the same component types.
 */
import calculate from '@material-design-icons/svg/round/calculate.svg?raw';
import toll from '@material-design-icons/svg/round/toll.svg?raw';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';

export const CreditsGlyph = createGlyph(toll);
export const CalculatorGlyph = createGlyph(calculate);
