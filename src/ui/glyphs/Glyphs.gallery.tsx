import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import * as glyphs from './glyphs.ts';

function GlyphsGallery() {
  return (
    <>
      {(['small', 'medium'] as const).map((size) => (
        <GalleryRow key={size} label={size}>
          {Object.entries(glyphs).map(([name, Glyph]) => (
            <Glyph key={name} size={size} />
          ))}
        </GalleryRow>
      ))}
      <GalleryRow label="In a named colour">
        <glyphs.InfoFilledGlyph color="danger" />
        <glyphs.InfoFilledGlyph color="b2b-green" />
        <glyphs.CloseGlyph color="grey-03" />
      </GalleryRow>
    </>
  );
}

export default { title: 'Glyphs', render: GlyphsGallery } satisfies GallerySection;
