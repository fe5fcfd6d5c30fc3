/*
 * Offers to mark the active thread as unread, provided that it holds a message from the other
 * side. Thread and messages both come from the store, so the component needs no props. A failed
 * request goes to the common error handler.
 */
import { IconName } from '#components/icon/IconName.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { selectActiveThreadMessages } from '#core/messages/selectors.ts';
import { markThreadUnread } from '#core/messages/threads/operations.ts';
import { selectActiveThreadId } from '#core/messages/threads/selectors.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { InfoTopBarActionsDropdownItem } from './InfoTopBarActionsDropdownItem.tsx';

export function InfoTopBarActionsDropdownMarkAsUnread() {
  const dispatch = useAppDispatch();
  const threadId = useAppSelector(selectActiveThreadId);
  // With only outgoing messages, or with none at all, `some` gives false and the component renders
  // nothing.
  const hasIncomingMessage = useAppSelector(selectActiveThreadMessages).some(({ incoming }) => incoming);

  return (
    hasIncomingMessage && (
      <InfoTopBarActionsDropdownItem
        iconName={IconName.MESSAGE_UNREAD}
        labelId="InfoTopBar.Actions.Dropdown.button_mark_as_unread"
        propTestId={testIds.infoTopBarActionsDropdownButtonMarkAsUnread}
        onClick={() => dispatch(markThreadUnread(threadId)).catch((error) => handleApiError({ error }))}
      />
    )
  );
}
