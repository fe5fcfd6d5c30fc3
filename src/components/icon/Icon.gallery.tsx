/*
 * Lays out the icons by name, size and colour, followed by the two marks that bring their own
 * colours. The first three rows run over the values of the constant objects, so a new name, size
 * or colour appears here without a change to the gallery.
 */
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { IconAppLogo } from './IconAppLogo.tsx';
import { IconChromeStore } from './IconChromeStore.tsx';
import { IconColor } from './IconColor.ts';
import { IconCommon } from './IconCommon.tsx';
import { IconName } from './IconName.ts';
import { IconSize } from './IconSize.ts';

/**
 * A name without a drawing, such as `MORE_VERTICAL`, leaves an empty `span` that still carries its
 * title. The colour row uses `FAVORITE` because `IconCommon` gives `DELETE` the danger colour
 * whatever is asked for, and then all samples would look alike.
 */
function IconGallery() {
  return (
    <>
      <GalleryRow label="Names">
        {Object.values(IconName).map((name) => (
          <span key={name} title={name}>
            <IconCommon name={name} />
          </span>
        ))}
      </GalleryRow>
      <GalleryRow label="Sizes">
        {Object.values(IconSize).map((size) => (
          <IconCommon key={size} name={IconName.CALL} size={size} />
        ))}
      </GalleryRow>
      <GalleryRow label="Colours">
        {Object.values(IconColor).map((color) => (
          <IconCommon key={color} name={IconName.FAVORITE} iconColor={color} />
        ))}
      </GalleryRow>
      <GalleryRow label="In their own colours">
        <IconAppLogo />
        <IconAppLogo width="96" height="96" />
        <IconChromeStore />
        <IconChromeStore width="96" height="96" />
      </GalleryRow>
    </>
  );
}

export default { title: 'Icons', render: IconGallery } satisfies GallerySection;
