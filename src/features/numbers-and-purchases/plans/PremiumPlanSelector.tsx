/*
 * Draws one radio item per premium plan and reports the length in months of the one picked. The
 * parent owns the selection: nothing is stored here, so a click changes the checked item only once
 * a new selectedPeriod comes in. The savings badge and the struck-out price appear only for plans
 * that carry those values.
 */
import { useId } from 'react';
import { FormattedMessage } from 'react-intl';
import { RadioGroup } from '#components/radio-group/RadioGroup.tsx';
import type { FormattedPremiumPlan } from '#core/billing/plans-and-offers/useFormattedPremiumPlans.ts';
import { Lozenge } from '#ui/lozenge/Lozenge.tsx';
import styles from './PremiumPlanSelector.module.css';

type Props = { plans: FormattedPremiumPlan[]; selectedPeriod: number; setSelectedPeriod: (months: number) => void };

export function PremiumPlanSelector({ plans, selectedPeriod, setSelectedPeriod }: Props) {
  // One name shared by all items makes them a single radio group, and useId keeps that group apart
  // from others on the same page.
  const name = useId();
  return (
    <div className={styles.plans}>
      {plans.map((plan) => {
        // Only 12 months counts as yearly; every other length takes the monthly texts.
        const period = plan.month === 12 ? 'yearly' : 'monthly';
        return (
          <RadioGroup.Item
            key={plan.productId}
            name={name}
            checked={plan.month === selectedPeriod}
            onChange={() => setSelectedPeriod(plan.month)}
            label={<FormattedMessage id={`ModalPremiumPlan.Plans.${period}`} />}
            addOn={plan.percentageSaved && <Lozenge colorScheme="green01" text={plan.percentageSaved} />}
            description={
              plan.hasPriceAdvantage && (
                <>
                  <s>{plan.priceInDisadvantage}</s>{' '}
                  <FormattedMessage
                    id={`ModalPremiumPlan.Plans.${period}_price`}
                    values={{ price: plan.priceInAdvantage }}
                  />
                </>
              )
            }
            price={<FormattedMessage id="ModalPremiumPlan.Plans.monthly_price" values={{ price: plan.monthlyPrice }} />}
          />
        );
      })}
    </div>
  );
}
