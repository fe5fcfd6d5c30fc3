import { useIntl } from 'react-intl';
import { ButtonDashboardRound } from '#components/buttons/ButtonDashboardRound.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { isCategoryExpired } from '#core/categories/availability.ts';
import type { Category } from '#core/categories/types.ts';
import { ModalId } from '#core/modals/modalIds.ts';
import { showModal } from '#core/modals/modalStackStore.ts';
import { parsePhoneNumber } from '#core/phone/phoneNumbers.ts';
import { CallCTA } from '#core/sip/types.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { usePlaceCall } from '#features/call-screen/usePlaceCall.ts';

type Props = {
  phoneNumber: string;
  contactId: string;
  /** The user's number to which the contact belongs. */
  category?: Category;
};

/** The buttons that call one of a contact's numbers, and write to it. */
export function ContactPhoneActions({ phoneNumber, contactId, category }: Props) {
  const { formatMessage } = useIntl();
  const { canUserMakeCalls, canUserSendSMS } = useUserCapabilities();
  const { placeCall, isCallDisabled } = usePlaceCall();
  if (isCategoryExpired(category)) return null;

  // An extension can only be keyed in once somebody has answered.
  const dialledNumber = parsePhoneNumber(phoneNumber)?.number ?? phoneNumber;
  const call = () =>
    placeCall({
      phoneNumberRemote: dialledNumber,
      category,
      analyticsCTA: CallCTA.CTA_CONTACTS,
      analyticsHasContact: true,
    });
  return (
    <>
      {canUserMakeCalls && (
        <ButtonDashboardRound
          iconName={IconName.CALL}
          aria-label={formatMessage({ id: 'ContactInfo.button_call' }, { phoneNumber })}
          isDisabled={isCallDisabled}
          onClick={call}
        />
      )}
      {canUserSendSMS && (
        <ButtonDashboardRound
          iconName={IconName.MESSAGE}
          aria-label={formatMessage({ id: 'ContactInfo.button_message' }, { phoneNumber })}
          onClick={() =>
            void showModal(ModalId.NEW_THREAD, { phoneNumbers: [{ phoneNumber: dialledNumber, contactId }] })
          }
        />
      )}
    </>
  );
}
