/*
 * Lays out the account settings: the profile information, the e-mail address and, for B2C users
 * only, the deletion of the account.
 */
import { PageViewTracker } from '#components/error-page/PageViewTracker.tsx';
import { PageSettingsWrapper } from '#components/page-settings/PageSettingsWrapper.tsx';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { SettingsAccountDeletion } from './settings/account/deletion/SettingsAccountDeletion.tsx';
import { SettingsAccountEmailAddress } from './settings/account/SettingsAccountEmailAddress.tsx';
import { SettingsAccountProfileInformation } from './settings/account/SettingsAccountProfileInformation.tsx';

export default function SettingsAccountPage() {
  // The flag decides on the deletion section alone; the other sections and the page view tracker
  // are rendered for everybody.
  const { isUserB2C } = useUserCapabilities();
  return (
    <PageSettingsWrapper>
      <SettingsAccountProfileInformation />
      <SettingsAccountEmailAddress />
      {isUserB2C && <SettingsAccountDeletion />}
      <PageViewTracker />
    </PageSettingsWrapper>
  );
}
