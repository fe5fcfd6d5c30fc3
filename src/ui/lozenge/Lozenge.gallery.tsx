import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { Lozenge } from './Lozenge.tsx';

function LozengeGallery() {
  return (
    <>
      <GalleryRow>
        <Lozenge colorScheme="red" text="Expired" />
        <Lozenge colorScheme="green01" text="Active" />
        <Lozenge colorScheme="green02" text="Running" />
        <Lozenge colorScheme="grey" text="Off" />
      </GalleryRow>
      <GalleryRow dark>
        <Lozenge colorScheme="white" text="Default" />
      </GalleryRow>
    </>
  );
}

export default { title: 'Lozenge', render: LozengeGallery } satisfies GallerySection;
