import { AnalyticsEvent } from '#core/analytics/events.ts';
import { API_ERROR_CODES } from '#core/http/errorCodes.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { translate } from '#core/intl.ts';
import { parsePhoneNumber } from '#core/phone/phoneNumbers.ts';
import { requestCallTransfer } from '#core/sip/callTransfer.ts';
import { redactCallSecrets } from '#core/sip/redactCallSecrets.ts';
import type { SipCall } from '#core/sip/types.ts';
import type { AppThunk } from '#core/store/types.ts';
import { AppBreadcrumb } from '#services/sentry/breadcrumbs.ts';
import { showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { TransferError, TransferType } from './transferTypes.ts';

type Transfer = { callData: SipCall; transferType: TransferType; phoneNumber: string };

/** Transfers a call to this number. It returns the failure, if any, for the dialog to show. */
export const startTransfer =
  ({ callData, transferType, phoneNumber }: Transfer): AppThunk<Promise<TransferError | undefined>> =>
  async (dispatch, _getState, { analyticsService, sentryService }) => {
    const parsedNumber = parsePhoneNumber(phoneNumber);
    if (!parsedNumber) return TransferError.INVALID_NUMBER;

    const variables = { sipCallTransactionId: callData.ids.transaction, transferType };
    try {
      await dispatch(
        requestCallTransfer({
          categoryId: callData.ids.categoryLocal,
          calleeNumber: parsedNumber.number,
          transferredCallId: callData.ids.callIdentifier,
          isWarmTransfer: transferType === TransferType.WARM,
        }),
      );
    } catch (error) {
      sentryService.addBreadcrumb({
        message: AppBreadcrumb.CALL_TRANSFER_REQUEST,
        data: {
          callData: redactCallSecrets(callData),
          selectedCallTransferType: transferType,
          selectedPhoneNumber: phoneNumber,
          parsedPhoneNumberObject: { ...parsedNumber },
        },
      });
      const { errorCode } = handleApiError({ error, showToast: false, reportToSentry: true });
      analyticsService.pushToDataLayer({
        event: AnalyticsEvent.CALL_TRANSFER_INITIATE_FAIL,
        variables: { ...variables, error_code: errorCode },
      });
      return errorCode === API_ERROR_CODES.CALLING.INVALID_CALLEE_NUMBER
        ? TransferError.INVALID_NUMBER
        : TransferError.GENERIC;
    }

    analyticsService.pushToDataLayer({ event: AnalyticsEvent.CALL_TRANSFER_INITIATE_SUCCESS, variables });
    // A warm transfer reports its success only when the user completes it.
    if (transferType === TransferType.COLD) {
      showSuccessToast({ message: translate('Modals.CallTransferring.success_notification') });
    }
  };
