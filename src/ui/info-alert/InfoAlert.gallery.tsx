import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { InfoAlert } from './InfoAlert.tsx';

const RENEWAL = 'Your plan renews on 21/12/25 for one year.';

function InfoAlertGallery() {
  return (
    <>
      <GalleryRow label="Schemes">
        <InfoAlert>{RENEWAL}</InfoAlert>
        <InfoAlert colorScheme="green">{RENEWAL}</InfoAlert>
        <InfoAlert colorScheme="grey">{RENEWAL}</InfoAlert>
        <InfoAlert colorScheme="dark" icon={{ type: 'outlined', color: 'white' }}>
          {RENEWAL}
        </InfoAlert>
      </GalleryRow>
      <GalleryRow label="Large, without an icon, with a long text">
        <InfoAlert fontSize="large" icon={{ type: 'outlined', color: 'warning' }}>
          {RENEWAL}
        </InfoAlert>
        <InfoAlert colorScheme="grey" icon={null}>
          {RENEWAL}
        </InfoAlert>
        <InfoAlert>{`${RENEWAL} `.repeat(5)}</InfoAlert>
      </GalleryRow>
    </>
  );
}

export default { title: 'InfoAlert', render: InfoAlertGallery } satisfies GallerySection;
