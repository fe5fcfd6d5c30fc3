import { Provider } from 'react-redux';
import { Virtuoso } from 'react-virtuoso';
import { createAppStore } from '#core/store/store.ts';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { InEachLanguage } from '../gallery/InEachLanguage.tsx';
import { useListItemTimeLabel } from '../time-labels/useListItemTimeLabel.ts';
import { SideBarListItem } from './SideBarListItem.tsx';
import { SideBarListItemType } from './SideBarListItemType.ts';

const CALLS = 10_000;
const MINUTES_BETWEEN_CALLS = 47;
const NAMES = ['Anne Marie Smith', 'Jean-Pierre Dupont de la Villardière', '+33 6 12 34 56 78', 'Zoé', 'Lucas Martin'];
const COLORS = ['#4b70f9', '#7541c4', '#0a7699'];

const store = createAppStore();
const openedAt = Date.now();

function Call({ index }: { index: number }) {
  const time = useListItemTimeLabel(new Date(openedAt - index * MINUTES_BETWEEN_CALLS * 60_000).toISOString());
  const name = NAMES[index % NAMES.length];
  const isMissed = index % 7 === 3;
  return (
    <div style={{ padding: '0 4px 6px' }}>
      <SideBarListItem
        searchTerm="an"
        phoneNumber={`336${10_000_000 + index}`}
        avatarProps={{ fullName: name, backgroundColor: COLORS[index % COLORS.length], hasStarIcon: index % 5 === 0 }}
        title={name}
        time={time}
        type={isMissed ? SideBarListItemType.CALLS_MISSED : SideBarListItemType.CALLS}
        hasNotification={index % 11 === 1}
      >
        {isMissed ? 'Missed call' : `Incoming call, ${(index % 59) + 1} min`}
      </SideBarListItem>
    </div>
  );
}

const LongListGallery = () => (
  <Provider store={store}>
    <div style={{ display: 'flex', gap: 20 }}>
      <InEachLanguage>
        <Virtuoso
          style={{ width: 418, height: 600, background: 'var(--color-page)' }}
          totalCount={CALLS}
          increaseViewportBy={300}
          itemContent={(index) => <Call index={index} />}
        />
      </InEachLanguage>
    </div>
  </Provider>
);

export default { title: 'Long side list', render: LongListGallery } satisfies GallerySection;
