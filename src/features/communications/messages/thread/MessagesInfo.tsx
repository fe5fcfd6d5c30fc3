import { useIntl } from 'react-intl';
import { PageUnFocusedStateType } from '#components/page-kit/PageUnFocusedStateType.ts';
import { selectActiveThread } from '#core/messages/threads/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { DetailPane, UnfocusedPane } from '../../page/DetailPane.tsx';
import { MessagesInfoComposer } from './MessagesInfoComposer.tsx';
import { MessagesInfoContent } from './MessagesInfoContent.tsx';
import { MessagesInfoTopBar } from './MessagesInfoTopBar.tsx';

/** The right column. Each conversation starts afresh: at its end, and with an empty composer. */
export function MessagesInfo() {
  const thread = useAppSelector(selectActiveThread);
  if (!thread) return <PageUnFocusedStateMessages />;

  return (
    <DetailPane key={thread.threadId}>
      <MessagesInfoTopBar thread={thread} />
      <MessagesInfoContent threadId={thread.threadId} />
      <MessagesInfoComposer thread={thread} />
    </DetailPane>
  );
}

function PageUnFocusedStateMessages() {
  const { formatMessage } = useIntl();
  return (
    <UnfocusedPane
      type={PageUnFocusedStateType.MESSAGES}
      title={formatMessage({ id: 'PageUnFocusedState.Messages.title' })}
      description={formatMessage({ id: 'PageUnFocusedState.Messages.description' })}
    />
  );
}
