import { type ComponentProps, useState } from 'react';
import { Provider } from 'react-redux';
import { createAppStore } from '#core/store/store.ts';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { InEachLanguage } from '../gallery/InEachLanguage.tsx';
import { InputContactEmail } from './InputContactEmail.tsx';
import { PhotoInputCommon } from './PhotoInputCommon.tsx';

const PHOTO = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 60 60"><path fill="#CFE6F7" d="M0 0h60v60H0z"/><circle cx="30" cy="25" r="10" fill="#F1C7A5"/><path fill="#3A5ED6" d="M10 60c0-28 40-28 40 0z"/></svg>',
)}`;

function Email(props: Partial<ComponentProps<typeof InputContactEmail>>) {
  const [email, setEmail] = useState(props.email);
  const [type, setType] = useState(props.type);
  return (
    <div style={{ width: 740 }}>
      <InputContactEmail {...props} email={email} onChange={setEmail} type={type} onSelectEmailType={setType} />
    </div>
  );
}

function ContactFieldsGallery() {
  return (
    <InEachLanguage>
      <GalleryRow label="PhotoInputCommon">
        <PhotoInputCommon onChange={() => {}} backgroundColor="#7541c4" />
        <PhotoInputCommon onChange={() => {}} backgroundColor="#7541c4" imageUrl={PHOTO} />
      </GalleryRow>
      <GalleryRow label="InputContactEmail">
        <Email label="Email address" type="Home" />
        <Email
          email="jean-pierre.dupont-de-la-villardiere@customer-service.example.com"
          type="Work"
          onRemoveEmail={() => {}}
        />
        <Email email="camille@" type="Other" error="Invalid email" onRemoveEmail={() => {}} />
      </GalleryRow>
    </InEachLanguage>
  );
}

const store = createAppStore();
const render = () => (
  <Provider store={store}>
    <ContactFieldsGallery />
  </Provider>
);

export default { title: 'Contact fields', render } satisfies GallerySection;
