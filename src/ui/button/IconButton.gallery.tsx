/*
 * Shows the icon button in a row per variant: the three sizes, then a black, a busy and a disabled
 * one, six in all. Every button has an `aria-label`, as an icon alone gives it no name.
 */
import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { MoreGlyph, SearchGlyph } from '../glyphs/glyphs.ts';
import { IconButton } from './IconButton.tsx';

const VARIANTS = ['solid', 'outline', 'ghost'] as const;
const SIZES = ['small', 'medium', 'large'] as const;

/**
 * Size, variant and scheme are passed one by one; where the scheme is left out, the "brand"
 * default of the underlying button applies.
 */
function IconButtonGallery() {
  return (
    <>
      {VARIANTS.map((variant) => (
        <GalleryRow key={variant} label={`Variant ${variant}`}>
          {SIZES.map((size) => (
            <IconButton key={size} size={size} variant={variant} aria-label="Search">
              <SearchGlyph />
            </IconButton>
          ))}
          <IconButton variant={variant} colorScheme="black" aria-label="More">
            <MoreGlyph />
          </IconButton>
          <IconButton variant={variant} loading aria-label="Searching">
            <SearchGlyph />
          </IconButton>
          <IconButton variant={variant} disabled aria-label="Search, disabled">
            <SearchGlyph />
          </IconButton>
        </GalleryRow>
      ))}
    </>
  );
}

export default { title: 'IconButton', render: IconButtonGallery } satisfies GallerySection;
