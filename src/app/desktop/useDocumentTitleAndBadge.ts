import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { useLocation } from 'react-router';
import { selectUnseenCallsCount } from '#core/calls/selectors.ts';
import { PAGE_TITLE_BASE, PAGE_TITLE_IDS } from '#core/constants/routes.ts';
import { useFaviconElement } from '#core/interface/useFaviconElement.ts';
import { useWindowFocus } from '#core/interface/useWindowFocus.ts';
import type { MessageId } from '#core/intl.ts';
import { selectUnreadMessagesCount } from '#core/messages/threads/selectors.ts';
import { selectNewVoicemailsCount } from '#core/messages/voicemails/selectors.ts';
import { selectCanRingtonePlay } from '#core/sip/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { toggleBetween } from '#core/values.ts';

const CALL_FAVICON_PATH = '/favicons/call.ico';
const TITLE_BLINK_INTERVAL_MS = 1000;

const pageTitleIds: Partial<Record<string, MessageId>> = PAGE_TITLE_IDS;

/**
 * Shows the open page and the number of unread items in the window's title and badge. The title blinks while a call
 * rings.
 */
export function useDocumentTitleAndBadge(): void {
  const { formatMessage } = useIntl();
  const pageTitleId = pageTitleIds[useLocation().pathname];
  const unseenCalls = useAppSelector(selectUnseenCallsCount);
  const unreadMessages = useAppSelector(selectUnreadMessagesCount);
  const newVoicemails = useAppSelector(selectNewVoicemailsCount);
  const { canRingtonePlay } = useAppSelector(selectCanRingtonePlay);
  const hasFocus = useWindowFocus();
  const favicon = useFaviconElement();

  const total = unseenCalls + unreadMessages + newVoicemails;
  useEffect(() => globalThis.desktopBridge?.setBadgeCount(total), [total]);

  const title = [total > 0 && `(${total})`, PAGE_TITLE_BASE, pageTitleId && `- ${formatMessage({ id: pageTitleId })}`]
    .filter(Boolean)
    .join(' ');
  const blinkText = formatMessage({ id: 'PageTitles.incoming_call' }).toUpperCase();
  const isBlinking = canRingtonePlay && !hasFocus;

  useEffect(() => {
    document.title = title;
    if (!isBlinking) return;

    const { element, href } = favicon;
    const timer = setInterval(() => {
      document.title = toggleBetween(title, blinkText, document.title);
      if (element) element.href = toggleBetween(href, CALL_FAVICON_PATH, element.href);
    }, TITLE_BLINK_INTERVAL_MS);
    return () => {
      clearInterval(timer);
      document.title = title;
      if (element) element.href = href;
    };
  }, [title, blinkText, isBlinking, favicon]);
}
