import { useEffect, useLayoutEffect } from 'react';
import { FormattedMessage } from 'react-intl';
import { Navigate, useLocation } from 'react-router';
import { getCreditsProductId } from '#core/billing/credits/chosenPack.ts';
import { loadCreditProductsWithPrices, loadCredits, purchaseCredits } from '#core/billing/credits/operations.ts';
import {
  selectCreditProductById,
  selectCreditsStatuses,
  selectIsCreditsPurchaseLocked,
} from '#core/billing/credits/selectors.ts';
import type { CreditProduct } from '#core/billing/credits/types.ts';
import {
  isPaymentPending,
  readPaymentRefusal,
  showPaymentErrorToast,
} from '#core/billing/purchase-flow/paymentErrors.ts';
import { useCurrencyFormatter } from '#core/billing/useCurrencyFormatter.ts';
import { AppRoute } from '#core/constants/routes.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { selectUserEmail } from '#core/user/selectors.ts';
import { Loading } from '#ui/loading/Loading.tsx';
import { LayoutPurchase } from './purchase/LayoutPurchase.tsx';
import { PaymentSummary } from './purchase/summary/PaymentSummary.tsx';
import { PaymentSummaryItem } from './purchase/summary/PaymentSummaryItem.tsx';
import { type Purchase, usePurchase } from './purchase/usePurchase.ts';

export default function PurchaseCreditsPage() {
  // Every navigation must render the page again, because the stored pack changes then: the user chose another, or paid.
  useLocation();
  useAppSelector(selectCreditsStatuses);
  const productId = getCreditsProductId();
  // Another pack starts the page afresh, which ends a confirmation that was meant for the previous one.
  return <CreditsPurchase key={productId} productId={productId} />;
}

function showFailure(error: unknown): void {
  if (isPaymentPending(error)) showPaymentErrorToast(readPaymentRefusal(error));
  else handleApiError({ error });
}

function CreditsPurchase({ productId }: { productId: string | undefined }) {
  const dispatch = useAppDispatch();
  const { fetchProductsWithPrices: packsStatus, fetchCredits: balanceStatus } = useAppSelector(selectCreditsStatuses);
  const hasPrices = packsStatus === RequestStatus.SUCCEEDED;
  const pack = useAppSelector((state) => (hasPrices ? selectCreditProductById(state, productId) : undefined));
  const arePricesLoading = productId !== undefined && !hasPrices && packsStatus !== RequestStatus.FAILED;
  const purchase = usePurchase({
    route: AppRoute.PURCHASE_CREDITS,
    order: pack,
    arePricesLoading,
    loadPrices: () => void dispatch(loadCreditProductsWithPrices()),
    isLocked: useAppSelector(selectIsCreditsPurchaseLocked),
    pay({ paymentMethodId }) {
      if (!pack) return;
      dispatch(purchaseCredits({ paymentMethodId, creditsProductId: pack.productId })).catch(showFailure);
    },
  });

  // Nothing may be paid, or even shown, at the price of an earlier visit.
  useLayoutEffect(() => {
    if (productId) void dispatch(loadCreditProductsWithPrices());
  }, [dispatch, productId]);

  // After a reload nothing else loads it here, and a payment whose answer is lost shows in the balance only.
  useEffect(() => {
    if (balanceStatus === RequestStatus.IDLE) void dispatch(loadCredits());
  }, [dispatch, balanceStatus]);

  if (arePricesLoading) return <Loading />;
  if (!pack) return <Navigate to={AppRoute.ROOT} replace />;
  return <LayoutPurchase purchase={purchase} summary={<PurchaseCreditsSummary pack={pack} purchase={purchase} />} />;
}

function PurchaseCreditsSummary({ pack, purchase }: { pack: CreditProduct; purchase: Purchase }) {
  const formatCurrency = useCurrencyFormatter();
  const email = useAppSelector(selectUserEmail);
  const { credits, price, currencyCode } = pack;
  const { discountPercentFromIncreasedQuantity: percent, priceWithoutIncreasedQuantityDiscount: fullPrice } = pack;
  const discount = percent && fullPrice ? `-${formatCurrency(fullPrice - price, currencyCode)} (${percent}%)` : '';

  return (
    <PaymentSummary
      description={<FormattedMessage id="PurchaseCredits.Summary.description" />}
      price={formatCurrency(price, currencyCode)}
      submitLabelId="PurchaseCredits.Summary.button_confirm_purchase"
      onSubmit={purchase.submit}
      isSubmitButtonDisabled={!purchase.isReady}
      isSubmitButtonLoading={purchase.isBusy}
    >
      <PaymentSummaryItem labelId="Purchase.Summary.label_email" value={email} />
      <PaymentSummaryItem
        labelId="PurchaseCredits.Summary.label_amount"
        value={<FormattedMessage id="PurchaseCredits.Summary.amount_of_credits" values={{ amount: credits }} />}
      />
      {discount && <PaymentSummaryItem labelId="PurchaseCredits.Summary.label_discount" value={discount} isSaving />}
    </PaymentSummary>
  );
}
