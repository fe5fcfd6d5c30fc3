import { useMemo, useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { TextButton } from '#components/buttons/TextButton.tsx';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import type { Message } from '#core/messages/types.ts';
import { testIdProps, testIds } from '#core/testIds.ts';
import { isHttpUrl } from '#core/webAddress.ts';
import { takeFocus } from '#ui/popover/elements.ts';
import {
  getLinkSafetySummary,
  isLinkSafetyMalicious,
  LINK_SAFETY_WARNING_IDS,
  LinkSafetyStatus,
} from './linkSafety.ts';
import styles from './MessageText.module.css';
import { splitMessageText, type TextSegment, toLinkHref } from './textSegments.ts';

/** A text with its links. One with a malicious address stays hidden until the user asks for it. */
export function MessageText({ body, linkSafetyResults }: Pick<Message, 'body' | 'linkSafetyResults'>) {
  const [isRevealed, setIsRevealed] = useState(false);
  const segments = useMemo(
    () =>
      splitMessageText(body, linkSafetyResults).map((segment, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a segment is known only by its position.
        <Segment key={position} {...segment} />
      )),
    [body, linkSafetyResults],
  );
  const summary = getLinkSafetySummary(linkSafetyResults);
  if (!summary) return <p className={styles.text}>{segments}</p>;

  const isMalicious = isLinkSafetyMalicious(summary);
  return (
    <>
      <p
        {...testIdProps(testIds.messagesInfoContentItemLinkSafetyWarning)}
        className={styles.warning}
        data-malicious={isMalicious}
      >
        <IconCommon name={IconName.WARNING} size={IconSize.TINY} />
        <FormattedMessage id={LINK_SAFETY_WARNING_IDS[summary]} />
      </p>
      {isMalicious && !isRevealed ? (
        <TextButton
          {...testIdProps(testIds.messagesInfoContentItemLinkSafetyViewMessageButton)}
          size="small"
          className={styles.reveal}
          onClick={() => setIsRevealed(true)}
        >
          <FormattedMessage id="Messages.LinkSafety.view_message" />
        </TextButton>
      ) : (
        <p
          {...testIdProps(testIds.messagesInfoContentItemLinkSafetyBody)}
          // It replaces the button that revealed it.
          ref={isRevealed ? takeFocus : undefined}
          tabIndex={-1}
          className={styles.text}
        >
          {segments}
        </p>
      )}
    </>
  );
}

function Segment({ text, isLink, linkSafetyStatus }: TextSegment) {
  const isSuspicious = linkSafetyStatus === LinkSafetyStatus.SUSPICIOUS;
  if (isLink || (isSuspicious && isHttpUrl(text))) {
    return (
      <a href={toLinkHref(text)} target="_blank" rel="noopener noreferrer" className={styles.address}>
        {text}
      </a>
    );
  }
  if (isSuspicious) return <span className={styles.address}>{text}</span>;
  return linkSafetyStatus ? <s className={styles.malicious}>{text}</s> : text;
}
