import { useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { useIntl } from 'react-intl';
import { DropdownCommon } from '#components/dropdowns/DropdownCommon.tsx';
import { DropdownIconOption } from '#components/dropdowns/DropdownIconOption.tsx';
import { isIconName } from '#components/dropdowns/isIconName.ts';
import { useDropdownPopover } from '#components/dropdowns/useDropdownPopover.ts';
import { IconName } from '#components/icon/IconName.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { removeMessages } from '#core/messages/operations.ts';
import { resendMessage } from '#core/messages/sending.ts';
import { type Message, MessageType } from '#core/messages/types.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { useEvent } from '#core/useEvent.ts';

/** One menu serves all bubbles of a conversation, which can be thousands. */
export function useMessageMenu(threadId: string) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const dropdownRef = useRef<HTMLUListElement>(null);
  const buttonRef = useRef<HTMLElement>(null);
  const [message, setMessage] = useState<Message>();
  const { popoverStyles, isDropdownOpen, openDropdown, closeDropdown } = useDropdownPopover({ dropdownRef, buttonRef });
  const menuMessageId = isDropdownOpen ? message?.id : undefined;

  const toggleMenu = useEvent((chosen: Message, button: HTMLElement) => {
    if (chosen.id === menuMessageId) return closeDropdown();
    buttonRef.current = button;
    // The menu's rows must be rendered before it opens.
    flushSync(() => setMessage(chosen));
    openDropdown();
  });

  const act = (action: string) => {
    if (!message || !isDropdownOpen) return;
    closeDropdown();
    const operation =
      action === IconName.REFRESH ? resendMessage(message.id, threadId) : removeMessages([message.id], threadId);
    dispatch(operation).catch((error) => handleApiError({ error }));
  };

  // The body of a picture or a sound is its address, which must not go out as a text.
  const canResend = message?.failedToSend && message.type === MessageType.TEXT;
  const menu = (
    <DropdownCommon
      ref={dropdownRef}
      style={popoverStyles}
      isOpen={isDropdownOpen}
      aria-label={formatMessage({ id: 'Messages.actions' })}
      options={[
        ...(canResend ? [{ value: IconName.REFRESH, label: formatMessage({ id: 'Messages.try_again' }) }] : []),
        { value: IconName.DELETE, label: formatMessage({ id: 'Messages.delete' }) },
      ]}
      renderOption={({ label, value }) => isIconName(value) && <DropdownIconOption label={label} value={value} />}
      onSelect={act}
    />
  );

  return { menu, menuMessageId, toggleMenu };
}
