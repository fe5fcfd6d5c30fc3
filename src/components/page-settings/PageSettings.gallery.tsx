import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { InEachLanguage } from '../gallery/InEachLanguage.tsx';
import { Info } from '../info/Info.tsx';
import { InputCommon } from '../inputs/InputCommon.tsx';
import { PageSettingsFormTitle } from './PageSettingsFormTitle.tsx';
import { PageSettingsRetryWarning } from './PageSettingsRetryWarning.tsx';
import { PageSettingsSectionContainer } from './PageSettingsSectionContainer.tsx';
import { PageSettingsTitle } from './PageSettingsTitle.tsx';
import { PageSettingsWrapper } from './PageSettingsWrapper.tsx';

const PageSettingsGallery = () => (
  <div style={{ background: 'var(--color-page)', overflow: 'hidden' }}>
    <PageSettingsWrapper>
      <PageSettingsSectionContainer dataHashId="#contact">
        <PageSettingsTitle>Contact</PageSettingsTitle>
        <PageSettingsFormTitle>Email address</PageSettingsFormTitle>
        <InputCommon ariaLabel="Email address" value="camille@acme.example" />
        <Info>You will receive an email with a link to confirm your new address.</Info>
      </PageSettingsSectionContainer>
      <PageSettingsSectionContainer dataHashId="#blocked">
        <PageSettingsTitle>Blocked numbers</PageSettingsTitle>
        <InEachLanguage>
          <PageSettingsRetryWarning onClickRetry={() => {}} />
        </InEachLanguage>
      </PageSettingsSectionContainer>
    </PageSettingsWrapper>
  </div>
);

export default { title: 'Settings page', render: PageSettingsGallery } satisfies GallerySection;
