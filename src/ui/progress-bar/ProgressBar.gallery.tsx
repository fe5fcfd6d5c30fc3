/*
 * Shows the progress bar in both sizes and colours at one value, then empty, finished and loading.
 */
import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { InfoFilledGlyph } from '../glyphs/glyphs.ts';
import { ProgressBar } from './ProgressBar.tsx';

/**
 * With a maximum of 150, a value of 48 gives 48 * 100 / 150 = 32 %.
 */
const prospects = { descriptionText: 'prospects called', unitLabel: 'prospects', maxValue: 150 };

function ProgressBarGallery() {
  // The bar without a currentValue falls back to 0 and shows 0/150. The loading one gets no
  // figures, as it would not show them.
  return (
    <>
      <GalleryRow label="Sizes and colours">
        <ProgressBar {...prospects} size="small" currentValue={48} />
        <ProgressBar {...prospects} size="medium" currentValue={48} colorScheme="blue" />
      </GalleryRow>
      <GalleryRow label="Nothing, finished, loading">
        <ProgressBar {...prospects} size="medium" />
        <ProgressBar {...prospects} size="medium" currentValue={150} />
        <ProgressBar size="medium" state="loading" loadingText="Importing prospects…" iconLeft={<InfoFilledGlyph />} />
      </GalleryRow>
    </>
  );
}

export default { title: 'ProgressBar', render: ProgressBarGallery } satisfies GallerySection;
