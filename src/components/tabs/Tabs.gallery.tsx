import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { IconCommon } from '../icon/IconCommon.tsx';
import { IconName } from '../icon/IconName.ts';
import { IconSize } from '../icon/IconSize.ts';
import { Tabs } from './Tabs.tsx';

const TabsGallery = () => (
  <GalleryRow>
    <div style={{ width: 560 }}>
      <Tabs defaultValue="summary">
        <Tabs.List ariaLabel="Transcription">
          <Tabs.Trigger value="summary">Summary</Tabs.Trigger>
          <Tabs.Trigger value="actions">Éléments à traiter</Tabs.Trigger>
          <Tabs.Trigger value="speaker">
            <IconCommon name={IconName.VOLUME_ON} size={IconSize.TINY} />
            Speaker
          </Tabs.Trigger>
        </Tabs.List>
        {['summary', 'actions', 'speaker'].map((value) => (
          <Tabs.Panel key={value} value={value}>
            <p>The content of “{value}”</p>
          </Tabs.Panel>
        ))}
      </Tabs>
    </div>
  </GalleryRow>
);

export default { title: 'Tabs', render: TabsGallery } satisfies GallerySection;
