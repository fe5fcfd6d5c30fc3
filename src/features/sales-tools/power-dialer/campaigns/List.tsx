/*
 * Shows the loaded campaigns as a grid of cards, with a loader for the next page below, or a
 * spinner or an empty state when there are none. It gets the campaigns and the state of their
 * loading as props, and reads only the running session from the store. From that session and the
 * locks it works out which cards may start a campaign.
 */
import { FormattedMessage, useIntl } from 'react-intl';
import { PageEmptyStateIllustrationCalls } from '#components/illustrations/page-drawings/PageEmptyStateIllustrationCalls.tsx';
import { InfiniteScrollLoader } from '#components/infinite-scroll/InfiniteScrollLoader.tsx';
import { selectPowerDialerSession } from '#core/power-dialer/selectors.ts';
import type { Campaign } from '#core/power-dialer/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { ConfigurableList } from '#ui/configurable-list/ConfigurableList.tsx';
import { EmptyState } from '#ui/configurable-list/EmptyState.tsx';
import { Loading } from '#ui/loading/Loading.tsx';
import { CampaignCard } from './CampaignCard.tsx';
import styles from './List.module.css';

type Props = {
  campaigns: Campaign[];
  isFetching: boolean;
  hasFailed: boolean;
  /**
   * Only decides which text an empty list shows: that nothing matches, or that there are no
   * campaigns.
   */
  areFiltersActive: boolean;
  hasNextPage: boolean;
  onLoadMore: () => void;
};

export function List({ campaigns, isFetching, hasFailed, areFiltersActive, hasNextPage, onLoadMore }: Props) {
  const { formatMessage } = useIntl();
  // A filter can hide the running campaign. Starting another would lose the notes and the wrap-up of its call.
  const isSessionRunning = useAppSelector((state) => selectPowerDialerSession(state) !== null);
  // Either sign is enough: a session here, or a lock on a listed campaign. If the second of three
  // campaigns is locked, the first and the third get a disabled start button, while the second is
  // left enabled.
  const isBusy = isSessionRunning || campaigns.some(({ hasActiveLock }) => hasActiveLock);

  // While the first page is on its way the list is empty as well, so `isFetching` is checked
  // before the empty state is shown.
  if (campaigns.length === 0) {
    const textId = areFiltersActive
      ? 'Features.PowerDialer.List.empty_state_no_results'
      : 'Features.PowerDialer.List.empty_state_no_campaigns';
    return (
      <ConfigurableList.ScrollContainer className={styles.centered}>
        {isFetching ? (
          <Loading />
        ) : (
          <EmptyState illustration={<PageEmptyStateIllustrationCalls />}>
            <FormattedMessage id={textId} />
          </EmptyState>
        )}
      </ConfigurableList.ScrollContainer>
    );
  }

  // Cards already loaded stay in place while more are fetched; `isFetching` then matters only to
  // the loader at the end.
  return (
    <ConfigurableList.ScrollContainer>
      <ul aria-label={formatMessage({ id: 'Features.PowerDialer.List.aria_label' })} className={styles.grid}>
        {campaigns.map((campaign) => (
          <CampaignCard key={campaign.id} campaign={campaign} isDisabled={isBusy && !campaign.hasActiveLock} />
        ))}
      </ul>
      {hasNextPage && (
        <InfiniteScrollLoader
          loadMore={onLoadMore}
          isLoading={isFetching}
          hasFailed={hasFailed}
          loader={<Loading size="large" />}
          loaderWrapperClassName={styles.nextPage}
        />
      )}
    </ConfigurableList.ScrollContainer>
  );
}
