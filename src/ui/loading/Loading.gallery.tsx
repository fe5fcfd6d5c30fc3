import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { Loading } from './Loading.tsx';

const SIZES = ['small', 'medium', 'large'] as const;
const COLORS = ['dark', 'green'] as const;

function LoadingGallery() {
  return (
    <>
      <GalleryRow label="Filling its parent">
        <div style={{ width: 160, height: 80 }}>
          <Loading />
        </div>
        <div style={{ position: 'relative', width: 160, height: 80 }}>
          <Loading strategy="absolute" withOverlay />
        </div>
      </GalleryRow>
      <GalleryRow label="Sizes and colours">
        {SIZES.flatMap((size) =>
          COLORS.map((color) => <Loading key={`${size} ${color}`} size={size} strokeColor={color} />),
        )}
      </GalleryRow>
      <GalleryRow label="Light" dark>
        {SIZES.map((size) => (
          <Loading key={size} size={size} strokeColor="light" />
        ))}
      </GalleryRow>
    </>
  );
}

export default { title: 'Loading', render: LoadingGallery } satisfies GallerySection;
