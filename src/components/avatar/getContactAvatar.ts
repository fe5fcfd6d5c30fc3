import { getContactFullName } from '#core/contacts/names.ts';
import type { SimpleContact } from '#core/contacts/types.ts';

/** Gives the props of `AvatarCommon` that come from a contact. */
export const getContactAvatar = (contact: SimpleContact | undefined) => ({
  imageSrc: contact?.imageUrl,
  fullName: getContactFullName(contact),
  hasStarIcon: contact?.favorite,
  hasBlockedIcon: contact?.blocked,
});
