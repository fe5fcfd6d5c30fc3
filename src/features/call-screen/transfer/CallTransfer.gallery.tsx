import { useState } from 'react';
import { Provider } from 'react-redux';
import { ContactNumberSelector } from '#components/contact-number-selector/ContactNumberSelector.tsx';
import { InEachLanguage } from '#components/gallery/InEachLanguage.tsx';
import { setSimpleContacts } from '#core/contacts/state.ts';
import { createAppStore } from '#core/store/store.ts';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { TransferTypeButton } from './TransferTypeButton.tsx';
import { TransferType } from './transferTypes.ts';

function Types() {
  const [chosen, setChosen] = useState<TransferType>(TransferType.COLD);
  return (
    <div style={{ width: 340 }}>
      {Object.values(TransferType).map((type) => (
        <TransferTypeButton key={type} type={type} isSelected={type === chosen} onClick={setChosen} />
      ))}
      <TransferTypeButton type={TransferType.WARM} isSelected={false} onClick={setChosen} isDisabled />
    </div>
  );
}

function Selector({ initialNumber, error }: { initialNumber?: string; error?: string }) {
  const [phoneNumber, setPhoneNumber] = useState(initialNumber);
  const [store] = useState(() => {
    const store = createAppStore();
    const phones = [{ number: '+33612345678', normalNumber: '33612345678', type: 'mobile' }];
    store.dispatch(setSimpleContacts([{ id: 'ann', firstName: 'Anne Marie', lastName: 'de la Villardière', phones }]));
    return store;
  });
  return (
    <Provider store={store}>
      <div style={{ width: 340 }}>
        <ContactNumberSelector
          categoryId=""
          selectedPhoneNumber={phoneNumber}
          onPoneNumberSelect={setPhoneNumber}
          error={error}
          onErrorReset={() => {}}
        />
      </div>
    </Provider>
  );
}

const CallTransferGallery = () => (
  <InEachLanguage>
    <GalleryRow label="How to hand a call on; the last way does not exist yet">
      <Types />
    </GalleryRow>
    <GalleryRow label="To whom: a contact, a new number, nobody, and after a failure">
      <Selector initialNumber="+33 6 12 34 56 78" />
      <Selector initialNumber="+33 6 99 99 99 99" />
      <Selector initialNumber="Zoé" />
      <Selector error="Number validation failed." />
    </GalleryRow>
  </InEachLanguage>
);

export default { title: 'Call transfer', render: CallTransferGallery } satisfies GallerySection;
