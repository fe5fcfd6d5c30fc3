import { memo } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { getContactAvatar } from '#components/avatar/getContactAvatar.ts';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { SearchHighlightedText } from '#components/page-kit/SearchHighlightedText.tsx';
import { SideBarListItem } from '#components/page-kit/SideBarListItem.tsx';
import { SideBarListItemType } from '#components/page-kit/SideBarListItemType.ts';
import { useListItemTimeLabel } from '#components/time-labels/useListItemTimeLabel.ts';
import { getPhoneNumberDisplayLabel } from '#core/contacts/labels.ts';
import { getMessageExcerptId, isMediaType } from '#core/messages/mediaExcerpts.ts';
import { activateThread } from '#core/messages/threads/operations.ts';
import { selectActiveThreadId, selectThreadCategory, selectThreadContact } from '#core/messages/threads/selectors.ts';
import type { ThreadWithDisplayName } from '#core/messages/threads/types.ts';
import { MessageType } from '#core/messages/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { testIdProps, testIds } from '#core/testIds.ts';
import { getLinkSafetySummary, isLinkSafetyMalicious } from '../text/linkSafety.ts';
import styles from './MessagesThreadsListItem.module.css';

type Props = { thread: ThreadWithDisplayName; searchTerm: string };

export const MessagesThreadsListItem = memo(function MessagesThreadsListItem({ thread, searchTerm }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { threadId, group, displayName, incoming, sourcePhoneNumber, targetPhoneNumber, unreadMessages = 0 } = thread;
  const category = useAppSelector(selectThreadCategory(thread));
  const contact = useAppSelector(selectThreadContact(thread));
  const isActive = useAppSelector((state) => selectActiveThreadId(state) === threadId);
  const time = useListItemTimeLabel(thread.createdAt);
  const phoneNumber = incoming ? sourcePhoneNumber : targetPhoneNumber;
  const clirText = formatMessage({ id: 'App.clir_calling_line_identification_restriction' });

  return (
    <SideBarListItem
      type={SideBarListItemType.MESSAGES}
      title={group ? displayName : getPhoneNumberDisplayLabel({ phoneNumberOrEmpty: phoneNumber, contact, clirText })}
      phoneNumber={phoneNumber}
      searchTerm={searchTerm}
      time={time}
      avatarProps={{ ...getContactAvatar(contact), backgroundColor: category?.color, isGroup: group }}
      hasNotification={unreadMessages > 0}
      isActive={isActive}
      onClick={() => dispatch(activateThread(threadId))}
    >
      <LatestMessage thread={thread} searchTerm={searchTerm} />
    </SideBarListItem>
  );
});

function LatestMessage({ thread: { type, body, linkSafetyResults }, searchTerm }: Props) {
  const summary = getLinkSafetySummary(linkSafetyResults);
  const text = <SearchHighlightedText text={body} searchTerm={searchTerm} canPartiallyHighlight />;

  if (summary) {
    const isMalicious = isLinkSafetyMalicious(summary);
    return (
      <span
        {...testIdProps(testIds.messagesThreadsListItemLinkSafetyPreview)}
        className={isMalicious ? styles.malicious : styles.suspicious}
      >
        <IconCommon name={IconName.WARNING} size={IconSize.TINY} className={styles.icon} />
        {isMalicious ? <FormattedMessage id="Messages.LinkSafety.malicious_link_blocked" /> : text}
      </span>
    );
  }
  if (!isMediaType(type)) return text;
  const iconName = type === MessageType.AUDIO ? IconName.MUSIC_NOTE : IconName.PICTURE;
  return (
    <>
      <IconCommon name={iconName} size={IconSize.TINY} className={styles.icon} />
      <FormattedMessage id={getMessageExcerptId(type)} />
    </>
  );
}
