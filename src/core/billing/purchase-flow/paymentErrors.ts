import { dismissToast, showErrorToast, toastNotifications } from '#ui/toast/toastNotifications.ts';
import { API_ERROR_CODES } from '../../http/errorCodes.ts';
import { isPaymentApiError } from '../../http/errors.ts';
import { type MessageId, translate } from '../../intl.ts';
import { isArray, isObject } from '../../values.ts';
import type { SubmissionError } from '../purchase/state.ts';

const { PAYMENTS } = API_ERROR_CODES;

/** The card provider's response codes for a declined payment. */
const PaymentDeclineCode = {
  VISA_TRANSACTION_NOT_SUPPORTED: '2005C',
  VISA_BLOCKED_BY_CARDHOLDER: '2009G',
  INSUFFICIENT_FUNDS: '20051',
  INVALID_PAYMENT: '20012',
  TRANSACTION_SUSPECTED_FRAUD: '20059',
  RESPONSE_TIMEOUT: '20068',
  RESTRICTED_CARD: '20062',
  SECURITY_VIOLATION: '20063',
  WITHDRAWAL_LIMIT_EXCEEDED: '20061',
  MASTERCARD_ACCOUNT_NOT_ACTIVATED: '20072',
  CARD_NOT_PROPERLY_UNBLOCKED: '20078',
  MASTERCARD_CLOSED_ACCOUNT: '30046',
  RISK_TRANSACTION_BLOCKED_BY_OUR_SYSTEM: '40101',
} as const;

const ID = 'Purchase.Notifications.error_description';

const DECLINE_CODE_MESSAGE_IDS = new Map<unknown, MessageId>([
  [PaymentDeclineCode.VISA_TRANSACTION_NOT_SUPPORTED, `${ID}_visa_transaction_not_supported`],
  [PaymentDeclineCode.VISA_BLOCKED_BY_CARDHOLDER, `${ID}_visa_blocked_by_cardholder`],
  [PaymentDeclineCode.INSUFFICIENT_FUNDS, `${ID}_pd_insufficient_funds`],
  [PaymentDeclineCode.INVALID_PAYMENT, `${ID}_pd_invalid_payment`],
  [PaymentDeclineCode.TRANSACTION_SUSPECTED_FRAUD, `${ID}_pd_transaction_suspected_fraud`],
  [PaymentDeclineCode.RESPONSE_TIMEOUT, `${ID}_pd_response_timeout`],
  [PaymentDeclineCode.RESTRICTED_CARD, `${ID}_pd_restricted_card`],
  [PaymentDeclineCode.SECURITY_VIOLATION, `${ID}_pd_security_violation`],
  [PaymentDeclineCode.WITHDRAWAL_LIMIT_EXCEEDED, `${ID}_pd_withdrawal_limit_exceeded`],
  [PaymentDeclineCode.MASTERCARD_ACCOUNT_NOT_ACTIVATED, `${ID}_mastercard_account_not_activated`],
  [PaymentDeclineCode.CARD_NOT_PROPERLY_UNBLOCKED, `${ID}_pd_card_not_properly_unblocked`],
  [PaymentDeclineCode.MASTERCARD_CLOSED_ACCOUNT, `${ID}_mastercard_closed_account`],
  [PaymentDeclineCode.RISK_TRANSACTION_BLOCKED_BY_OUR_SYSTEM, `${ID}_pd_transaction_blocked_by_our_system`],
]);

const PAYMENT_ERROR_MESSAGE_IDS = new Map<string, MessageId>([
  [PAYMENTS.PAYMENT_FAILED, `${ID}_payment_failed`],
  [PAYMENTS.PAYMENT_METHOD_EXPIRED, `${ID}_payment_method_expired`],
  [PAYMENTS.PAYMENT_PENDING, `${ID}_payment_pending`],
  [PAYMENTS.PAYMENT_BUYER_COUNTRY_MISMATCH, `${ID}_buyer_country_mismatch`],
]);

function getPaymentErrorMessageId({ errorCode, additionalInfo }: SubmissionError): MessageId {
  const responseCode = additionalInfo?.paymentResponseCode;
  if (errorCode === PAYMENTS.PAYMENT_DECLINED && responseCode) {
    return DECLINE_CODE_MESSAGE_IDS.get(responseCode) ?? `${ID}_payment_declined`;
  }
  return PAYMENT_ERROR_MESSAGE_IDS.get(errorCode) ?? `${ID}_general`;
}

export const getPaymentErrorMessage = (error: SubmissionError): string =>
  translate(getPaymentErrorMessageId(error), {
    codePaymentResponse: String(error.additionalInfo?.paymentResponseCode ?? error.errorCode),
  });

/** Gives the country of a card that was refused because another price holds there. */
export function getMismatchCardCountry({ errorCode, additionalInfo }: SubmissionError): string | undefined {
  const countries = additionalInfo?.creditCardCountryIsoCodeList;
  const isMismatch = errorCode === PAYMENTS.PAYMENT_BUYER_COUNTRY_MISMATCH && isArray(countries);
  return isMismatch && typeof countries[0] === 'string' ? countries[0] : undefined;
}

export const isBuyerCountryMismatchError = (error: SubmissionError) => Boolean(getMismatchCardCountry(error));

/** Gives the refusal if the failure has one of the service's payment codes. */
export function readPaymentRefusal(error: unknown): SubmissionError | undefined {
  if (!isPaymentApiError(error) || !Object.values<string>(PAYMENTS).includes(error.code)) return undefined;
  return { errorCode: error.code, additionalInfo: error.additionalInfo };
}

/** The failure of a purchase whose money may be gone all the same. The user must not be told to try again at once. */
export const PAYMENT_PENDING = { code: PAYMENTS.PAYMENT_PENDING };
export const isPaymentPending = (error: unknown): boolean => isObject(error) && error.code === PAYMENTS.PAYMENT_PENDING;

const TOAST_ID_PREFIX = 'payment-error-';

export function dismissPaymentErrorToast(): void {
  for (const { id } of toastNotifications.getState().toasts) {
    if (id.startsWith(TOAST_ID_PREFIX)) dismissToast(id);
  }
}

/** The toast stays until the user closes it or pays again. Without an error it has the general message. */
export function showPaymentErrorToast(error: SubmissionError = { errorCode: '' }): void {
  showErrorToast({
    id: `${TOAST_ID_PREFIX}${crypto.randomUUID()}`,
    heading: translate('Purchase.Notifications.error_title'),
    message: getPaymentErrorMessage(error),
    duration: Number.POSITIVE_INFINITY,
    closable: true,
  });
}
