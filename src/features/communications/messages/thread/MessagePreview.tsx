import { useState } from 'react';
import { useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { getMessageExcerptId, type MessageMediaType } from '#core/messages/mediaExcerpts.ts';
import { MessageType } from '#core/messages/types.ts';
import { Loading } from '#ui/loading/Loading.tsx';
import styles from './MessagePreview.module.css';

type Props = { type: MessageMediaType; thumbnail: string; isDisabled: boolean; onOpen: () => void };

/** The square that stands for a picture or a video, and opens it. */
export function MessagePreview({ type, thumbnail, isDisabled, onOpen }: Props) {
  const { formatMessage } = useIntl();
  const [outcome, setOutcome] = useState<'loaded' | 'failed'>();
  const hasThumbnail = thumbnail !== '' && outcome !== 'failed';

  return (
    <button
      type="button"
      aria-label={formatMessage({ id: getMessageExcerptId(type) })}
      disabled={isDisabled}
      className={styles.preview}
      onClick={onOpen}
    >
      {hasThumbnail && !outcome && !isDisabled && <Loading size="medium" />}
      {hasThumbnail && (
        <img src={thumbnail} alt="" onLoad={() => setOutcome('loaded')} onError={() => setOutcome('failed')} />
      )}
      {type !== MessageType.IMAGE ? (
        <IconCommon name={IconName.PLAY} size={IconSize.HUGE} className={styles.play} />
      ) : (
        !hasThumbnail && <IconCommon name={IconName.PICTURE} size={IconSize.HUGE} />
      )}
    </button>
  );
}
