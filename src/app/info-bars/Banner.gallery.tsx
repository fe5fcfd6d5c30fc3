/*
 * Lists the info bar in each colour scheme, one labelled row apiece, as a gallery section. The
 * warning row also holds a small outline button beside its text.
 */
import { Button } from '#ui/button/Button.tsx';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { Banner } from './Banner.tsx';

/**
 * The literal types kept by as const let the compiler check each name against the schemes that
 * Banner accepts.
 */
const SCHEMES = ['promo', 'brand-b2b', 'brand-b2c', 'warning', 'destructive'] as const;

const BannerGallery = () => (
  <>
    {SCHEMES.map((colorScheme) => (
      <GalleryRow key={colorScheme} label={colorScheme}>
        <Banner colorScheme={colorScheme} style={{ flex: 1 }}>
          To use the app, please ensure that microphone permission is granted.
          {colorScheme === 'warning' && (
            <Button size="small" variant="outline" colorScheme="warning">
              Grant it now
            </Button>
          )}
        </Banner>
      </GalleryRow>
    ))}
  </>
);

export default { title: 'Info bars', render: BannerGallery } satisfies GallerySection;
