/*
 * Shows the security settings: two-factor login, password and, for users with the capability, the
 * signed-in devices. The device section wraps the same list component that the forced logout
 * dialog uses, and tells it through its type which of the two places it is in.
 */
import { FormattedMessage, useIntl } from 'react-intl';
import { InfoHint } from '#components/info-hint/InfoHint.tsx';
import { PageSettingsWrapper } from '#components/page-settings/PageSettingsWrapper.tsx';
import { MULTI_DEVICE_CONSTANTS } from '#core/constants/limits.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { MultiDeviceListCore } from './settings/devices/MultiDeviceListCore.tsx';
import { MultiDeviceListType } from './settings/devices/useMultiDeviceListDevices.ts';
import { SettingsSection } from './settings/SettingsSection.tsx';
import styles from './settings/section.module.css';
import { SecuritySectionAnchor } from './settings/security/SecuritySectionAnchor.ts';
import { SettingsSecurityMFA } from './settings/security/SettingsSecurityMFA.tsx';
import { SettingsSecurityPassword } from './settings/security/SettingsSecurityPassword.tsx';

export default function SettingsSecurityPage() {
  // Without the capability the section is not mounted at all, so neither its hooks nor the device
  // list run.
  const { hasUserMultiDeviceSupport } = useUserCapabilities();
  return (
    <PageSettingsWrapper>
      <SettingsSecurityMFA />
      <SettingsSecurityPassword />
      {hasUserMultiDeviceSupport && <SettingsSecurityMultiDevice />}
    </PageSettingsWrapper>
  );
}

function SettingsSecurityMultiDevice() {
  const { formatMessage } = useIntl();
  // Made with formatMessage because the hint is passed on as a plain string, while the title can
  // hold elements. The limit is the same constant that the logout dialog names, so both texts
  // agree.
  const hint = formatMessage(
    { id: 'Settings.MultiDeviceManagement.tooltip' },
    { maxConnectedDevices: MULTI_DEVICE_CONSTANTS.MAX_CONNECTED_DEVICES },
  );
  // The hint is part of the title element, which keeps it beside the heading text.
  const title = (
    <span className={styles.titleWithHint}>
      <FormattedMessage id="Settings.MultiDeviceManagement.title" />
      <InfoHint text={hint} placement="right" />
    </span>
  );

  return (
    <SettingsSection anchor={SecuritySectionAnchor.MULTI_DEVICE_MANAGEMENT} title={title}>
      <MultiDeviceListCore type={MultiDeviceListType.SETTINGS} />
    </SettingsSection>
  );
}
