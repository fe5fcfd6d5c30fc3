/*
 * Maps a stored card to the props of the general CreditCard component, adding the translated badge
 * texts and a look that depends on the user. Both badge texts are handed over at once, so
 * CreditCard picks what to show.
 */
import type { ComponentProps } from 'react';
import { useIntl } from 'react-intl';
import type { CreditCardInfo } from '#core/billing/credit-cards/types.ts';
import { padTwoDigits } from '#core/text.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { CreditCard } from '#ui/credit-card/CreditCard.tsx';

/**
 * Only these three display props are left to the caller; the rest is derived from the card and the
 * user.
 */
type Props = { card: CreditCardInfo } & Pick<ComponentProps<typeof CreditCard>, 'size' | 'isSelected' | 'actions'>;

export function SavedCreditCard({ card, ...others }: Props) {
  const { formatMessage } = useIntl();
  const { isUserB2B } = useUserCapabilities();
  return (
    <CreditCard
      {...others}
      cardType={card.brand}
      last4={card.last4}
      expiry={{ month: padTwoDigits(card.expiryMonth), year: padTwoDigits(card.expiryYear) }}
      texts={{
        default: formatMessage({ id: 'Purchase.CreditCard.badge_default' }),
        expired: formatMessage({ id: 'Purchase.CreditCard.badge_expired' }),
      }}
      variant={isUserB2B ? 'variant02' : 'variant01'}
      showDefaultCardLozenge
      isDefault={card.default}
      walletType={card.wallet}
    />
  );
}
