import { useEffect } from 'react';
import { Navigate } from 'react-router';
import { PageViewTracker } from '#components/error-page/PageViewTracker.tsx';
import { mergeFunnelAnalyticsData } from '#core/analytics/funnelData.ts';
import { applyDiscount } from '#core/billing/amounts.ts';
import { PaymentMethodType } from '#core/billing/credit-cards/types.ts';
import { loadPremiumPlans } from '#core/billing/plans-and-offers/premiumPrices.ts';
import { submitPremiumPurchase } from '#core/billing/plans-and-offers/premiumPurchase.ts';
import { selectIsPremiumPurchaseLocked } from '#core/billing/plans-and-offers/selectors.ts';
import { resetPremiumPlans, setPremiumSubmitStatus } from '#core/billing/plans-and-offers/state.ts';
import { dismissPaymentErrorToast } from '#core/billing/purchase-flow/paymentErrors.ts';
import { DISCOUNT_CODES } from '#core/constants/limits.ts';
import { AppRoute } from '#core/constants/routes.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { Loading } from '#ui/loading/Loading.tsx';
import { useAttempt } from './payments/useAttempt.ts';
import { usePremiumOfferAnalytics } from './plans/usePremiumOfferAnalytics.ts';
import { usePremiumPlanPrice } from './plans/usePremiumPlanPrice.ts';
import { ErrorPaymentError } from './purchase/ErrorPaymentError.tsx';
import { LayoutPurchase } from './purchase/LayoutPurchase.tsx';
import { NoPremiumPlan } from './purchase/premium/NoPremiumPlan.tsx';
import { PremiumUpgradeSummary } from './purchase/premium/PremiumUpgradeSummary.tsx';
import { usePurchase } from './purchase/usePurchase.ts';

/** A purchase changes nothing here by itself: the push that makes the account premium leads away. */
export default function PremiumUpgradePage() {
  const { isUserPremium } = useUserCapabilities();
  // That push also settles a payment whose answer was lost.
  useEffect(() => {
    if (isUserPremium) dismissPaymentErrorToast();
  }, [isUserPremium]);
  return isUserPremium ? <Navigate to={AppRoute.CALLS} replace /> : <PremiumUpgrade />;
}

function PremiumUpgrade() {
  const dispatch = useAppDispatch();
  const { selectedPremiumPlan: plan, statuses, hasPriceData: hasPlan } = usePremiumPlanPrice();
  const { sendPremiumOfferCheckoutTag } = usePremiumOfferAnalytics();
  const { productId, price, currencyCode, trialAvailable: trial } = plan;
  const hasPrices = statuses.fetchUserPlanPremiumPrice === RequestStatus.SUCCEEDED;
  const hasFailed = [statuses.fetchUserPlanPremiumPrice, statuses.submitUserPlanPremium].includes(RequestStatus.FAILED);
  const attempt = useAttempt();

  const purchase = usePurchase({
    route: AppRoute.PURCHASE_PREMIUM_UPGRADE,
    order:
      hasPrices && hasPlan
        ? { productId, price: applyDiscount(price, plan.discountPercentage), currencyCode }
        : undefined,
    arePricesLoading: !hasPrices && !hasFailed,
    loadPrices: () => void dispatch(loadPremiumPlans()),
    walletAmount: plan.discountPrice,
    isLocked: useAppSelector(selectIsPremiumPurchaseLocked),
    pay(payment) {
      const discountCode = trial ? DISCOUNT_CODES.PREMIUM_TRIAL : undefined;
      mergeFunnelAnalyticsData({ paymentMethod: payment.addedAs ?? PaymentMethodType.CREDIT_CARD });
      const premium = { ...payment, productId, price, currencyCode, discountCode, trial };
      void dispatch(submitPremiumPurchase(premium, attempt.start()));
    },
  });

  useEffect(() => () => void dispatch(resetPremiumPlans()), [dispatch]);
  useEffect(() => {
    if (hasPrices) sendPremiumOfferCheckoutTag();
  }, [hasPrices, sendPremiumOfferCheckoutTag]);

  function restart() {
    if (statuses.submitUserPlanPremium === RequestStatus.FAILED) dispatch(setPremiumSubmitStatus(RequestStatus.IDLE));
    void dispatch(loadPremiumPlans());
  }

  if (hasFailed) return <ErrorPaymentError onClick={restart} />;
  if (!hasPrices) return <Loading />;
  if (!hasPlan) return <NoPremiumPlan />;
  return (
    <>
      <LayoutPurchase purchase={purchase} summary={<PremiumUpgradeSummary month={plan.month} purchase={purchase} />} />
      <PageViewTracker />
    </>
  );
}
