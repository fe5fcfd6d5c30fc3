/*
 * Shows call tags in both sizes, then a working list in which they can be switched on and off. The
 * selection lives in the gallery, as the list itself keeps none.
 */
import { useState } from 'react';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { CallTag } from './CallTag.tsx';
import { CallTagsList } from './CallTagsList.tsx';

/**
 * Includes a light colour and a long name, the cases in which a tag is hardest to read or to fit
 * in.
 */
const TAGS = [
  { tagId: 'quote', tagName: 'Devis', tagColor: '#3A5ED6' },
  { tagId: 'complaint', tagName: 'Complaint', tagColor: '#C22F27' },
  { tagId: 'light', tagName: 'A light colour', tagColor: '#FFD54F' },
  { tagId: 'long', tagName: 'Wants to be called back by the regional manager next week', tagColor: '#0C7A54' },
];

function CallTagsGallery() {
  const [selectedTagIds, setSelectedTagIds] = useState(['quote']);
  // From `['quote']`, a click on `light` gives `['quote', 'light']`, and another on `quote` leaves
  // `['light']`.
  const toggle = (id: string) =>
    setSelectedTagIds((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]));
  return (
    <>
      {(['default', 'small'] as const).map((size) => (
        <GalleryRow key={size} label={`CallTag, ${size}`}>
          {TAGS.map(({ tagId, tagName, tagColor }) => (
            <CallTag key={tagId} color={tagColor} size={size}>
              {tagName}
            </CallTag>
          ))}
        </GalleryRow>
      ))}
      <GalleryRow label="CallTagsList">
        <div style={{ width: 370 }}>
          <CallTagsList tags={TAGS} selectedTagIds={selectedTagIds} onTagClick={toggle} />
        </div>
      </GalleryRow>
    </>
  );
}

export default { title: 'Call tags', render: CallTagsGallery } satisfies GallerySection;
