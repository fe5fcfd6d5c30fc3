/*
 * Shows a promotional bar while the store reports a trial category. It offers nothing to dismiss
 * it, so it stays until the selector turns false.
 */
import { FormattedMessage } from 'react-intl';
import { selectHasTrialCategory } from '#core/categories/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { testIdProps, testIds } from '#core/testIds.ts';
import { Banner } from './Banner.tsx';

export function InfoBannerFreeTrial() {
  if (!useAppSelector(selectHasTrialCategory)) return null;
  return (
    <Banner colorScheme="promo">
      <span {...testIdProps(testIds.layoutInfoBarFreeTrialText)}>
        <FormattedMessage id="Layouts.InfoBar.free_trial_message" />
      </span>
    </Banner>
  );
}
