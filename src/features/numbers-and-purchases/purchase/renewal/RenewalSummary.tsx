import { useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { chooseRenewalPlan } from '#core/billing/purchase/operations.ts';
import { selectIsRenewalPaid, selectPurchase } from '#core/billing/purchase/selectors.ts';
import { useCurrencyFormatter } from '#core/billing/useCurrencyFormatter.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { PaymentSummary } from '../summary/PaymentSummary.tsx';
import { PaymentSummaryItem } from '../summary/PaymentSummaryItem.tsx';
import type { Purchase } from '../usePurchase.ts';
import { ModalsReSubscribeRenewalPeriod } from './ModalsReSubscribeRenewalPeriod.tsx';

export function RenewalSummary({ purchase }: { purchase: Purchase }) {
  const dispatch = useAppDispatch();
  const formatCurrency = useCurrencyFormatter();
  const { virtualPhoneNumberAsFormatted: number, email, plans, summary, statuses } = useAppSelector(selectPurchase);
  const isPaid = useAppSelector(selectIsRenewalPaid);
  const isLoading = statuses.fetchPlansAndSetSummary !== RequestStatus.SUCCEEDED;
  const [isChoosingPeriod, setIsChoosingPeriod] = useState(false);

  return (
    <>
      <PaymentSummary
        price={isLoading ? undefined : formatCurrency(summary.price, summary.currencyCode)}
        submitLabelId="Purchase.Submission.button_submit"
        onSubmit={purchase.submit}
        isSubmitButtonDisabled={!purchase.isReady || !purchase.hasPaymentMethod}
        isSubmitButtonLoading={!isPaid && (isLoading || purchase.isBusy)}
      >
        <PaymentSummaryItem labelId="Purchase.Summary.label_phone_number" value={number} isLoading={isLoading} />
        <PaymentSummaryItem labelId="Purchase.Summary.label_email" value={email} isLoading={isLoading} />
        <PaymentSummaryItem
          labelId="Purchase.Summary.label_renewal_period"
          value={<FormattedMessage id="Purchase.Summary.label_months" values={{ months: summary.months }} />}
          isLoading={isLoading}
          onClickAction={plans.length > 1 ? () => setIsChoosingPeriod(true) : undefined}
        />
      </PaymentSummary>
      {isChoosingPeriod && (
        <ModalsReSubscribeRenewalPeriod
          number={number}
          currentMonths={summary.months}
          availablePlans={plans}
          onChange={(plan) => dispatch(chooseRenewalPlan(plan))}
          onClose={() => setIsChoosingPeriod(false)}
        />
      )}
    </>
  );
}
