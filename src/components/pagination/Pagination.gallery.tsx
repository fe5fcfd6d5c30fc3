import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { InEachLanguage } from '../gallery/InEachLanguage.tsx';
import { PaginationControls } from './PaginationControls.tsx';
import { usePagination } from './usePagination.ts';

const Controls = (options: Parameters<typeof usePagination>[0]) => <PaginationControls {...usePagination(options)} />;

const PaginationGallery = () => (
  <InEachLanguage>
    <GalleryRow>
      <Controls totalItemCount={12} />
      <Controls totalItemCount={0} />
      <Controls totalItemCount={1250} itemsPerPage={100} initialPage={10} />
    </GalleryRow>
  </InEachLanguage>
);

export default { title: 'Pagination', render: PaginationGallery } satisfies GallerySection;
