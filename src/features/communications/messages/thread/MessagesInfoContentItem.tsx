import { memo } from 'react';
import { useIntl } from 'react-intl';
import { shallowEqual } from 'react-redux';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { DATE_CONSTANTS } from '#core/constants/limits.ts';
import { dayjs } from '#core/dates.ts';
import { getMessageExcerptId, isMediaType } from '#core/messages/mediaExcerpts.ts';
import { type Message, MessageType } from '#core/messages/types.ts';
import { Spoken } from '#ui/spoken/Spoken.tsx';
import { MessageText } from '../text/MessageText.tsx';
import { MessagePreview } from './MessagePreview.tsx';
import { MessageSender } from './MessageSender.tsx';
import styles from './MessagesInfoContentItem.module.css';
import type { Attachment } from './ModalsFullscreenMessageAttachment.tsx';

type Props = {
  message: Message;
  isTabStop: boolean;
  isMenuOpen: boolean;
  onToggleMenu: (message: Message, button: HTMLElement) => void;
  onOpenImageOrVideo: (attachment: Attachment) => void;
};

/**
 * Marking a conversation read copies each message without a visible change, which must not render the bubbles again.
 */
const showsTheSame = ({ message: before, ...propsBefore }: Props, { message, ...props }: Props) =>
  shallowEqual(propsBefore, props) &&
  (before === message || shallowEqual({ ...before, seenAt: '' }, { ...message, seenAt: '' }));

export const MessagesInfoContentItem = memo(function MessagesInfoContentItem({
  message,
  isTabStop,
  isMenuOpen,
  onToggleMenu,
  onOpenImageOrVideo,
}: Props) {
  const { formatMessage } = useIntl();
  const { type, body, createdAt, incoming, failedToSend = false, linkSafetyResults } = message;
  const hasPreview = isMediaType(type) && type !== MessageType.AUDIO;
  const time = (
    <time dateTime={createdAt} className={styles.time}>
      {dayjs(createdAt).format(DATE_CONSTANTS.FORMATS.HOURS_MINUTES)}
    </time>
  );

  return (
    <li className={styles.item} data-incoming={incoming}>
      <div className={styles.bubble} data-kind={hasPreview ? 'PREVIEW' : type}>
        <div className={styles.content} data-failed={failedToSend}>
          <Spoken>
            <MessageSender message={message} />
          </Spoken>
          {type === MessageType.TEXT && <MessageText body={body} linkSafetyResults={linkSafetyResults} />}
          {type === MessageType.AUDIO && (
            // biome-ignore lint/a11y/useMediaCaption: the service has no captions of a message.
            <audio
              controls
              preload="metadata"
              src={body}
              aria-label={formatMessage({ id: getMessageExcerptId(type) })}
            />
          )}
          {hasPreview && (
            <MessagePreview
              type={type}
              thumbnail={message.videoThumbnail || (type === MessageType.IMAGE ? body : '')}
              isDisabled={failedToSend}
              onOpen={() => onOpenImageOrVideo({ src: body, type })}
            />
          )}
          {hasPreview && time}
        </div>
        <button
          type="button"
          tabIndex={isTabStop ? 0 : -1}
          aria-label={formatMessage({ id: 'Messages.actions' })}
          aria-haspopup="menu"
          aria-expanded={isMenuOpen}
          className={styles.menuButton}
          onClick={({ currentTarget }) => onToggleMenu(message, currentTarget)}
        >
          <IconCommon name={IconName.EXPAND_MORE} size={IconSize.TINY} />
        </button>
      </div>
      {failedToSend && (
        <span role="img" aria-label={formatMessage({ id: 'Messages.not_sent' })} className={styles.warning}>
          <IconCommon name={IconName.WARNING} size={IconSize.TINY} />
        </span>
      )}
      {!hasPreview && time}
    </li>
  );
}, showsTheSame);
