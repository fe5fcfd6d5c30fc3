import {
  asBoolean,
  asId,
  asNumber,
  asText,
  fieldOf,
  listOf,
  oneOf,
  type Reader,
  recordOf,
  required,
  withDefault,
} from '../../readers.ts';
import { isObject } from '../../values.ts';
import { type CreditCardInfo, PaymentMethodType } from '../credit-cards/types.ts';

const readCreditCard = recordOf<CreditCardInfo>({
  methodId: required(asId),
  brand: required(asText),
  last4: required(asText),
  expiryMonth: required(asNumber),
  expiryYear: required(asNumber),
  default: withDefault(asBoolean, false),
  created: withDefault(asText, ''),
  wallet: oneOf(PaymentMethodType),
});

export const readCreditCards = fieldOf('creditCards', listOf(readCreditCard));

export const readPaymentSession = recordOf<{ id: string; token: string; secret: string }>({
  id: required(asId),
  token: required(asId),
  secret: required(asId),
});

/** No address means that the card is saved already, so a damaged answer must not pass for one without an address. */
export const readConfirmationUrl: Reader<string> = (answer) =>
  isObject(answer) ? asText(answer.redirectConfirmationURL ?? '') : undefined;

/** Reads the product ids of each plan. */
export const readPlanProductIds = fieldOf(
  'plans',
  listOf((plan) => fieldOf('productIds', listOf(fieldOf('productId', asId)))(plan) ?? []),
);
