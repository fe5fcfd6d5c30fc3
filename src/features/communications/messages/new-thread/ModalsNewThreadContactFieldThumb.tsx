import { useIntl } from 'react-intl';
import { AvatarCommon } from '#components/avatar/AvatarCommon.tsx';
import { AvatarSize } from '#components/avatar/AvatarSize.ts';
import { getContactFullName } from '#core/contacts/names.ts';
import type { Recipient } from '#core/messages/new-thread/types.ts';
import { RemovableChip } from '../composer/RemovableChip.tsx';

type Props = { recipient: Recipient; isDisabled: boolean; onRemove: (id: string) => void };

export function ModalsNewThreadContactFieldThumb({ recipient, isDisabled, onRemove }: Props) {
  const { formatMessage } = useIntl();
  const { id, label, isValid, contact, category } = recipient;
  const avatar = contact && (
    <AvatarCommon
      size={AvatarSize.TINY}
      fullName={getContactFullName(contact)}
      imageSrc={contact.imageUrl}
      backgroundColor={category?.color}
    />
  );
  return (
    <RemovableChip
      icon={avatar}
      label={label}
      removeLabel={formatMessage({ id: 'ModalNewThread.remove_recipient' }, { recipient: label })}
      isValid={isValid}
      isDisabled={isDisabled}
      onRemove={() => onRemove(id)}
    />
  );
}
