/*
 * Shows ten thousand made-up calls in a `VirtualList`, in each language. The data are bare
 * indexes, and `Call` works out a whole row from its index, so a row that scrolls out and back in
 * looks the same. The remainders by 5, 7 and 11 have no common factor, so the star, the missed
 * call and the notification meet in changing combinations.
 */
import { Provider } from 'react-redux';
import { createAppStore } from '#core/store/store.ts';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { InEachLanguage } from '../gallery/InEachLanguage.tsx';
import { useListItemTimeLabel } from '../time-labels/useListItemTimeLabel.ts';
import { SideBarListItem } from './SideBarListItem.tsx';
import { SideBarListItemType } from './SideBarListItemType.ts';
import { VirtualList } from './VirtualList.tsx';

const CALLS = Array.from({ length: 10_000 }, (_, index) => index);
const MINUTES_BETWEEN_CALLS = 47;
const NAMES = ['Anne Marie Smith', 'Jean-Pierre Dupont de la Villardière', '+33 6 12 34 56 78', 'Zoé', 'Lucas Martin'];
const COLORS = ['#4b70f9', '#7541c4', '#0a7699'];

const store = createAppStore();
/**
 * Read once, so that the times hang on one moment and do not drift as rows are mounted during
 * scrolling.
 */
const openedAt = Date.now();

function Call({ index }: { index: number }) {
  // Row 0 is the newest. Row 2 lies 2 × 47 = 94 minutes back, and the last one, 9999, about 326
  // days, so the labels cover recent and old times.
  const time = useListItemTimeLabel(new Date(openedAt - index * MINUTES_BETWEEN_CALLS * 60_000).toISOString());
  const name = NAMES[index % NAMES.length];
  // True for the rows 3, 10, 17 and so on, one in seven.
  const isMissed = index % 7 === 3;
  return (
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
  );
}

const LongListGallery = () => (
  <Provider store={store}>
    <div style={{ display: 'flex', gap: 20 }}>
      <InEachLanguage>
        <div style={{ display: 'flex', flexDirection: 'column', width: 410, height: 600 }}>
          <VirtualList label="Calls" data={CALLS} getKey={String} itemContent={(index) => <Call index={index} />} />
        </div>
      </InEachLanguage>
    </div>
  </Provider>
);

export default { title: 'Long side list', render: LongListGallery } satisfies GallerySection;
