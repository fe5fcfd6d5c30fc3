/*
 * Shows the side list in the gallery as a working sample. Text from SideBarSearch and the state of
 * SwitchDashboard together filter a fixed set of items, which Row renders through SideBarListItem;
 * when none is left, SearchNoResults takes their place. A store made for this gallery supplies the
 * blocked number that the list items look up. Further rows show the no-results variants and the
 * small switch on their own.
 */
import { type ComponentProps, useState } from 'react';
import { Provider } from 'react-redux';
import { setBlockedNumbers } from '#core/contacts/privacy/state.ts';
import { createAppStore } from '#core/store/store.ts';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { InEachLanguage } from '../gallery/InEachLanguage.tsx';
import { useListItemTimeLabel } from '../time-labels/useListItemTimeLabel.ts';
import { SearchNoResults } from './SearchNoResults.tsx';
import { SearchNoResultsType } from './SearchNoResultsType.ts';
import { SideBarListItem } from './SideBarListItem.tsx';
import { SideBarListItemType } from './SideBarListItemType.ts';
import { SideBarSearch } from './SideBarSearch.tsx';
import { SwitchDashboard } from './SwitchDashboard.tsx';
import { SwitchDashboardSize } from './SwitchDashboardSize.ts';

const BLOCKED_NUMBER = '33612345678';
/**
 * Created once when the module loads and filled before anything renders, so the blocked item has
 * its icon from the first render.
 */
const store = createAppStore();
store.dispatch(setBlockedNumbers([BLOCKED_NUMBER]));

/**
 * The time is left out because Row derives it from daysAgo. The title becomes required, since it
 * serves as search text and as React key.
 */
type Item = Omit<ComponentProps<typeof SideBarListItem>, 'searchTerm' | 'time'> & { title: string; daysAgo: number };

/**
 * Titles must stay unique, the empty one included, because SideList uses them as keys. Only the
 * item with BLOCKED_NUMBER gets the blocked icon, which comes from the store and not from its
 * avatarProps.
 */
const ITEMS: Item[] = [
  {
    title: 'Anne Marie Smith',
    phoneNumber: '',
    avatarProps: { fullName: 'Anne Marie Smith', backgroundColor: '#4b70f9', hasStarIcon: true },
    daysAgo: 0,
    children: 'Incoming call, 12 min',
  },
  {
    title: 'Jean-Pierre Dupont de la Villardière',
    phoneNumber: '',
    avatarProps: { fullName: 'Jean-Pierre Dupont de la Villardière', backgroundColor: '#7541c4' },
    daysAgo: 0,
    hasNotification: true,
    children:
      'Can you call me back before the meeting? The price list has changed, and I would like to go through it with you once more before we send it to anybody.',
  },
  {
    title: '+33 6 12 34 56 78',
    phoneNumber: BLOCKED_NUMBER,
    type: SideBarListItemType.CALLS_MISSED,
    daysAgo: 1,
    children: 'Missed call',
  },
  {
    title: 'Sales team',
    phoneNumber: '',
    avatarProps: { isGroup: true, backgroundColor: '#b04a0a' },
    daysAgo: 40,
    children: 'Lucas: the new price list is ready',
  },
  { title: '', phoneNumber: '', daysAgo: 400 },
];

/**
 * A component per item, because the time label comes from a hook and hooks cannot be called inside
 * the map of SideList.
 */
function Row({ daysAgo, ...item }: Item & { searchTerm: string }) {
  // Counted back from now, so the labels keep their relative age whenever the gallery is opened: a
  // daysAgo of 1 is 86,400,000 ms before the current time.
  const time = useListItemTimeLabel(new Date(Date.now() - daysAgo * 24 * 60 * 60 * 1000).toISOString());
  return <SideBarListItem {...item} time={time} />;
}

/**
 * The filters are only labels. Whatever they say, the right side of the switch keeps the missed
 * calls.
 */
function SideList({ filters }: { filters: [string, string] }) {
  const [searchTerm, setSearchTerm] = useState('');
  const [isFilterOn, setIsFilterOn] = useState(false);
  // Holds the item object itself. Filtering keeps the same objects, so the selected item is still
  // marked as active when it returns after a search.
  const [active, setActive] = useState<Item | undefined>(ITEMS[0]);
  // The search looks at the title as shown, not at the stored number: "+33 6" finds the blocked
  // caller, "33612" does not because of the spaces. An empty or blank term matches each title, so
  // the untitled item shows only then.
  const items = ITEMS.filter(
    ({ title, type }) =>
      title.toLowerCase().includes(searchTerm.trim().toLowerCase()) &&
      (!isFilterOn || type === SideBarListItemType.CALLS_MISSED),
  );
  // One item is a missed call, so the filter alone never empties this list; it takes a search
  // term, and SearchNoResults then shows its search texts.
  return (
    <div style={{ display: 'grid', gap: 6, width: 430, padding: 10, background: 'var(--color-page)' }}>
      <SideBarSearch onChange={setSearchTerm} />
      <SwitchDashboard
        leftPlaceholder={filters[0]}
        rightPlaceholder={filters[1]}
        isSwitchedOn={isFilterOn}
        onSwitch={setIsFilterOn}
      />
      {items.map((item) => (
        <Row
          key={item.title}
          {...item}
          searchTerm={searchTerm}
          isActive={item === active}
          onClick={() => setActive(item)}
        />
      ))}
      {items.length === 0 && <SearchNoResults type={SearchNoResultsType.CALLS} searchString={searchTerm} />}
    </div>
  );
}

function SideListGallery() {
  // Drives only the small switch; each SideList keeps its own state. That switch can stand outside
  // InEachLanguage because SwitchDashboard formats no messages and its labels are given as plain
  // text.
  const [isOn, setIsOn] = useState(true);
  return (
    <Provider store={store}>
      <InEachLanguage>
        <GalleryRow>
          <SideList filters={['All calls', 'Missed calls']} />
          <SideList filters={['Tous les messages vocaux', 'Nouveaux messages vocaux']} />
        </GalleryRow>
        <GalleryRow label="Nothing found, and nothing that the filter lets through">
          <SearchNoResults searchString="Jean-Pierre" />
          {[
            SearchNoResultsType.CALLS,
            SearchNoResultsType.MESSAGES,
            SearchNoResultsType.VOICEMAILS,
            SearchNoResultsType.CONTACTS,
          ].map((type) => (
            <SearchNoResults key={type} type={type} searchString="" />
          ))}
        </GalleryRow>
      </InEachLanguage>
      <GalleryRow label="The small switch">
        <div style={{ width: 200 }}>
          <SwitchDashboard
            size={SwitchDashboardSize.SMALL}
            leftPlaceholder="Monthly"
            rightPlaceholder="Yearly"
            isSwitchedOn={isOn}
            onSwitch={setIsOn}
          />
        </div>
      </GalleryRow>
    </Provider>
  );
}

export default { title: 'Side list', render: SideListGallery } satisfies GallerySection;
