import { type CategoryStatistics, PlanStatus } from '../../categories/types.ts';
import {
  asBoolean,
  asId,
  asNumber,
  asText,
  asTime,
  listOf,
  oneOf,
  recordOf,
  required,
  withDefault,
} from '../../readers.ts';
import { asPositive } from '../purchase/priceReaders.ts';
import {
  AppProductType,
  type AvailableOffer,
  type DurationChangeResult,
  OfferStatus,
  ProductSource,
  type RenewalProduct,
  type UserOffer,
} from './types.ts';

export const readUserOffer = recordOf<UserOffer>({
  subscriptionId: required(asText),
  status: required(oneOf(OfferStatus)),
  source: required(oneOf(ProductSource)),
  expirationDate: required(asTime),
  planDuration: asPositive,
  nextPlanDuration: asPositive,
});

const readAvailableOffer = recordOf<AvailableOffer>({
  offerProductId: required(asId),
  appProductType: required(oneOf(AppProductType)),
  month: required(asPositive),
  trialAvailable: asBoolean,
  discountPercentage: asNumber,
});

export const readAvailableOffers = recordOf<{ offers: AvailableOffer[] }>({
  offers: required(listOf(readAvailableOffer)),
});

const readRenewalProduct = recordOf<RenewalProduct>({ productId: required(asId), month: required(asPositive) });

type NumberPlan = { productIds?: RenewalProduct[] };

export const readNumberPlans = recordOf<{ plans: NumberPlan[] }>({
  plans: required(listOf(recordOf<NumberPlan>({ productIds: listOf(readRenewalProduct) }))),
});

const readCategoryStatistics = recordOf<CategoryStatistics>({
  categoryId: required(asId),
  sms: asNumber,
  remainingSms: asNumber,
  calls: asNumber,
  remainingCalls: asNumber,
  date: asTime,
  unlimited: withDefault(asBoolean, false),
  planDuration: asPositive,
  nextPlanDuration: asPositive,
  planStatus: oneOf(PlanStatus),
});

export const readPlansStatistics = recordOf<{ planStatistics: CategoryStatistics[] }>({
  planStatistics: withDefault(listOf(readCategoryStatistics), []),
});

export const readDurationChangeResults = listOf(
  recordOf<DurationChangeResult>({
    subscriptionId: required(asId),
    // An error of an unexpected kind is still a refusal.
    error: (value) => (value ? String(value) : undefined),
  }),
);
