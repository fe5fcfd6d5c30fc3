/*
 * Warns that incoming calls are unavailable here, depending on one status in the user data.
 */
import { FormattedMessage } from 'react-intl';
import { useAppSelector } from '#core/store/hooks.ts';
import { testIdProps, testIds } from '#core/testIds.ts';
import { selectUserData } from '#core/user/selectors.ts';
import { Banner } from './Banner.tsx';

/** The app for phones can take all incoming calls for itself. */
export function InfoBannerSipCallsUnavailable() {
  const { zelvoCallStatus } = useAppSelector(selectUserData);
  // The comparison is exact, so a value other than DISABLED, even a missing one, shows the bar.
  if (zelvoCallStatus === 'DISABLED') return null;
  return (
    <Banner colorScheme="warning">
      <span {...testIdProps(testIds.layoutInfoBarSIPCallsUnavailableText)}>
        <FormattedMessage id="Layouts.InfoBar.sip_calls_unavailable_incoming" />
      </span>
    </Banner>
  );
}
