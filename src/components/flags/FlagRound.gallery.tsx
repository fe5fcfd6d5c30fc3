/*
 * Shows the flag in each size with the default country, then a set of countries in one size. 'ZZ'
 * is there to show the fallback image. Sizes come from `FlagRoundSize` itself, so a new one
 * appears without a change here.
 */
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { FlagRound } from './FlagRound.tsx';
import { FlagRoundSize } from './FlagRoundSize.ts';

function FlagRoundGallery() {
  return (
    <>
      <GalleryRow label="Sizes">
        {Object.values(FlagRoundSize).map((size) => (
          <FlagRound key={size} size={size} />
        ))}
      </GalleryRow>
      <GalleryRow label="Countries, and one without a flag">
        {['FR', 'GB', 'US', 'CA', 'JP', 'CH', 'BR', 'MX', 'ZZ'].map((country) => (
          <FlagRound key={country} country={country} size={FlagRoundSize.LARGE} />
        ))}
      </GalleryRow>
    </>
  );
}

export default { title: 'FlagRound', render: FlagRoundGallery } satisfies GallerySection;
