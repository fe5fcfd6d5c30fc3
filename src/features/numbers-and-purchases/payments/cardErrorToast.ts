import { translate } from '#core/intl.ts';
import { showErrorToast } from '#ui/toast/toastNotifications.ts';

export const ADD_CARD_ERROR_ID = 'Purchase.Notifications.error_description_add_credit_card';

/** Without a message, the toast asks the user to check the card's details. */
export const showCardErrorToast = (message = translate(ADD_CARD_ERROR_ID)) =>
  showErrorToast({ heading: translate('Notifications.Toast.title_error'), message });
