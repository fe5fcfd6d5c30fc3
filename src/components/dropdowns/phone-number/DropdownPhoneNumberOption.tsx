/*
 * Draws one suggested phone number as a row with avatar, name and number. The number is shown in
 * international form, or as it came if it cannot be parsed. A click passes on the original
 * `phoneNumber`, not the formatted text, along with the contact's id if there is one.
 */
import type { ContactPhoneOption } from '#core/contacts/labels.ts';
import { parsePhoneNumber } from '#core/phone/phoneNumbers.ts';
import { SelectItem } from '#ui/dropdown/SelectItem.tsx';
import { AvatarCommon } from '../../avatar/AvatarCommon.tsx';
import { AvatarSize } from '../../avatar/AvatarSize.ts';
import { NameAndNumber } from '../../name-and-number/NameAndNumber.tsx';

type Props = ContactPhoneOption & { onClick: (phoneNumber: string, contactId?: string) => void };

export const DropdownPhoneNumberOption = ({ avatarProps, contactId, contactFullName, phoneNumber, onClick }: Props) => (
  <SelectItem
    id={contactId ?? ''}
    role="option"
    aria-selected={false}
    leftElement={<AvatarCommon {...avatarProps} size={AvatarSize.SMALL} />}
    onClick={() => onClick(phoneNumber, contactId)}
  >
    <NameAndNumber
      name={contactFullName}
      number={parsePhoneNumber(phoneNumber)?.formatInternational() ?? phoneNumber}
    />
  </SelectItem>
);
