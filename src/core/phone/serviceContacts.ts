import { SERVICE_CONTACTS } from '../settings.ts';
import { normalizePhoneNumber } from './phoneNumbers.ts';

type ServiceContactInfo = { isServiceContactNumber: boolean; serviceContactDisplayName?: string };

/** Whether the service itself is behind the number, and the name to show for it. */
export function getServiceContactInfo({ phoneNumber }: { phoneNumber: string }): ServiceContactInfo {
  const normalNumber = normalizePhoneNumber(phoneNumber);
  const group = SERVICE_CONTACTS.findLast(({ PHONE_NUMBERS }) => PHONE_NUMBERS.includes(normalNumber));
  return { isServiceContactNumber: group !== undefined, serviceContactDisplayName: group?.DISPLAY_NAME };
}
