import { useIntl } from 'react-intl';
import { useLocation } from 'react-router';
import { selectUnseenCallsCount } from '#core/calls/selectors.ts';
import { AppRoute } from '#core/constants/routes.ts';
import { selectUnreadMessagesCount } from '#core/messages/threads/selectors.ts';
import { selectNewVoicemailsCount } from '#core/messages/voicemails/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { SubHeaderItemLink } from './SubHeaderItemLink.tsx';
import styles from './SubHeaderItems.module.css';

/** The way to each kind of communication, with how much of it is new. */
export function SubHeaderItems() {
  const { formatMessage } = useIntl();
  const { pathname } = useLocation();
  const unseenCalls = useAppSelector(selectUnseenCallsCount);
  const unreadMessages = useAppSelector(selectUnreadMessagesCount);
  const newVoicemails = useAppSelector(selectNewVoicemailsCount);

  const items = [
    { to: AppRoute.CALLS, textId: 'SubHeader.Common.calls', count: unseenCalls },
    { to: AppRoute.MESSAGES, textId: 'SubHeader.Common.messages', count: unreadMessages },
    { to: AppRoute.VOICEMAILS, textId: 'SubHeader.Common.voicemails', count: newVoicemails },
    { to: AppRoute.CONTACTS, textId: 'SubHeader.Common.contacts', count: 0 },
  ] as const;

  return (
    <ul className={styles.items}>
      {items.map(({ to, textId, count }) => (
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
