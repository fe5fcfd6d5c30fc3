import { type ReactNode, useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { PageViewTracker } from '#components/error-page/PageViewTracker.tsx';
import { LayoutTwoCols } from '#components/page-kit/LayoutTwoCols.tsx';
import { PageSettingsRetryWarning } from '#components/page-settings/PageSettingsRetryWarning.tsx';
import { selectCategoriesIsLoading } from '#core/categories/selectors.ts';
import { selectContactsStatuses, selectSimpleContacts } from '#core/contacts/selectors.ts';
import type { MessageId } from '#core/intl.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import type { RootState } from '#core/store/rootReducer.ts';
import { classNames } from '#ui/classNames.ts';
import { Loading } from '#ui/loading/Loading.tsx';
import styles from './CommunicationPage.module.css';

type Props = {
  titleId: MessageId;
  /** The status of the request that loads the page's list. */
  status: RequestStatus;
  /** Whether anything is loaded, before search and filter. */
  hasItems: boolean;
  onRetry: () => void;
  /** If given, it is shown in place of the page, and no page view is reported. */
  unavailableState?: ReactNode;
  emptyState: ReactNode;
  list: ReactNode;
  details: ReactNode;
};

const selectAreNamesLoading = (state: RootState) =>
  selectCategoriesIsLoading(state) ||
  (selectContactsStatuses(state).fetchContacts === RequestStatus.LOADING && selectSimpleContacts(state).length === 0);

/** The frame of the calls, messages, voicemails and contacts pages. It decides between their four states. */
export function CommunicationPage({
  titleId,
  status,
  hasItems,
  onRetry,
  unavailableState,
  emptyState,
  list,
  details,
}: Props) {
  // A push can reload the contacts at any time. A spinner would then take away what the user is typing.
  const [hasOpened, setHasOpened] = useState(false);
  const areNamesLoading = useAppSelector(selectAreNamesLoading);
  const isListLoading = !hasItems && (status === RequestStatus.IDLE || status === RequestStatus.LOADING);
  const isLoading = isListLoading || (areNamesLoading && !hasOpened);
  if (!isLoading && !hasOpened) setHasOpened(true);

  const renderColumn = (index: number, className?: string) =>
    index === 0 ? (
      <div key={index} className={classNames(className, styles.list)}>
        {list}
      </div>
    ) : (
      <div key={index} className={className}>
        {details}
      </div>
    );

  const renderContent = () => {
    if (isLoading) return <Loading />;
    if (unavailableState) return unavailableState;
    if (hasItems) return <LayoutTwoCols render={renderColumn} />;
    if (status !== RequestStatus.FAILED) return emptyState;
    return <PageSettingsRetryWarning className={styles.warning} onClickRetry={onRetry} />;
  };

  return (
    <>
      <h1 className={styles.title}>
        <FormattedMessage id={titleId} />
      </h1>
      {renderContent()}
      {hasOpened && !unavailableState && <PageViewTracker />}
    </>
  );
}
