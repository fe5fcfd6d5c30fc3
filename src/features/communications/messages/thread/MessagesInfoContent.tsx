import { type KeyboardEvent, useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { InfiniteScrollLoader } from '#components/infinite-scroll/InfiniteScrollLoader.tsx';
import { LoadingSkeleton } from '#components/loading-skeleton/LoadingSkeleton.tsx';
import { PageSettingsRetryWarning } from '#components/page-settings/PageSettingsRetryWarning.tsx';
import { MESSAGE_CONSTANTS } from '#core/constants/limits.ts';
import { groupItemsByDate } from '#core/messages/groupItemsByDate.ts';
import type { Message } from '#core/messages/types.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { ArrivedMessages } from './ArrivedMessages.tsx';
import { MessageDateLabel } from './MessageDateLabel.tsx';
import styles from './MessagesInfoContent.module.css';
import { MessagesInfoContentItem } from './MessagesInfoContentItem.tsx';
import { type Attachment, ModalsFullscreenMessageAttachment } from './ModalsFullscreenMessageAttachment.tsx';
import { useMessageMenu } from './useMessageMenu.tsx';
import { useShownMessages } from './useShownMessages.ts';

const SKELETON_KEYS = [...Array(MESSAGE_CONSTANTS.FETCH_MESSAGE_LOADING_SKELETON_COUNT).keys()];

/** The messages of the open conversation under their days, the newest at the bottom. */
export function MessagesInfoContent({ threadId }: { threadId: string }) {
  const { formatMessage } = useIntl();
  const scroller = useRef<HTMLElement>(null);
  const { messages, status, canShowOlder, showOlder, retry } = useShownMessages(threadId);
  const { menu, menuMessageId, toggleMenu } = useMessageMenu(threadId);
  const [viewer, setViewer] = useState<{ isOpen: boolean; attachment?: Attachment }>({ isOpen: false });
  const openViewer = useCallback((attachment: Attachment) => setViewer({ isOpen: true, attachment }), []);

  const { dates, datesId } = useMemo(() => groupItemsByDate(messages, 'createdAt', true), [messages]);
  const newest = dates[datesId.at(-1) ?? '']?.at(-1);

  // Only a new message scrolls: an older page, a deletion and a changed message leave the view where it is.
  const lastNewest = useRef<Message>(undefined);
  const [arrived, setArrived] = useState<Message[]>([]);
  useLayoutEffect(() => {
    const last = lastNewest.current;
    if (newest && last && newest.id !== last.id && newest.createdAt >= last.createdAt) {
      scrollToBottom(scroller.current);
      setArrived(
        messages.filter(({ incoming, createdAt, id }) => incoming && createdAt >= last.createdAt && id !== last.id),
      );
    }
    lastNewest.current = newest;
  }, [newest, messages]);

  return (
    <>
      <section
        ref={scroller}
        tabIndex={-1}
        aria-label={formatMessage({ id: 'Messages.conversation' })}
        aria-busy={status === RequestStatus.LOADING}
        className={styles.scroller}
        onKeyDown={moveBetweenMessages}
      >
        <div className={styles.content}>
          {canShowOlder && (
            <InfiniteScrollLoader
              loadMore={showOlder}
              isLoading={false}
              hasFailed={false}
              loader={null}
              loaderWrapperClassName={styles.sentinel}
            />
          )}
          {status === RequestStatus.FAILED && (
            <PageSettingsRetryWarning className={styles.retry} onClickRetry={retry} />
          )}
          {status === RequestStatus.LOADING && (
            <div>
              {SKELETON_KEYS.map((key) => (
                <LoadingSkeleton key={key} className={styles.skeleton} />
              ))}
            </div>
          )}
          {datesId.map((date) => (
            <div key={date}>
              <MessageDateLabel date={date} />
              <ol className={styles.messages}>
                {dates[date]?.map((message) => (
                  <MessagesInfoContentItem
                    key={message.id}
                    message={message}
                    isTabStop={message === newest}
                    isMenuOpen={message.id === menuMessageId}
                    onToggleMenu={toggleMenu}
                    onOpenImageOrVideo={openViewer}
                  />
                ))}
              </ol>
            </div>
          ))}
        </div>
      </section>
      <ArrivedMessages messages={arrived} />
      {menu}
      <ModalsFullscreenMessageAttachment {...viewer} onRequestClose={() => setViewer({ ...viewer, isOpen: false })} />
    </>
  );
}

const scrollToBottom = (element: Element | null) => element?.scrollBy({ top: element.scrollHeight });

/** The menu buttons are one stop of the Tab key; the arrow keys go from message to message. */
function moveBetweenMessages(event: KeyboardEvent<HTMLElement>) {
  const step = { ArrowUp: -1, ArrowDown: 1 }[event.key];
  if (!step) return;
  const buttons = [...event.currentTarget.querySelectorAll<HTMLElement>('[aria-haspopup="menu"]')];
  const position = buttons.indexOf(event.target as HTMLElement);
  if (position === -1) return;
  event.preventDefault();
  buttons[position + step]?.focus();
}
