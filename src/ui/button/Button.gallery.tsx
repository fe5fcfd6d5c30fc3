/*
 * Lays out the button in its variants, states, sizes and colour schemes. The first rows show each
 * variant with icons, busy and disabled; then come the sizes, every scheme per variant, and last
 * the white scheme on a dark row.
 */
import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { ChevronDownGlyph, SearchGlyph } from '../glyphs/glyphs.ts';
import { Button, type ButtonColorScheme } from './Button.tsx';

/**
 * White is missing on purpose of the layout: it has its own dark row at the end. The type does not
 * report a scheme left out, so a new one must be added by hand.
 */
const SCHEMES: ButtonColorScheme[] = [
  'brand',
  'brand-b2b',
  'brand-b2c',
  'brand-b2b-nav',
  'brand-b2c-nav',
  'destructive',
  'black',
  'warning',
  'crystal-blue',
  'mint-green',
  'purple-violet',
];
const VARIANTS = ['solid', 'outline', 'ghost'] as const;
/**
 * Mapped twice within the sizes row, once plain and once busy, which puts each size's spinner in
 * view next to its label. The repeated keys do not clash, since React compares keys within one
 * array.
 */
const SIZES = ['small', 'medium', 'large'] as const;

/**
 * Buttons without a `colorScheme` or `variant` fall back to "brand" and "solid", which is what the
 * sizes row shows.
 */
function ButtonGallery() {
  return (
    <>
      {VARIANTS.map((variant) => (
        <GalleryRow key={variant} label={`Variant ${variant}`}>
          <Button variant={variant}>Make a call</Button>
          <Button variant={variant} iconLeft={<SearchGlyph />}>
            Search
          </Button>
          <Button variant={variant} iconRight={<ChevronDownGlyph />}>
            Options
          </Button>
          <Button variant={variant} loading>
            Saving
          </Button>
          <Button variant={variant} disabled>
            Disabled
          </Button>
        </GalleryRow>
      ))}
      <GalleryRow label="Sizes">
        {SIZES.map((size) => (
          <Button key={size} size={size} iconLeft={<SearchGlyph />}>
            {size}
          </Button>
        ))}
        {SIZES.map((size) => (
          <Button key={size} size={size} loading>
            {size}
          </Button>
        ))}
      </GalleryRow>
      {VARIANTS.map((variant) => (
        <GalleryRow key={variant} label={`Schemes, ${variant}`}>
          {SCHEMES.map((scheme) => (
            <Button key={scheme} colorScheme={scheme} variant={variant}>
              {scheme}
            </Button>
          ))}
        </GalleryRow>
      ))}
      <GalleryRow label="White, on a dark ground" dark>
        {VARIANTS.map((variant) => (
          <Button key={variant} colorScheme="white" variant={variant}>
            {variant}
          </Button>
        ))}
      </GalleryRow>
    </>
  );
}

export default { title: 'Button', render: ButtonGallery } satisfies GallerySection;
