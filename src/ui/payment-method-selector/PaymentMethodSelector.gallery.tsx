/*
 * Shows the selector with one method in each of three states: chosen with content below it, free,
 * and disabled with a reason. The choice is fixed, as no state is held here; `readOnly` tells
 * React that `checked` without a change handler is intended.
 */
import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { PaymentMethodSelector } from './PaymentMethodSelector.tsx';

const PaymentMethodSelectorGallery = () => (
  <GalleryRow label="Chosen, free and disabled">
    <PaymentMethodSelector aria-label="Payment method" style={{ width: 520 }}>
      <PaymentMethodSelector.CreditCard label="Card" checked readOnly>
        The saved card stands here.
      </PaymentMethodSelector.CreditCard>
      <PaymentMethodSelector.GooglePay label="Google Pay" />
      <PaymentMethodSelector.ApplePay label="Apple Pay" disabled disabledText="Not available on this device" />
    </PaymentMethodSelector>
  </GalleryRow>
);

export default { title: 'PaymentMethodSelector', render: PaymentMethodSelectorGallery } satisfies GallerySection;
