import { useEffect, useState } from 'react';
import { fetchPlansAndSetSummary } from '#core/billing/purchase/operations.ts';
import { submitRenewalPurchase } from '#core/billing/purchase/renewalPayment.ts';
import {
  selectIsNumberActive,
  selectIsRenewalPaid,
  selectIsRenewalUnanswered,
  selectPurchase,
} from '#core/billing/purchase/selectors.ts';
import { restartPurchase, setPurchaseSubmissionStatus, setPurchaseSummary } from '#core/billing/purchase/state.ts';
import type { ProductPrice } from '#core/billing/purchase/types.ts';
import { dismissPaymentErrorToast, getMismatchCardCountry } from '#core/billing/purchase-flow/paymentErrors.ts';
import type { Payment } from '#core/billing/purchase-flow/types.ts';
import { AppRoute } from '#core/constants/routes.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { Loading } from '#ui/loading/Loading.tsx';
import { ErrorPaymentError } from '../ErrorPaymentError.tsx';
import { LayoutPurchase } from '../LayoutPurchase.tsx';
import { usePurchase } from '../usePurchase.ts';
import { ModalsBuyerCountryMismatch } from './ModalsBuyerCountryMismatch.tsx';
import styles from './NumberRenewal.module.css';
import { PurchaseSuccessModal } from './PurchaseSuccessModal.tsx';
import { RenewalSummary } from './RenewalSummary.tsx';

/** Counts the renewal as paid when its number turns active, because the answer to the payment may be lost or pending. */
function useSuccessByPush(categoryId: string) {
  const dispatch = useAppDispatch();
  const isActive = useAppSelector(selectIsNumberActive(categoryId));
  const [wasActive] = useState(isActive);
  const isUnanswered = useAppSelector(selectIsRenewalUnanswered);
  const isRenewed = isActive && !wasActive && !isUnanswered;

  useEffect(() => {
    if (!isRenewed) return;
    dismissPaymentErrorToast();
    dispatch(restartPurchase());
    dispatch(setPurchaseSubmissionStatus(RequestStatus.SUCCEEDED));
  }, [dispatch, isRenewed]);
}

export function NumberRenewal() {
  const dispatch = useAppDispatch();
  const { categoryId, virtualPhoneNumber, summary, submission, statuses, isFailureGeneral } =
    useAppSelector(selectPurchase);
  const isUnanswered = useAppSelector(selectIsRenewalUnanswered);
  const isPaid = useAppSelector(selectIsRenewalPaid);
  const hasPlans = statuses.fetchPlansAndSetSummary === RequestStatus.SUCCEEDED;
  const [lastPayment, setLastPayment] = useState<Payment>();
  const mismatchCountry = getMismatchCardCountry(submission);

  function pay(payment: Payment) {
    setLastPayment(payment);
    void dispatch(submitRenewalPurchase(payment));
  }
  const loadPrices = () => void dispatch(fetchPlansAndSetSummary({ categoryId, virtualPhoneNumber }));
  const purchase = usePurchase({
    route: AppRoute.PURCHASE_PHONE_NUMBER_RENEWAL,
    order: hasPlans ? summary : undefined,
    arePricesLoading: !hasPlans && !isFailureGeneral,
    loadPrices,
    isLocked: isUnanswered || isPaid,
    pay,
  });
  useSuccessByPush(categoryId);

  useEffect(() => {
    void dispatch(fetchPlansAndSetSummary({ categoryId, virtualPhoneNumber }));
  }, [dispatch, categoryId, virtualPhoneNumber]);

  function restart() {
    dispatch(restartPurchase());
    if (!hasPlans) loadPrices();
  }

  function payPriceOfCardCountry(plan: ProductPrice) {
    dispatch(setPurchaseSummary(plan));
    if (lastPayment) pay(lastPayment);
  }

  if (isFailureGeneral && !isPaid) return <ErrorPaymentError onClick={restart} />;
  return (
    <>
      <LayoutPurchase purchase={purchase} summary={<RenewalSummary purchase={purchase} />} />
      {mismatchCountry && (
        <ModalsBuyerCountryMismatch
          cardCountry={mismatchCountry}
          onSubmit={payPriceOfCardCountry}
          onClose={() => dispatch(restartPurchase())}
        />
      )}
      {isUnanswered && <Loading className={styles.veil} />}
      {isPaid && <PurchaseSuccessModal />}
    </>
  );
}
