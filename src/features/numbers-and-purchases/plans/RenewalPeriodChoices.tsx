/*
 * Offers the renewal periods of a plan as radio items, each with its total price, its price per
 * month and its saving. The plans go through computePlanPricePeriods as one list, and only the
 * result is turned round for display. The choice itself stays with the parent, which gets the
 * months through onSelect and hands them back as selectedPeriod.
 */
import { useId } from 'react';
import { FormattedMessage } from 'react-intl';
import { RadioGroup } from '#components/radio-group/RadioGroup.tsx';
import { computePlanPricePeriods } from '#core/billing/plans-and-offers/planComparison.ts';
import type { RenewalPlan } from '#core/billing/plans-and-offers/types.ts';
import { useCurrencyFormatter } from '#core/billing/useCurrencyFormatter.ts';
import { Lozenge } from '#ui/lozenge/Lozenge.tsx';

type Props = {
  /** Shortest first; they are shown the other way round. */
  plans: RenewalPlan[];
  /** In months. */
  selectedPeriod: number | undefined;
  /**
   * Gets the period of the clicked item, the same number that selectedPeriod is compared with.
   */
  onSelect: (months: number) => void;
};

/**
 * The input order matters to the caller's contract, so the reversal comes after the computation,
 * and toReversed makes a new array instead of changing the computed one. A saving of 29 shows as
 * -29%, while 0 shows no badge. A period of 1 has a description of its own.
 */
export function RenewalPeriodChoices({ plans, selectedPeriod, onSelect }: Props) {
  const name = useId();
  const formatCurrency = useCurrencyFormatter();

  return (
    <RadioGroup>
      {computePlanPricePeriods(plans)
        .toReversed()
        .map(({ period, price, pricePerMonth, savings, currencyCode }) => (
          <RadioGroup.Item
            key={period}
            name={name}
            checked={period === selectedPeriod}
            onChange={() => onSelect(period)}
            label={<FormattedMessage id="RenewalPeriod.period" values={{ period }} />}
            addOn={savings > 0 && <Lozenge colorScheme="green01" text={`-${savings}%`} />}
            description={
              <FormattedMessage
                id={`Modals.RenewalPeriod.SelectionItem.${period === 1 ? 'description_one_month' : 'description'}`}
                values={{ price: formatCurrency(price, currencyCode) }}
              />
            }
            price={
              <FormattedMessage
                id="Modals.RenewalPeriod.SelectionItem.price"
                values={{ price: formatCurrency(pricePerMonth, currencyCode) }}
              />
            }
          />
        ))}
    </RadioGroup>
  );
}
