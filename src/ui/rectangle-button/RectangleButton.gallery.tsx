/*
 * Shows the button in each pairing of variant and colour scheme, one row per variant, along with
 * its active, disabled and icon-only states. The last row takes its look from the group context.
 */
import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { ChevronDownGlyph, SearchGlyph } from '../glyphs/glyphs.ts';
import { RectangleButton, RectangleButtonGroupContext } from './RectangleButton.tsx';

const VARIANTS = ['branded', 'white', 'ghost'] as const;
/**
 * Here undefined means no scheme, which the button draws with its neutral class; key and text fall
 * back to that word.
 */
const SCHEMES = [undefined, 'brand', 'destructive', 'black'] as const;

function RectangleButtonGallery() {
  // In the group the context is spread over the button's own look, so Delete turns out in the
  // brand scheme despite its 'destructive'. The context sets no variant, so both fall back to
  // 'branded'. The search button needs its aria-label because icons are hidden from assistive
  // technology.
  return (
    <>
      {VARIANTS.map((variant) => (
        <GalleryRow key={variant} label={variant}>
          {SCHEMES.map((colorScheme) => (
            <RectangleButton
              key={colorScheme ?? 'neutral'}
              variant={variant}
              colorScheme={colorScheme}
              iconRight={<ChevronDownGlyph />}
            >
              {colorScheme ?? 'neutral'}
            </RectangleButton>
          ))}
          <RectangleButton variant={variant} active>
            Active
          </RectangleButton>
          <RectangleButton variant={variant} disabled>
            Disabled
          </RectangleButton>
          <RectangleButton variant={variant} iconLeft={<SearchGlyph />} aria-label="Search" />
        </GalleryRow>
      ))}
      <GalleryRow label="One look for a group">
        <RectangleButtonGroupContext value={{ colorScheme: 'brand' }}>
          <RectangleButton>Assign</RectangleButton>
          <RectangleButton colorScheme="destructive">Delete</RectangleButton>
        </RectangleButtonGroupContext>
      </GalleryRow>
    </>
  );
}

export default { title: 'RectangleButton', render: RectangleButtonGallery } satisfies GallerySection;
