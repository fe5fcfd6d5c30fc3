import { AppStore, type Receipt, type ReceiptSubscription, type ReceiptsData } from './types.ts';

export type ListedNumberReceipts = {
  virtualPhoneNumber: string;
  receipts?: Receipt[];
  subscription?: ReceiptSubscription;
};

/** The receipts as the service lists them: any part can be missing. */
export type ListedReceipts = {
  categories?: ListedNumberReceipts[];
  userOffer?: ReceiptsData['userOffer'];
  userCredits?: ReceiptsData['userCredits'];
};

const isNonAppStoreSubscription = (subscription?: ReceiptSubscription): subscription is ReceiptSubscription =>
  Boolean(subscription?.appStore) &&
  subscription?.appStore !== AppStore.APPLE &&
  subscription?.appStore !== AppStore.GOOGLE;

/** What was bought in a mobile app store has its receipts there. */
export const keepReceiptsOfCardPayments = ({
  categories = [],
  userOffer = {},
  userCredits = {},
}: ListedReceipts): ReceiptsData => ({
  categories: categories.flatMap(({ virtualPhoneNumber, receipts = [], subscription }) =>
    isNonAppStoreSubscription(subscription) ? [{ virtualPhoneNumber, receipts, subscription }] : [],
  ),
  userOffer: isNonAppStoreSubscription(userOffer.subscription)
    ? { subscription: userOffer.subscription, receipts: userOffer.receipts }
    : {},
  userCredits,
});
