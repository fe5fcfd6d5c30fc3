/*
 * Shows the error page once for each value of `ErrorPageType`, so a type that is added there
 * appears here by itself. The sample texts are the same throughout and the button does nothing,
 * which leaves the illustration as the difference between the rows.
 */
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { ErrorPage, ErrorPageType } from './ErrorPage.tsx';

const ErrorPageGallery = () => (
  <>
    {Object.values(ErrorPageType).map((type) => (
      <GalleryRow key={type} label={type}>
        <ErrorPage
          type={type}
          title="Something went wrong"
          description="There seems to be a problem on our side. Please try again later."
          buttonText="Refresh page"
          onClick={() => {}}
        />
      </GalleryRow>
    ))}
  </>
);

export default { title: 'Error pages', render: ErrorPageGallery } satisfies GallerySection;
