/*
 * Shows the button that lists the recipients of a group conversation, and holds the open state of
 * its dialog. The thread comes from the store, so no props are needed.
 */
import { useState } from 'react';
import { IconName } from '#components/icon/IconName.ts';
import { selectActiveThread } from '#core/messages/threads/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { ActionButton } from '../ActionButton.tsx';
import { ModalsRecipientInfo } from './ModalsRecipientInfo.tsx';

export function InfoTopBarActionsGroupRecipients() {
  const [isOpen, setIsOpen] = useState(false);
  // The dialog requires a thread and is left out while none is active; the button is shown
  // regardless.
  const thread = useAppSelector(selectActiveThread);

  return (
    <>
      <ActionButton
        iconName={IconName.PEOPLE}
        labelId="ModalRecipientsInfo.modal_title"
        testId={testIds.infoTopBarActionsButtonMessagesGroup}
        onClick={() => setIsOpen(true)}
      />
      {thread && <ModalsRecipientInfo isOpen={isOpen} thread={thread} onClose={() => setIsOpen(false)} />}
    </>
  );
}
