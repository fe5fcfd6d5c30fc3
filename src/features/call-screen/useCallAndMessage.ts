import { isCategoryExpired } from '#core/categories/availability.ts';
import type { Category } from '#core/categories/types.ts';
import { translate } from '#core/intl.ts';
import { ModalId } from '#core/modals/modalIds.ts';
import { showModal } from '#core/modals/modalStackStore.ts';
import { formatPhoneNumber, isNorthAmericanStyle, normalizePhoneNumber } from '#core/phone/phoneNumbers.ts';
import { getServiceContactInfo } from '#core/phone/serviceContacts.ts';
import { useDebouncedCallback } from '#core/useDebouncedCallback.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { useCategoryMessagingCapabilities } from '#features/numbers-and-purchases/useCategoryMessagingCapabilities.ts';
import { showWarningToast } from '#ui/toast/toastNotifications.ts';
import { usePlaceCall } from './usePlaceCall.ts';
import type { CallToPlace } from './useSIPCallMake.ts';

const CALL_DELAY_MS = 300;

type Options = Pick<CallToPlace, 'greeting' | 'metaData' | 'analyticsCTA'> & {
  /** The other party's number as it is stored; empty when there is none. */
  phoneNumber: string;
  /** The user's number to call and write from. */
  category?: Category;
  contactId?: string;
  analyticsHasContact?: boolean;
  /** Hides both actions when there is no category. */
  isCategoryRequired?: boolean;
  /** Runs in place of the dial pad when the number cannot be called as it is. */
  onInvalidCalleeNumber?: () => void;
};

/** Tells the user that their number sends no SMS. */
export const showLandlineWarning = () =>
  void showWarningToast({
    heading: translate('Notifications.LandlineNumbers.title'),
    message: translate('Notifications.LandlineNumbers.description'),
  });

/** Decides whether a number can be called and written to, and does both. The user is told of every failure. */
export function useCallAndMessage(options: Options) {
  const { phoneNumber, category, contactId, isCategoryRequired = false } = options;
  const { canUserMakeCalls, canUserSendSMS } = useUserCapabilities();
  const { placeCall, isCallDisabled } = usePlaceCall();
  const { canCategorySendSMS } = useCategoryMessagingCapabilities(category?.id);

  // It takes the options of the moment of the press: the screen may show another number when the delay ends.
  const placeCallAfterDelay = useDebouncedCallback((pressed: Options) => {
    const {
      phoneNumber,
      category,
      greeting,
      metaData,
      analyticsCTA,
      analyticsHasContact = false,
      onInvalidCalleeNumber,
    } = pressed;
    placeCall({
      phoneNumberRemote: isNorthAmericanStyle(phoneNumber) ? phoneNumber : `+${normalizePhoneNumber(phoneNumber)}`,
      category,
      greeting,
      metaData,
      analyticsCTA,
      analyticsHasContact,
      onInvalidCalleeNumber,
    });
  }, CALL_DELAY_MS);

  const sendMessage = () => {
    if (category && !canCategorySendSMS) showLandlineWarning();
    void showModal(ModalId.NEW_THREAD, {
      phoneNumbers: [{ phoneNumber: formatPhoneNumber(phoneNumber), contactId }],
      categoryId: category?.id,
    });
  };

  const isCategoryAllowed = category ? !isCategoryExpired(category) : !isCategoryRequired;
  const hasActions = isCategoryAllowed && !getServiceContactInfo({ phoneNumber }).isServiceContactNumber;
  const isCallVisible = hasActions && canUserMakeCalls;
  const isMessageVisible = hasActions && canUserSendSMS;

  return {
    canMakeCall: isCallVisible && phoneNumber !== '',
    canSendMessage: isMessageVisible && phoneNumber !== '',
    isCallVisible,
    isMessageVisible,
    isCallDisabled,
    makeCall: () => placeCallAfterDelay(options),
    /** Drops a call that still waits for its delay. */
    cancelCall: placeCallAfterDelay.cancel,
    sendMessage,
  };
}
