/*
 * Places the payment methods beside a summary that comes in ready-made, so the layout does not
 * depend on what is sold. While the purchase is busy, both halves sit in disabled fieldsets. The
 * browser then disables the form controls inside them, and neither the method nor the order can be
 * changed through those.
 */
import type { ReactNode } from 'react';
import styles from './LayoutPurchase.module.css';
import { PaymentMethodSelection } from './methods/PaymentMethodSelection.tsx';
import type { Purchase } from './usePurchase.ts';

type Props = { purchase: Purchase; summary: ReactNode };

/** Shows the ways to pay beside the summary of what is bought. */
export function LayoutPurchase({ purchase: { route, isBusy, isGooglePayAvailable }, summary }: Props) {
  return (
    <div className={styles.layout}>
      <div className={styles.content}>
        <fieldset className={styles.methods} disabled={isBusy}>
          <PaymentMethodSelection isGooglePayAvailable={isGooglePayAvailable} routeCreditCardCallback={route} />
        </fieldset>
      </div>
      <fieldset className={styles.summary} disabled={isBusy}>
        {summary}
      </fieldset>
    </div>
  );
}
