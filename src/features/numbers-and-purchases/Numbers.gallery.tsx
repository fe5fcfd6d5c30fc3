import { Provider } from 'react-redux';
import { MemoryRouter } from 'react-router';
import { InEachLanguage } from '#components/gallery/InEachLanguage.tsx';
import { isCategoryExpired } from '#core/categories/availability.ts';
import { kycApi } from '#core/categories/kycApi.ts';
import { DEFAULT_CATEGORY_SCHEDULE } from '#core/categories/schedule.ts';
import { schedulingApi } from '#core/categories/schedulingApi.ts';
import type { Category, VirtualPhoneNumber } from '#core/categories/types.ts';
import { toScheduleDays, toTimetableRanges } from '#core/categories/weeklyRanges.ts';
import { dayjs } from '#core/dates.ts';
import { createAppStore } from '#core/store/store.ts';
import { announcementsApi } from '#core/user/announcementsApi.ts';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { CategoryCommon } from './cards/CategoryCommon.tsx';
import { CategoryExpired } from './cards/CategoryExpired.tsx';
import { CategoryListLoading } from './cards/CategoryListLoading.tsx';
import { KycAddressValidationBanner } from './KycAddressValidationBanner.tsx';

const createCategory = (
  name: string,
  color: string,
  fields?: Partial<Category>,
  number?: Partial<VirtualPhoneNumber>,
): Category => ({
  id: 'number',
  name,
  color,
  colorType: 'COLOR_TYPE_1',
  active: true,
  callEnabled: true,
  messageEnabled: true,
  voicemailEnabled: true,
  isVisible: true,
  ...fields,
  virtualPhoneNumber: {
    number: '+33639980001',
    countryIsoCode: 'FR',
    smsSupported: true,
    mmsSupported: true,
    planStatus: 'SUBSCRIPTION_ACTIVE',
    expirationDate: dayjs().subtract(10, 'day').toISOString(),
    ...number,
  },
});

const CATEGORIES = [
  createCategory('On', '#3A5ED6'),
  createCategory('Off', '#8A3DB5', { active: false, callEnabled: false, messageEnabled: false }),
  createCategory('Scheduled', '#0C7A54', {
    scheduling: { enabled: true, next: { at: '2025-03-03T18:00:00+01:00', action: 'OFF' } },
  }),
  createCategory('Private, with a name that is as long as it can be.', '#B52D7A', { isPrivate: true }),
  createCategory('Light landline', '#FFD24A', {}, { smsSupported: false }),
  createCategory('Trial', '#B04A0A', {}, { b2bTrial: true }),
  createCategory('Cancelled', '#0A7699', {}, { planStatus: 'SUBSCRIPTION_CANCELLED' }),
  createCategory('Blocked', '#C22F27', {}, { number: '+32460000501', countryIsoCode: 'BE' }),
  createCategory('Expired', '#C22F27', { active: false }, { planStatus: 'EXPIRED' }),
];

// With these answers in the cache, the cards ask the service for nothing.
const store = createAppStore();
const schedule = toScheduleDays(toTimetableRanges(DEFAULT_CATEGORY_SCHEDULE, 'number'));
store.dispatch(
  schedulingApi.util.upsertQueryEntries([
    {
      endpointName: 'getCategoryScheduling',
      arg: { categoryId: 'number' },
      value: { enabled: false, type: 'CUSTOM', schedule },
    },
  ]),
);
store.dispatch(
  announcementsApi.util.upsertQueryEntries([{ endpointName: 'getUserAnnouncements', arg: undefined, value: {} }]),
);
store.dispatch(
  kycApi.util.upsertQueryEntries([
    {
      endpointName: 'getKycStatusData',
      arg: undefined,
      value: {
        kycRequired: true,
        description: '',
        countriesToValidate: [{ countryIso: 'BE', nextStep: 'FINISH_STEP', categoryId: '' }],
      },
    },
  ]),
);

const Cards = ({ isMinimized }: { isMinimized: boolean }) =>
  CATEGORIES.map((category) => {
    const Card = isCategoryExpired(category) ? CategoryExpired : CategoryCommon;
    return (
      <div key={category.name} style={{ alignSelf: 'start', width: isMinimized ? 44 : 236 }}>
        <Card category={category} isMinimized={isMinimized} />
      </div>
    );
  });

const NumbersGallery = () => (
  <Provider store={store}>
    <MemoryRouter>
      <InEachLanguage>
        <GalleryRow label="Cards">
          <Cards isMinimized={false} />
        </GalleryRow>
        <GalleryRow label="Minimized, and loading">
          <Cards isMinimized />
          <CategoryListLoading isMinimized />
        </GalleryRow>
        <GalleryRow label="Address to confirm">
          <div style={{ width: '100%' }}>
            <KycAddressValidationBanner />
          </div>
        </GalleryRow>
      </InEachLanguage>
    </MemoryRouter>
  </Provider>
);

export default { title: 'Number cards', render: NumbersGallery } satisfies GallerySection;
