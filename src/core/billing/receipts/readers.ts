/*
 * Turns an untyped answer into `ListedReceipts` by composing small field readers. The receipt and
 * subscription readers are shared by the parts that carry them.
 */
import { asId, asNumber, asText, asTime, listOf, oneOf, type Reader, recordOf, required } from '../../readers.ts';
import { isHttpUrl } from '../../webAddress.ts';
import { OfferStatus } from '../plans-and-offers/types.ts';
import type { ListedNumberReceipts, ListedReceipts } from './cardPayments.ts';
import type { Receipt, ReceiptSubscription, ReceiptsData } from './types.ts';

const asWebAddress: Reader<string> = (value) => (typeof value === 'string' && isHttpUrl(value) ? value : undefined);

/**
 * The invoice number is the one field a receipt cannot lack; without it the entry leaves the list.
 */
const receipts = listOf(
  recordOf<Receipt>({
    invoiceNumber: required(asId),
    paymentMadeAt: asTime,
    price: asNumber,
    currencyCode: asId,
    presignedUrl: asWebAddress,
  }),
);

/**
 * The seller is read as free text, not matched against `AppStore`, so a seller outside that list
 * still reaches the filter for card payments.
 */
const subscription = recordOf<ReceiptSubscription>({
  appStore: asText,
  status: oneOf(OfferStatus),
  renewalPrice: asNumber,
  currencyCode: asId,
  subscriptionExpirationDate: asTime,
});

export const readListedReceipts = recordOf<ListedReceipts>({
  categories: listOf(recordOf<ListedNumberReceipts>({ virtualPhoneNumber: required(asId), receipts, subscription })),
  userOffer: recordOf<ReceiptsData['userOffer']>({ receipts, subscription }),
  userCredits: recordOf<ReceiptsData['userCredits']>({ receipts }),
});
