import { getContactFullName } from '../../contacts/names.ts';
import { selectContactByPhoneNumber } from '../../contacts/selectors.ts';
import type { SimpleContact } from '../../contacts/types.ts';
import { generateRandomId } from '../../ids.ts';
import { translate } from '../../intl.ts';
import { formatPhoneNumber } from '../../phone/phoneNumbers.ts';
import type { AppThunk } from '../../store/types.ts';
import { addBrowserNotification } from './state.ts';
import { BrowserNotificationType } from './types.ts';

type NotificationSource = { sourcePhoneNumber: string; body?: string };

const getNotificationSenderName = ({
  sourcePhoneNumber,
  contact,
}: {
  sourcePhoneNumber: string;
  contact?: SimpleContact;
}) =>
  getContactFullName(contact) ||
  formatPhoneNumber(sourcePhoneNumber) ||
  translate('App.clir_calling_line_identification_restriction');

/** Hands a notification to the component that shows them on the desktop. */
const queueBrowserNotification =
  ({ type, sourcePhoneNumber, body = '' }: NotificationSource & { type: BrowserNotificationType }): AppThunk =>
  (dispatch, getState) => {
    const contact = selectContactByPhoneNumber(sourcePhoneNumber)(getState());
    const contactNameOrNumber = getNotificationSenderName({ sourcePhoneNumber, contact });
    dispatch(addBrowserNotification({ id: generateRandomId(), type, contactNameOrNumber, body }));
  };

export const addCallNotification = ({ sourcePhoneNumber }: NotificationSource) =>
  queueBrowserNotification({ type: BrowserNotificationType.CALLS, sourcePhoneNumber });
export const addMessageNotification = ({ sourcePhoneNumber, body }: NotificationSource) =>
  queueBrowserNotification({ type: BrowserNotificationType.MESSAGES, sourcePhoneNumber, body });
export const addVoicemailNotification = ({ sourcePhoneNumber }: NotificationSource) =>
  queueBrowserNotification({ type: BrowserNotificationType.VOICEMAILS, sourcePhoneNumber });
