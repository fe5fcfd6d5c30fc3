/*
 * Offers Premium in a strip on the plan card, worded as a trial when one is available.
 * `usePremiumPromotion` supplies the state, the retry, and the props that tie the button to the
 * dialog.
 */
import { FormattedMessage } from 'react-intl';
import { TextButton } from '#components/buttons/TextButton.tsx';
import { PremiumPromoSource } from '#core/analytics/events.ts';
import { Loading } from '#ui/loading/Loading.tsx';
import { LoadFailure } from '../plans/LoadFailure.tsx';
import { ModalsPremiumPlan } from '../plans/ModalsPremiumPlan.tsx';
import { usePremiumPromotion } from '../plans/usePremiumPromotion.ts';
import { UpgradeStrip } from './UpgradeStrip.tsx';

export function SettingsPlansUserOfferCardUpgradeBanner() {
  const promotion = usePremiumPromotion(PremiumPromoSource.SETTINGS);
  const text = promotion.isTrialAvailable ? 'button_trial_available' : 'upgrade_button';

  // Failure is checked before the price data. In the other order, a failure that left no prices
  // would render nothing and hide the retry.
  if (promotion.hasFailed) {
    return (
      <UpgradeStrip>
        <LoadFailure onRetry={promotion.retry} />
      </UpgradeStrip>
    );
  }
  if (!promotion.hasPriceData) return null;
  return (
    <UpgradeStrip>
      {promotion.isLoading ? (
        <Loading size="large" />
      ) : (
        <TextButton onClick={promotion.openModal}>
          <FormattedMessage id={`Pages.Settings.Plans.UserOffer.Banner.${text}`} />
        </TextButton>
      )}
      <ModalsPremiumPlan {...promotion.modalProps} />
    </UpgradeStrip>
  );
}
