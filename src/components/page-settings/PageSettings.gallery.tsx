import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { Info } from '../info/Info.tsx';
import { InputCommon } from '../inputs/InputCommon.tsx';
import { PageSettingsFormTitle } from './PageSettingsFormTitle.tsx';
import { PageSettingsWrapper } from './PageSettingsWrapper.tsx';

const PageSettingsGallery = () => (
  <div style={{ background: 'var(--color-page)', overflow: 'hidden' }}>
    <PageSettingsWrapper>
      <section>
        <PageSettingsFormTitle>Email address</PageSettingsFormTitle>
        <InputCommon ariaLabel="Email address" value="camille@acme.example" />
        <Info>You will receive an email with a link to confirm your new address.</Info>
      </section>
      <section>
        <PageSettingsFormTitle>Company</PageSettingsFormTitle>
        <InputCommon ariaLabel="Company" placeholder="Optional" />
      </section>
    </PageSettingsWrapper>
  </div>
);

export default { title: 'Settings page', render: PageSettingsGallery } satisfies GallerySection;
