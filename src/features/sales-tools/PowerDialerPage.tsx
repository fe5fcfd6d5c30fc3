import { useState } from 'react';
import { PageViewTracker } from '#components/error-page/PageViewTracker.tsx';
import { useSearchAnnouncement } from '#components/search-results/useSearchAnnouncement.ts';
import { type CampaignListFilters, DEFAULT_CAMPAIGN_FILTERS } from '#core/power-dialer/campaignList.ts';
import { SalesListLayout } from './list-layout/SalesListLayout.tsx';
import { CampaignFilters } from './power-dialer/campaigns/CampaignFilters.tsx';
import { Header } from './power-dialer/campaigns/Header.tsx';
import { List } from './power-dialer/campaigns/List.tsx';
import { useCampaigns } from './power-dialer/campaigns/useCampaigns.ts';
import { useResumeCampaign } from './power-dialer/campaigns/useResumeCampaign.ts';

/** Lists the user's campaigns. A session starts here. */
export default function PowerDialerPage() {
  const [filters, setFilters] = useState(DEFAULT_CAMPAIGN_FILTERS);
  const changeFilters = (changes: Partial<CampaignListFilters>) => setFilters((last) => ({ ...last, ...changes }));
  const list = useCampaigns(filters);
  useResumeCampaign(list.campaigns);
  useSearchAnnouncement({
    searchText: filters.search,
    count: list.campaigns.length,
    hasMore: list.isFetching || list.hasNextPage,
  });

  return (
    <SalesListLayout>
      <Header onSearch={(search) => changeFilters({ search })} />
      <CampaignFilters priorities={filters.priorities} sort={filters.sort} onChange={changeFilters} />
      <List {...list} />
      <PageViewTracker />
    </SalesListLayout>
  );
}
