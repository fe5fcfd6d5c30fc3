/*
 * Fills the shared offer dialog with the texts and drawing for Premium, and leads to the upgrade
 * page on confirming. It makes no check of the user's plan, so whoever opens it must have decided
 * that it applies.
 */
import { useNavigate } from 'react-router';
import { PremiumFeature } from '#components/illustrations/drawings/PremiumFeature.tsx';
import { AppRoute } from '#core/constants/routes.ts';
import { testIds } from '#core/testIds.ts';
import { SchedulingOffer } from './scheduling/SchedulingOffer.tsx';

/** Takes the editor's place for a private user without Premium. */
export default function ModalCategorySchedulingPaywall() {
  const navigate = useNavigate();
  // `void` marks the result of `navigate` as deliberately not awaited, since it may be a promise.
  return (
    <SchedulingOffer
      drawing={<PremiumFeature />}
      titleId="Category.Scheduling.Modals.Premium.title"
      descriptionId="Category.Scheduling.Modals.Premium.description"
      confirm={{
        textId: 'Category.Scheduling.Modals.Premium.button_confirm',
        testId: testIds.categorySchedulingPaywallUpgradeButton,
      }}
      dismiss={{
        textId: 'Category.Scheduling.Modals.Premium.button_cancel',
        testId: testIds.categorySchedulingPaywallDismissButton,
      }}
      onConfirm={() => void navigate(AppRoute.PURCHASE_PREMIUM_UPGRADE)}
    />
  );
}
