import { getCountryCallingCode, isSupportedCountry } from 'libphonenumber-js';
import { type ComponentProps, useState } from 'react';
import { useLanguage } from '#core/intl.ts';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { countryCodes } from '../countries/countryCodes.ts';
import { countryNames } from '../countries/countryNames.ts';
import { InEachLanguage } from '../gallery/InEachLanguage.tsx';
import { InputCore } from '../inputs/InputCore.tsx';
import { ContactPhoneNumberField } from './ContactPhoneNumberField.tsx';
import { PhoneNumberWithCallingCode } from './PhoneNumberWithCallingCode.tsx';

function useCountryList() {
  const names = countryNames[useLanguage()];
  return countryCodes.flatMap((code) =>
    isSupportedCountry(code) ? [{ code, name: names[code] ?? code, phoneCode: getCountryCallingCode(code) }] : [],
  );
}

function Row(props: Partial<ComponentProps<typeof ContactPhoneNumberField>>) {
  const [number, setNumber] = useState(props.number);
  const [type, setType] = useState(props.type);
  return (
    <div style={{ width: 740 }}>
      <ContactPhoneNumberField
        {...props}
        number={number}
        onChange={setNumber}
        type={type}
        onSelectPhoneType={setType}
        countryList={useCountryList()}
      />
      <small>{number || '–'}</small>
    </div>
  );
}

function Frames() {
  const countryList = useCountryList();
  const [countryCode, setCountryCode] = useState('FR');
  return ([{}, { hasError: true }, { isDisabled: true }] as const).map((state) => (
    <div key={JSON.stringify(state)} style={{ width: 300 }}>
      <PhoneNumberWithCallingCode
        {...state}
        countryCode={countryCode}
        countryList={countryList}
        onCountryChange={setCountryCode}
      >
        <InputCore ariaLabel="Number" defaultValue="06 12 34 56 78" isDisabled={'isDisabled' in state} />
      </PhoneNumberWithCallingCode>
    </div>
  ));
}

function PhoneInputsGallery() {
  return (
    <InEachLanguage>
      <GalleryRow label="ContactPhoneNumberField, with the number that the form receives">
        <Row label="Phone number" type="Mobile" />
        <Row number="+442079460958" type="Work" onRemovePhone={() => {}} />
        <Row number="+3361" type="Home" error="Invalid phone number" onRemovePhone={() => {}} />
      </GalleryRow>
      <GalleryRow label="PhoneNumberWithCallingCode">
        <Frames />
      </GalleryRow>
    </InEachLanguage>
  );
}

export default { title: 'Phone inputs', render: PhoneInputsGallery } satisfies GallerySection;
