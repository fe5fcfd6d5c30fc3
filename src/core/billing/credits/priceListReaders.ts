import { asId, asNumber, listOf, oneOf, recordOf, required } from '../../readers.ts';
import { asPositive } from '../purchase/priceReaders.ts';
import type { BillingRate, CreditPack } from './types.ts';

export const readBillingRates = listOf(
  recordOf<BillingRate>({
    type: required(oneOf(['SMS_MOBILE', 'CALL_MOBILE', 'CALL_LANDLINE'])),
    setupPrice: asNumber,
    pricePerUnit: asNumber,
  }),
);

export const readCreditPacks = recordOf<{ productCredits?: CreditPack[] }>({
  productCredits: listOf(recordOf<CreditPack>({ productId: required(asId), credits: required(asPositive) })),
});
