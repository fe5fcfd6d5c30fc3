/*
 * Shows the price of a text message and of calls to mobiles and landlines, and how far the user's
 * credits reach at each price. The status decides between a failure with a retry, one skeleton per
 * row, and the real rows. Rates and balance are read from the store, where they are loaded by
 * other components.
 */
import { FormattedMessage, FormattedNumber } from 'react-intl';
import { glyphs } from '#components/icon/glyphs.ts';
import { LoadingSkeleton } from '#components/loading-skeleton/LoadingSkeleton.tsx';
import { truncateDecimals } from '#core/billing/amounts.ts';
import { selectBillingRates, selectCreditsAmount, selectCreditsStatuses } from '#core/billing/credits/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { LoadFailure } from '../plans/LoadFailure.tsx';
import styles from './CreditsCalculatorResults.module.css';

/**
 * `type` picks the rate, `title` and `unit` complete the message ids. `as const` keeps them as
 * literal types, so a lookup such as `rates[row.type]` is checked against the exact names.
 */
const ROWS = [
  { type: 'sms', title: 'sms', unit: 'sms', Icon: glyphs.MESSAGE },
  { type: 'mobile', title: 'calls_mobile', unit: 'calls', Icon: glyphs.SMARTPHONE },
  { type: 'landline', title: 'calls_landline', unit: 'calls', Icon: glyphs.CALL },
] as const;

export function CreditsCalculatorResults({ onRetry }: { onRetry: () => void }) {
  // Idle counts as not ready, just like loading, so skeletons appear even before the first request
  // has begun and old rates are not shown for a new pair.
  const status = useAppSelector(selectCreditsStatuses).fetchBillingRates;
  const rates = useAppSelector(selectBillingRates);
  // Null means that the balance is not known. The rows then still show their prices but leave out
  // the total.
  const creditsAmount = useAppSelector(selectCreditsAmount);

  if (status === RequestStatus.FAILED) return <LoadFailure className={styles.failure} onRetry={onRetry} />;
  return (
    <div className={styles.root} aria-busy={status !== RequestStatus.SUCCEEDED}>
      {ROWS.map((row) =>
        status === RequestStatus.SUCCEEDED ? (
          <CreditsCalculatorResultsRow key={row.type} row={row} price={rates[row.type]} creditsAmount={creditsAmount} />
        ) : (
          <LoadingSkeleton key={row.type} className={styles.skeleton} />
        ),
      )}
    </div>
  );
}

type RowProps = { row: (typeof ROWS)[number]; price: number | undefined; creditsAmount: number | null };

function CreditsCalculatorResultsRow({ row: { title, unit, Icon }, price, creditsAmount }: RowProps) {
  // A missing rate drops the whole row, which differs from a rate of 0, shown as free.
  if (price === undefined) return null;
  // Besides choosing the "free" text, this guards the division below against a price of 0. With 10
  // credits and a price of 0.03, the quotient is 333.33, and `truncateDecimals` is asked for 0
  // decimals, as a part of a message or unit is of no use. A balance of 0 is still shown, as a
  // total of 0.
  const isPaid = price > 0;
  // The formatted price is nested as a value into the message for the unit, so translations can
  // place it freely. Up to six decimals are kept because a single unit can cost a small fraction
  // of a credit.
  const value = (
    <FormattedMessage
      id={`Modals.CreditsOverview.results_price_${isPaid ? 'value' : 'value_free'}`}
      values={{ value: <FormattedNumber value={price} maximumFractionDigits={6} /> }}
    />
  );

  return (
    <div className={styles.row}>
      <Icon className={styles.icon} />
      <span className={styles.title}>
        <FormattedMessage id={`Modals.CreditsOverview.results_title_${title}`} />
      </span>
      <span className={styles.price}>
        <FormattedMessage id={`Modals.CreditsOverview.results_price_${unit}`} values={{ value }} />
      </span>
      {isPaid && creditsAmount !== null && (
        <>
          <span className={styles.subtitle}>
            <FormattedMessage id="Modals.CreditsOverview.results_subtitle" />
          </span>
          <span className={styles.total}>
            <FormattedMessage
              id={`Modals.CreditsOverview.results_total_${unit}`}
              values={{ value: truncateDecimals(creditsAmount / price, 0) }}
            />
          </span>
        </>
      )}
    </div>
  );
}
