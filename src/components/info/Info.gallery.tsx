/*
 * Shows the info boxes in the gallery: InfoBoxSimple in each of its variants, and Info with its
 * defaults and with an icon and size of its own.
 */
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { IconName } from '../icon/IconName.ts';
import { IconSize } from '../icon/IconSize.ts';
import { Info } from './Info.tsx';
import { InfoBoxSimple, InfoBoxVariant } from './InfoBoxSimple.tsx';

/**
 * The variants come from InfoBoxVariant itself, so a new one appears here without a change. The
 * fixed width shows how the longer text of Info wraps.
 */
function InfoGallery() {
  return (
    <>
      <GalleryRow label="InfoBoxSimple">
        {Object.values(InfoBoxVariant).map((variant) => (
          <InfoBoxSimple key={variant} variant={variant}>
            This contact is blocked ({variant})
          </InfoBoxSimple>
        ))}
      </GalleryRow>
      <GalleryRow label="Info">
        <div style={{ width: 420 }}>
          <Info>You will receive an email with a link to confirm your new address. It is valid for one hour.</Info>
          <Info iconName={IconName.WARNING} iconSize={IconSize.TINY}>
            Short and small
          </Info>
        </div>
      </GalleryRow>
    </>
  );
}

export default { title: 'Info', render: InfoGallery } satisfies GallerySection;
