import { FormattedMessage } from 'react-intl';
import { PageViewTracker } from '#components/error-page/PageViewTracker.tsx';
import { PageSettingsSectionContainer } from '#components/page-settings/PageSettingsSectionContainer.tsx';
import { PageSettingsTitle } from '#components/page-settings/PageSettingsTitle.tsx';
import { PageSettingsWrapper } from '#components/page-settings/PageSettingsWrapper.tsx';
import { useScrollToHashSection } from '#components/page-settings/useScrollToHashSection.ts';
import { SettingsPlansAnchor } from '#core/constants/routes.ts';
import { SettingsPlansNumbers } from './settings-plans/SettingsPlansNumbers.tsx';
import { SettingsPlansUserOfferCard } from './settings-plans/SettingsPlansUserOfferCard.tsx';

export default function SettingsPlansPage() {
  return (
    <PageSettingsWrapper>
      <SettingsPlansUserOffer />
      <SettingsPlansNumbers />
      <PageViewTracker />
    </PageSettingsWrapper>
  );
}

function SettingsPlansUserOffer() {
  useScrollToHashSection(SettingsPlansAnchor.USER_OFFER);
  return (
    <PageSettingsSectionContainer dataHashId={SettingsPlansAnchor.USER_OFFER}>
      <PageSettingsTitle>
        <FormattedMessage id="Pages.Settings.Plans.UserOffer.title" />
      </PageSettingsTitle>
      <SettingsPlansUserOfferCard />
    </PageSettingsSectionContainer>
  );
}
