import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { Search } from './Search.tsx';

function SearchGallery() {
  return (['variant-01', 'variant-02'] as const).map((variant) => (
    <GalleryRow key={variant} label={variant}>
      <Search variant={variant} placeholder="Search" aria-label={`Search, ${variant}`} />
      <Search variant={variant} defaultValue="Paris" aria-label={`Search with a text, ${variant}`} />
      <Search variant={variant} fontSize="small" defaultValue="Small" aria-label={`Small search, ${variant}`} />
    </GalleryRow>
  ));
}

export default { title: 'Search', render: SearchGallery } satisfies GallerySection;
