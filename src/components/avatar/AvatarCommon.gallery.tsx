/*
 * Shows the avatar in each of its sizes, one row per size, so that its contents and badges can be
 * compared side by side.
 */
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { AvatarCommon } from './AvatarCommon.tsx';
import { AvatarSize } from './AvatarSize.ts';

/**
 * Encoded because a bare `#`, as in the colours, would start the fragment of the data URL and cut
 * the picture off.
 */
const PHOTO = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 60 40"><path fill="#CFE6F7" d="M0 0h60v40H0z"/><circle cx="30" cy="17" r="8" fill="#F1C7A5"/><path fill="#3A5ED6" d="M14 40c0-18 32-18 32 0z"/></svg>',
)}`;

/**
 * The number has no initials and falls back to the user glyph. The last two avatars set several
 * flags at once: blocked wins over the star, and spam over both. The tiny row shows no badges.
 */
function AvatarGallery() {
  return (
    <>
      {Object.values(AvatarSize).map((size) => (
        <GalleryRow key={size} label={size}>
          <AvatarCommon size={size} fullName="Anne Marie Smith" backgroundColor="#4b70f9" />
          <AvatarCommon size={size} fullName="Zoé" backgroundColor="#7541c4" />
          <AvatarCommon size={size} fullName="+33 6 12 34 56 78" />
          <AvatarCommon size={size} isGroup backgroundColor="#b04a0a" />
          <AvatarCommon size={size} hasPhotoIcon backgroundColor="#ecedee" />
          <AvatarCommon size={size} fullName="Lucas Martin" imageSrc={PHOTO} backgroundColor="#2dd08c" />
          <AvatarCommon size={size} fullName="Jean Dupont" backgroundColor="#0a7699" hasStarIcon />
          <AvatarCommon size={size} fullName="Jean Dupont" backgroundColor="#0a7699" hasBlockedIcon hasStarIcon />
          <AvatarCommon size={size} hasSpamIcon hasBlockedIcon hasStarIcon />
        </GalleryRow>
      ))}
    </>
  );
}

export default { title: 'Avatar', render: AvatarGallery } satisfies GallerySection;
