import { useMemo } from 'react';
import { useGetCampaignsListInfiniteQuery } from '#core/power-dialer/api.ts';
import { type CampaignListFilters, toCampaignListRequest } from '#core/power-dialer/campaignList.ts';
import { selectHasEndedSession, selectPowerDialerCampaignId } from '#core/power-dialer/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';

/**
 * Loads the campaigns that match, page by page. What the service says of their locks counts only until a session runs here:
 * later it can be out of date, or tell of another device.
 */
export function useCampaigns(filters: CampaignListFilters) {
  const request = toCampaignListRequest(filters);
  const { currentData, isFetching, isError, hasNextPage, fetchNextPage } = useGetCampaignsListInfiniteQuery(request);
  const runningId = useAppSelector(selectPowerDialerCampaignId);
  const hasEndedSession = useAppSelector(selectHasEndedSession);

  const campaigns = useMemo(
    () =>
      (currentData?.pages ?? [])
        .flatMap((page) => page.campaigns)
        .map((campaign) => {
          const hasActiveLock = runningId ? campaign.id === runningId : campaign.hasActiveLock && !hasEndedSession;
          return hasActiveLock === campaign.hasActiveLock ? campaign : { ...campaign, hasActiveLock };
        }),
    [currentData, runningId, hasEndedSession],
  );

  return {
    campaigns,
    isFetching,
    hasFailed: isError,
    areFiltersActive: request.search !== undefined || request.priority !== undefined,
    hasNextPage,
    onLoadMore: () => void fetchNextPage(),
  };
}
