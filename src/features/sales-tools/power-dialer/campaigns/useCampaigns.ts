import { useMemo } from 'react';
import { useGetCampaignsListInfiniteQuery } from '#core/power-dialer/api.ts';
import { type CampaignListFilters, toCampaignListRequest } from '#core/power-dialer/campaignList.ts';
import { selectEndedCampaignIds } from '#core/power-dialer/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';

/** Loads the campaigns that match, page by page. The lock of a campaign whose session has ended does not count. */
export function useCampaigns(filters: CampaignListFilters) {
  const request = toCampaignListRequest(filters);
  const { currentData, isFetching, isError, hasNextPage, fetchNextPage } = useGetCampaignsListInfiniteQuery(request);
  const endedIds = useAppSelector(selectEndedCampaignIds);

  const campaigns = useMemo(
    () =>
      (currentData?.pages ?? [])
        .flatMap((page) => page.campaigns)
        .map((campaign) =>
          campaign.hasActiveLock && endedIds.includes(campaign.id) ? { ...campaign, hasActiveLock: false } : campaign,
        ),
    [currentData, endedIds],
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
