/*
 * Sums up the premium purchase beside the payment methods: the email, the period, the price and
 * the button that pays. The plan is found by its length among the formatted plans, and its rows
 * can open a dialog to change the period. Submitting and the busy state come from the purchase
 * object, so this code only decides when the button may be used. Two dialogs, one for information
 * and one for the choice of plan, share a single piece of state.
 */
import { useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { IconSize } from '#components/icon/IconSize.ts';
import { Info } from '#components/info/Info.tsx';
import { selectIsPremiumTrialAvailable } from '#core/billing/plans-and-offers/selectors.ts';
import {
  type FormattedPremiumPlan,
  useFormattedPremiumPlans,
} from '#core/billing/plans-and-offers/useFormattedPremiumPlans.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { selectUserEmail } from '#core/user/selectors.ts';
import { ModalsPremiumPlan } from '../../plans/ModalsPremiumPlan.tsx';
import { PremiumModalType } from '../../plans/PremiumModalType.ts';
import { PaymentSummary } from '../summary/PaymentSummary.tsx';
import { PaymentSummaryItem } from '../summary/PaymentSummaryItem.tsx';
import type { Purchase } from '../usePurchase.ts';
import styles from './PremiumUpgradeSummary.module.css';

export function PremiumUpgradeSummary({ month, purchase }: { month: number; purchase: Purchase }) {
  const email = useAppSelector(selectUserEmail);
  // Decides only the kind of the choice dialog; the rows go by the trialAvailable of the plan that
  // is shown.
  const isTrialAvailable = useAppSelector(selectIsPremiumTrialAvailable);
  // Undefined while no plan of this length is listed, for example before the plans have loaded.
  // The price and the rows are then left out and the submit button is disabled, so nothing can be
  // bought without a visible price.
  const plan = useFormattedPremiumPlans().find((listed) => listed.month === month);
  // A single value instead of two flags means that at most one dialog is open; undefined stands
  // for none.
  const [openModal, setOpenModal] = useState<'info' | 'choice'>();
  // Serves the choice dialog for submitting as well as for closing. The user is already on the
  // purchase page, so confirming needs no navigation, and another period reaches this component
  // through the month prop.
  const closeModal = () => setOpenModal(undefined);

  return (
    <>
      <PaymentSummary
        description={<PremiumDescription onLearnMore={() => setOpenModal('info')} />}
        trayNote={
          <Info iconSize={IconSize.TINY}>
            <FormattedMessage id="Premium.summary_info" />
          </Info>
        }
        price={plan?.priceWithDiscount}
        submitLabelId="Premium.submit_button_text"
        onSubmit={purchase.submit}
        isSubmitButtonDisabled={!plan || !purchase.isReady || !purchase.hasPaymentMethod}
        isSubmitButtonLoading={purchase.isBusy}
      >
        <PaymentSummaryItem labelId="Premium.summary_email_label" value={email} />
        {plan && <PlanRows plan={plan} onChangePeriod={() => setOpenModal('choice')} />}
      </PaymentSummary>
      <ModalsPremiumPlan type={PremiumModalType.INFO} isOpen={openModal === 'info'} onRequestClose={closeModal} />
      <ModalsPremiumPlan
        type={isTrialAvailable ? PremiumModalType.TRIAL : PremiumModalType.UPGRADE}
        isOpen={openModal === 'choice'}
        onRequestClose={closeModal}
        onSubmit={closeModal}
      />
    </>
  );
}

/**
 * The button is passed into the message as a value, so each translation decides where in the
 * sentence it stands.
 */
function PremiumDescription({ onLearnMore }: { onLearnMore: () => void }) {
  const buttonLearnMore = (
    <button type="button" className={styles.learnMore} onClick={onLearnMore}>
      <FormattedMessage id="Premium.button_learn_more" />
    </button>
  );
  return (
    <>
      <h3 className={styles.title}>
        <FormattedMessage id="Premium.heading_title" />
      </h3>
      <FormattedMessage id="Premium.heading_description" values={{ buttonLearnMore }} />
    </>
  );
}

/**
 * With a trial, the plan row names the trial period; otherwise it shows the monthly price times
 * the period, so a yearly plan at €4.99 a month starts with €4.99 x. The row with the saving
 * appears only if the plan has a price difference.
 */
function PlanRows({ plan, onChangePeriod }: { plan: FormattedPremiumPlan; onChangePeriod: () => void }) {
  const { formatMessage } = useIntl();
  const { month, trialAvailable, monthlyPrice, priceDifference, percentageSaved } = plan;
  const period = formatMessage({ id: 'Premium.summary_month' }, { month });
  // The trial depends on the length of the plan: a week for 1 month, a month for anything longer.
  // getPremiumModalTexts follows the same rule, and the two have to agree, or the dialog and the
  // summary would promise different trials.
  const trialPeriod = formatMessage({ id: month === 1 ? 'Premium.period_one_week' : 'Premium.period_one_month' });

  return (
    <>
      <PaymentSummaryItem labelId="Premium.summary_renewal_period" value={period} onClickAction={onChangePeriod} />
      <PaymentSummaryItem
        labelId="Premium.summary_plan_type_label"
        value={
          trialAvailable
            ? formatMessage({ id: 'Premium.free_trial_period' }, { period: trialPeriod })
            : `${monthlyPrice} x ${period}`
        }
        tooltip={<PremiumBillingTooltip plan={plan} />}
      />
      {priceDifference && (
        <PaymentSummaryItem
          labelId="Premium.summary_you_save"
          value={`${priceDifference} (${percentageSaved})`}
          isSaving
        />
      )}
    </>
  );
}

/**
 * Explains what will be billed. The struck-out price is left blank if the plan has none, and only
 * a plan of 1 month is described as billed monthly.
 */
function PremiumBillingTooltip({ plan }: { plan: FormattedPremiumPlan }) {
  const { formatMessage } = useIntl();
  // A plan whose priceInAdvantage is undefined falls back to its plain price. The default reads
  // price, so price has to stand before it in this pattern; the other way round, it would be used
  // before it is set and throw.
  const { month, trialAvailable, price, priceInAdvantage = price, priceInDisadvantage } = plan;
  return (
    <FormattedMessage
      id={trialAvailable ? 'Premium.summary_billing_tooltip_trial' : 'Premium.summary_billing_tooltip'}
      values={{
        priceInDisadvantage: priceInDisadvantage ? <s>{priceInDisadvantage}</s> : '',
        priceInAdvantage,
        billingPeriod: formatMessage({ id: `Premium.summary_billing_period_${month === 1 ? 'monthly' : 'annually'}` }),
      }}
    />
  );
}
