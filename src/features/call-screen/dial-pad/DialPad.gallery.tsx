import { useState } from 'react';
import { Provider } from 'react-redux';
import { InEachLanguage } from '#components/gallery/InEachLanguage.tsx';
import { setAllCategories, setCategoriesIsLoading } from '#core/categories/state.ts';
import { type Category, PlanStatus } from '#core/categories/types.ts';
import { setMicrophonePermission } from '#core/interface/browser-permissions/state.ts';
import { createAppStore } from '#core/store/store.ts';
import { updateUserData } from '#core/user/state.ts';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { ModalsDialpadContent } from './ModalsDialpadContent.tsx';

const createCategory = (id: string, name: string, callEnabled: boolean) =>
  ({
    id,
    name,
    callEnabled,
    active: true,
    color: '#3A5ED6',
    virtualPhoneNumber: { number: `+3319900200${id}`, countryIsoCode: 'FR', planStatus: PlanStatus.PURCHASE_ACTIVE },
  }) as Category;

const OFFICE = createCategory('1', 'Office', true);
const SWITCHED_OFF = createCategory('2', 'Customers of the north-western region', false);

type Props = { categories: Category[]; number?: string; isInvalid?: boolean; isBusy?: boolean };

function Example({ categories, number = '', isInvalid = false, isBusy = false }: Props) {
  const [store] = useState(() => {
    const store = createAppStore();
    store.dispatch(updateUserData({ userId: 'me', b2bUser: true }));
    store.dispatch(setAllCategories(categories));
    store.dispatch(setCategoriesIsLoading(false));
    store.dispatch(setMicrophonePermission(isBusy ? 'prompt' : 'granted'));
    return store;
  });
  return (
    <Provider store={store}>
      <div style={{ width: 370 }}>
        <ModalsDialpadContent prefilledPhoneNumber={number} isPrefilledPhoneNumberInvalid={isInvalid} />
      </div>
    </Provider>
  );
}

const DialPadGallery = () => (
  <InEachLanguage>
    <GalleryRow label="With one number, with a number that is switched off, and while the user cannot call">
      <Example categories={[OFFICE]} />
      <Example categories={[SWITCHED_OFF, { ...SWITCHED_OFF, id: '3' }]} number="0612345678" isInvalid />
      <Example categories={[OFFICE, SWITCHED_OFF]} number="+442079460201" isBusy />
    </GalleryRow>
  </InEachLanguage>
);

export default { title: 'Dial pad', render: DialPadGallery } satisfies GallerySection;
