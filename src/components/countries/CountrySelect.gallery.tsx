import { type ComponentProps, useState } from 'react';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { InEachLanguage } from '../gallery/InEachLanguage.tsx';
import { CountryFlag } from './CountryFlag.tsx';
import { CountrySelect } from './CountrySelect.tsx';
import { countryCodes } from './countryCodes.ts';
import { FallbackFlag } from './FallbackFlag.tsx';

const KINDS: Partial<ComponentProps<typeof CountrySelect>>[] = [
  { countryCode: 'FR' },
  { countryCode: 'GS', lazyLoadFlags: true },
  { countryCode: 'GB', withCallingCode: true },
  { countryCode: 'US', isDisabled: true },
  {},
];

function Example(props: Partial<ComponentProps<typeof CountrySelect>>) {
  const [countryCode, setCountryCode] = useState(props.countryCode);
  return (
    <div style={{ width: 230 }}>
      <CountrySelect countries={countryCodes} {...props} countryCode={countryCode} onChange={setCountryCode} />
    </div>
  );
}

function CountryGallery() {
  return (
    <>
      <InEachLanguage>
        <GalleryRow label="CountrySelect: with its flags, with flags on scrolling, with calling codes, disabled, without a choice">
          {KINDS.map((props) => (
            <Example key={props.countryCode ?? 'none'} {...props} />
          ))}
        </GalleryRow>
      </InEachLanguage>
      <GalleryRow label="CountryFlag, one that is missing, and FallbackFlag">
        {['FR', 'GB', 'JP', 'NP', 'ZZ'].map((code) => (
          <CountryFlag key={code} code={code} />
        ))}
        <FallbackFlag />
      </GalleryRow>
    </>
  );
}

export default { title: 'Countries', render: CountryGallery } satisfies GallerySection;
