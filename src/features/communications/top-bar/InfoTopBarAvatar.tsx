/*
 * Draws the avatar of the top bar from three sources: the picture data derived from the contact,
 * the color of the category and the block state of the number in the store.
 */
import { AvatarCommon } from '#components/avatar/AvatarCommon.tsx';
import type { AvatarSize } from '#components/avatar/AvatarSize.ts';
import { getContactAvatar } from '#components/avatar/getContactAvatar.ts';
import type { Category } from '#core/categories/types.ts';
import { selectIsNumberBlocked } from '#core/contacts/privacy/selectors.ts';
import type { SimpleContact } from '#core/contacts/types.ts';
import type { Thread } from '#core/messages/threads/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';

type Props = {
  phoneNumberOrEmpty?: string;
  contact?: Pick<SimpleContact, 'firstName' | 'lastName' | 'imageUrl' | 'favorite' | 'blocked'>;
  category?: Category;
  /**
   * Both `false` and a missing thread give an avatar that is not a group's.
   */
  thread?: Thread | false;
  size?: AvatarSize;
  hasSpamIcon?: boolean;
};

export function InfoTopBarAvatar({ phoneNumberOrEmpty = '', contact, category, thread, size, hasSpamIcon }: Props) {
  // A missing number is looked up as an empty string. The blocked icon needs only one of two
  // reasons, so a blocked contact shows it even when this number is not blocked itself.
  const isNumberBlocked = useAppSelector(selectIsNumberBlocked(phoneNumberOrEmpty));
  return (
    <AvatarCommon
      {...getContactAvatar(contact)}
      backgroundColor={category?.color}
      size={size}
      isGroup={thread ? thread.group : false}
      hasBlockedIcon={isNumberBlocked || contact?.blocked}
      hasSpamIcon={hasSpamIcon}
    />
  );
}
