import { getThreadRemoteNumbers } from '#core/messages/threads/participants.ts';
import { selectThreadCategory, selectThreadContact } from '#core/messages/threads/selectors.ts';
import type { ThreadWithDisplayName } from '#core/messages/threads/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { InfoTopBarActions } from '../../top-bar/InfoTopBarActions.tsx';
import { InfoTopBarAvatar } from '../../top-bar/InfoTopBarAvatar.tsx';
import { InfoTopBarContent } from '../../top-bar/InfoTopBarContent.tsx';
import { InfoTopBarLayout } from '../../top-bar/InfoTopBarLayout.tsx';
import { InfoTopBarPageType } from '../../top-bar/InfoTopBarPageType.ts';
import { PartyTopBar } from '../../top-bar/PartyTopBar.tsx';

export function MessagesInfoTopBar({ thread }: { thread: ThreadWithDisplayName }) {
  const category = useAppSelector(selectThreadCategory(thread));
  const contact = useAppSelector(selectThreadContact(thread));

  return thread.group ? (
    <InfoTopBarLayout
      leftCol={() => <InfoTopBarAvatar phoneNumberOrEmpty="" thread={thread} category={category} />}
      middleCol={() => <InfoTopBarContent mainRow={thread.displayName} />}
      rightCol={() => <InfoTopBarActions type={InfoTopBarPageType.PAGE_MESSAGES_GROUP} phoneNumberOrEmpty="" />}
    />
  ) : (
    <PartyTopBar
      type={InfoTopBarPageType.PAGE_MESSAGES}
      phoneNumberOrEmpty={getThreadRemoteNumbers(thread)[0] ?? ''}
      contact={contact}
      category={category}
    />
  );
}
