/*
 * Shows the icon button in three states for the gallery: with its defaults, with a chosen icon at
 * the big size, and disabled. Each button gets an `aria-label`, since an icon alone gives it no
 * name.
 */
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { IconName } from '../icon/IconName.ts';
import { IconSize } from '../icon/IconSize.ts';
import { IconButton } from './IconButton.tsx';

function IconButtonGallery() {
  return (
    <GalleryRow>
      <IconButton aria-label="Call" />
      <IconButton aria-label="Play" iconName={IconName.PLAY} iconSize={IconSize.BIG} />
      <IconButton aria-label="Hang up" iconName={IconName.CALL_END} isDisabled />
    </GalleryRow>
  );
}

/**
 * `satisfies` checks the shape of the section without widening its type. `render` holds the
 * component itself, not an element made from it.
 */
export default { title: 'Plain icon button', render: IconButtonGallery } satisfies GallerySection;
