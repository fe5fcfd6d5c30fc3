/*
 * Shows the drawings twice, first in the inherited text colour and then in the brand colour, so
 * that the two rows reveal which parts follow the text. Both rows run over `IllustrationName` and
 * pick up new names by themselves.
 */
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { emergencyCallsWarningImage } from './emergencyCallsWarningImage.ts';
import { Illustration } from './Illustration.tsx';
import { IllustrationName } from './IllustrationName.ts';

/**
 * The emergency picture has a row of its own because it is an image source, not an entry of
 * `IllustrationName`. Inside an `img` it cannot take on the colour of the page's text.
 */
function IllustrationGallery() {
  return (
    <>
      <GalleryRow label="In the colour of the text, as when something is deleted">
        {Object.values(IllustrationName).map((name) => (
          <Illustration key={name} name={name} />
        ))}
      </GalleryRow>
      <GalleryRow label="In the colour of the edition">
        {Object.values(IllustrationName).map((name) => (
          <span key={name} style={{ color: 'var(--color-brand)' }}>
            <Illustration name={name} />
          </span>
        ))}
      </GalleryRow>
      <GalleryRow label="Emergency calls">
        <img src={emergencyCallsWarningImage} width="200" height="200" alt="" />
      </GalleryRow>
    </>
  );
}

export default { title: 'Illustrations', render: IllustrationGallery } satisfies GallerySection;
