/*
 * Shows the radio button once per colour scheme, with a pair to choose from and both disabled
 * states.
 */
import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { Radio } from './Radio.tsx';

function RadioGallery() {
  // The scheme is also the group name, so Monthly and Yearly exclude each other within their row
  // only. The disabled ones have no name and belong to no group.
  return (['black', 'b2b', 'b2c'] as const).map((colorScheme) => (
    <GalleryRow key={colorScheme} label={colorScheme}>
      <Radio name={colorScheme} colorScheme={colorScheme} defaultChecked>
        Monthly
      </Radio>
      <Radio name={colorScheme} colorScheme={colorScheme}>
        Yearly
      </Radio>
      <Radio colorScheme={colorScheme} disabled>
        Disabled
      </Radio>
      <Radio colorScheme={colorScheme} disabled defaultChecked>
        Disabled, chosen
      </Radio>
    </GalleryRow>
  ));
}

export default { title: 'Radio', render: RadioGallery } satisfies GallerySection;
