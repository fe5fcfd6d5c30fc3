/*
 * Builds the tabs from a list of items and draws each with SubHeaderItemLink. The counts come from
 * store selectors, so a badge follows the store without any action here. The four communication
 * tabs are there for everybody; the last two depend on the user.
 */
import { useIntl } from 'react-intl';
import { useLocation } from 'react-router';
import { selectUnseenCallsCount } from '#core/calls/selectors.ts';
import { AppRoute } from '#core/constants/routes.ts';
import type { MessageId } from '#core/intl.ts';
import { selectUnreadMessagesCount } from '#core/messages/threads/selectors.ts';
import { selectNewVoicemailsCount } from '#core/messages/voicemails/selectors.ts';
import { useHasCampaigns } from '#core/power-dialer/useHasCampaigns.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { IS_TASKS_ENABLED } from '#core/tasks/constants.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { SubHeaderItemLink } from './SubHeaderItemLink.tsx';
import styles from './SubHeaderItems.module.css';

/**
 * `to` is also the React key of the tab, so a path may appear only once in the list. A count of 0
 * means no badge.
 */
type Item = { to: AppRoute; textId: MessageId; count: number };

/** The tabs of the communication pages, with their unread counts, and those of the sales tools. */
export function SubHeaderItems() {
  const { formatMessage } = useIntl();
  const { pathname } = useLocation();
  const unseenCalls = useAppSelector(selectUnseenCallsCount);
  const unreadMessages = useAppSelector(selectUnreadMessagesCount);
  const newVoicemails = useAppSelector(selectNewVoicemailsCount);
  const { isUserB2B } = useUserCapabilities();
  const hasCampaigns = useHasCampaigns();

  // A condition that fails leaves `false` in its place, which the filter below removes. For a
  // consumer without campaigns, six places give four tabs.
  const items: (Item | false)[] = [
    { to: AppRoute.CALLS, textId: 'SubHeader.Common.calls', count: unseenCalls },
    { to: AppRoute.MESSAGES, textId: 'SubHeader.Common.messages', count: unreadMessages },
    { to: AppRoute.VOICEMAILS, textId: 'SubHeader.Common.voicemails', count: newVoicemails },
    { to: AppRoute.CONTACTS, textId: 'SubHeader.Common.contacts', count: 0 },
    isUserB2B && IS_TASKS_ENABLED && { to: AppRoute.TASKS, textId: 'SubHeader.Common.tasks', count: 0 },
    hasCampaigns && { to: AppRoute.POWER_DIALER, textId: 'SubHeader.Common.power_dialer', count: 0 },
  ];

  // A tab is active only on its exact path. The settings menu differs: there a page below an entry
  // marks the entry too.
  return (
    <ul className={styles.items}>
      {items
        .filter((item) => item !== false)
        .map(({ to, textId, count }) => (
          <SubHeaderItemLink
            key={to}
            to={to}
            isActive={pathname === to}
            text={formatMessage({ id: textId })}
            unseenContentCount={count}
          />
        ))}
    </ul>
  );
}
