/*
 * Lays out the badges for comparison: a row per variant with all colour schemes, then a mixed row
 * for sizes, icons, a narrow container and a custom background. Three variants with 21 schemes
 * make 63 badges before the mixed row.
 */
import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { InfoFilledGlyph } from '../glyphs/glyphs.ts';
import { Badge, type BadgeColorScheme } from './Badge.tsx';

/**
 * The type rejects an unknown scheme but does not notice a missing one, so a scheme added to
 * `BadgeColorScheme` has to be added here by hand. The names also serve as keys and must not
 * repeat.
 */
const SCHEMES: BadgeColorScheme[] = [
  'black',
  'grey',
  'grey-dark',
  'b2b-green',
  'b2b-blue',
  'raspberry-red',
  'pumpkin-yellow',
  'lime-green',
  'emerald-green',
  'forest-green',
  'crystal-blue',
  'cornflower-blue',
  'purple-violet',
  'hr-pink',
  'category-yellow',
  'category-orange',
  'category-red',
  'category-green',
  'category-light-blue',
  'category-blue',
  'category-purple',
];

/**
 * The last badge sets its background through `style`, which the badge passes to its outer element
 * and which wins over the colour of its class.
 */
function BadgeGallery() {
  return (
    <>
      {(['ghost', 'outline', 'solid'] as const).map((variant) => (
        <GalleryRow key={variant} label={`Variant ${variant}`}>
          {SCHEMES.map((scheme) => (
            <Badge key={scheme} variant={variant} colorScheme={scheme}>
              {scheme}
            </Badge>
          ))}
        </GalleryRow>
      ))}
      <GalleryRow label="Sizes, with an icon, in a narrow place, in the colour of a number">
        {(['large', 'small'] as const).map((size) => (
          <Badge key={size} size={size} variant="ghost" colorScheme="emerald-green" icon={<InfoFilledGlyph />}>
            Interested
          </Badge>
        ))}
        <div style={{ width: 120 }}>
          <Badge variant="ghost" colorScheme="raspberry-red" icon={<InfoFilledGlyph />}>
            Wrong number, try another one
          </Badge>
        </div>
        <Badge size="small" variant="solid" colorScheme="black" style={{ background: 'var(--color-category-purple)' }}>
          08:00 to 12:00
        </Badge>
      </GalleryRow>
    </>
  );
}

export default { title: 'Badge', render: BadgeGallery } satisfies GallerySection;
