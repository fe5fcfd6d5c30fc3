import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { Switch } from './Switch.tsx';

function SwitchGallery() {
  return (
    <>
      <GalleryRow label="States">
        <Switch defaultChecked aria-label="On" />
        <Switch aria-label="Off" />
        <Switch disabled defaultChecked aria-label="On, disabled" />
        <Switch disabled aria-label="Off, disabled" />
      </GalleryRow>
      <GalleryRow label="The editions">
        <Switch colorScheme="b2b" defaultChecked aria-label="Business" />
        <Switch colorScheme="b2c" defaultChecked aria-label="Consumer" />
      </GalleryRow>
      <GalleryRow label="Translucent, on a coloured ground">
        <div style={{ padding: 12, background: 'var(--color-cornflower-blue)' }}>
          <Switch colorScheme="translucent" defaultChecked aria-label="Translucent, on" />{' '}
          <Switch colorScheme="translucent" aria-label="Translucent, off" />
        </div>
      </GalleryRow>
    </>
  );
}

export default { title: 'Switch', render: SwitchGallery } satisfies GallerySection;
