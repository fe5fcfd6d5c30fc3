/*
 * Lists the credit packs as radio buttons, with the choice held by the parent through
 * `selectedProductId` and `onSelect`. Packs and load status come from the store. The component
 * does not start the first load itself; it dispatches one only when the user retries after a
 * failure.
 */
import { FormattedMessage } from 'react-intl';
import { RadioGroup } from '#components/radio-group/RadioGroup.tsx';
import { loadCreditProductsWithPrices } from '#core/billing/credits/operations.ts';
import { selectCreditProductsWithPrices, selectCreditsStatuses } from '#core/billing/credits/selectors.ts';
import { useCurrencyFormatter } from '#core/billing/useCurrencyFormatter.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { Lozenge } from '#ui/lozenge/Lozenge.tsx';
import { LoadFailure } from '../plans/LoadFailure.tsx';
import { LoadingSkeletonList } from '../plans/LoadingSkeletonList.tsx';

type Props = { selectedProductId: string; onSelect: (productId: string) => void };

export function CreditPackList({ selectedProductId, onSelect }: Props) {
  const dispatch = useAppDispatch();
  const formatCurrency = useCurrencyFormatter();
  const packs = useAppSelector(selectCreditProductsWithPrices);
  // Only a failure is told apart by status. An empty list shows the skeletons whether the load is
  // idle, running or done without packs.
  const status = useAppSelector(selectCreditsStatuses).fetchProductsWithPrices;

  // Checked before the packs, so after a failed reload the failure replaces even packs that are
  // already known.
  if (status === RequestStatus.FAILED) return <LoadFailure onRetry={() => dispatch(loadCreditProductsWithPrices())} />;
  // The known packs stay while their prices load anew. The purchase page shows what is charged.
  if (packs.length === 0) return <LoadingSkeletonList hasLowFirstRow />;
  return (
    <RadioGroup>
      {packs.map((pack) => {
        // What the same credits would cost without the quantity discount. It is shown struck
        // through beside `price`, and left out when missing or 0.
        const fullPrice = pack.priceWithoutIncreasedQuantityDiscount;
        // A pack at 18 with a full price of 20 and a discount of 10 shows `-10%`, a struck 20 and
        // the price 18. A discount of 0 or none gives no lozenge, and `Boolean` keeps a bare 0
        // from being passed on as content.
        const discount = pack.discountPercentFromIncreasedQuantity;
        return (
          <RadioGroup.Item
            key={pack.productId}
            name="credits"
            checked={pack.productId === selectedProductId}
            onChange={() => onSelect(pack.productId)}
            label={
              <FormattedMessage
                id="Modals.PurchaseCredits.amount_of_credits"
                values={{ creditsAmount: pack.credits }}
              />
            }
            addOn={Boolean(discount) && <Lozenge colorScheme="green01" text={`-${discount}%`} />}
            description={fullPrice ? <s>{formatCurrency(fullPrice, pack.currencyCode)}</s> : undefined}
            price={formatCurrency(pack.price, pack.currencyCode)}
          />
        );
      })}
    </RadioGroup>
  );
}
