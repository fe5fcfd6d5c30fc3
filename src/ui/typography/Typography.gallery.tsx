/*
 * Lists the headings and texts in their sizes for the gallery, each sample labelled with its own
 * size or starting with it.
 */
import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { Heading } from './Heading.tsx';
import { Text } from './Text.tsx';

/**
 * Heading has one size more than Text, 'xx-small', so the two lists differ; the size also serves
 * as the key.
 */
function TypographyGallery() {
  return (
    <>
      <GalleryRow label="Heading">
        {(['x-large', 'large', 'medium', 'small', 'x-small', 'xx-small'] as const).map((size) => (
          <Heading key={size} type="h2" size={size} weight="bold">
            {size}
          </Heading>
        ))}
      </GalleryRow>
      <GalleryRow label="Text">
        {(['x-large', 'large', 'medium', 'small', 'x-small'] as const).map((size) => (
          <Text key={size} type="p" size={size}>
            {size}: the price list is ready
          </Text>
        ))}
      </GalleryRow>
    </>
  );
}

export default { title: 'Heading and Text', render: TypographyGallery } satisfies GallerySection;
