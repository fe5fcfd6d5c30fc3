/*
 * Shows the send button and its loading state. It knows nothing of the message, so the checks
 * before sending belong to the callback.
 */
import type { Ref } from 'react';
import { useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconButton } from '#ui/button/IconButton.tsx';

/**
 * Being disabled and sending are separate, so the owner can show progress without deciding here
 * why sending is barred.
 */
type Props = { isDisabled: boolean; isSending: boolean; onSend: () => void; ref?: Ref<HTMLButtonElement> };

export function SMSButtonSend({ isDisabled, isSending, onSend, ref }: Props) {
  const { formatMessage } = useIntl();
  return (
    <IconButton
      ref={ref}
      variant="solid"
      aria-label={formatMessage({ id: 'MessageForm.send' })}
      disabled={isDisabled}
      loading={isSending}
      onClick={onSend}
    >
      <IconCommon name={IconName.SEND} />
    </IconButton>
  );
}
