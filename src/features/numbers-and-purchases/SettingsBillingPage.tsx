import { PageViewTracker } from '#components/error-page/PageViewTracker.tsx';
import { PageSettingsWrapper } from '#components/page-settings/PageSettingsWrapper.tsx';
import { SettingsBillingCreditCardManagement } from './settings-billing/SettingsBillingCreditCardManagement.tsx';
import { SettingsBillingReceipts } from './settings-billing/SettingsBillingReceipts.tsx';

export default function SettingsBillingPage() {
  return (
    <PageSettingsWrapper>
      <SettingsBillingCreditCardManagement />
      <SettingsBillingReceipts />
      <PageViewTracker />
    </PageSettingsWrapper>
  );
}
