import type { MessageId } from '../intl.ts';
import { CAMPAIGN_LIST_PAGE_SIZE } from './constants.ts';
import {
  type CampaignListPage,
  type CampaignListRequest,
  type CampaignPriority,
  type CampaignSortParams,
  ProspectSortOrder,
} from './types.ts';

/** The filter offers them in this order. */
export const CAMPAIGN_PRIORITY_LABELS: Record<CampaignPriority, MessageId> = {
  HIGH: 'Features.PowerDialer.Priority.high',
  MEDIUM: 'Features.PowerDialer.Priority.medium',
  LOW: 'Features.PowerDialer.Priority.low',
};

export const CAMPAIGN_SORT_ORDER_LABELS: Record<ProspectSortOrder, MessageId> = {
  'createdAt-desc': 'Features.PowerDialer.Sort.date_added_recent',
  'createdAt-asc': 'Features.PowerDialer.Sort.date_added_oldest',
  'name-asc': 'Features.PowerDialer.Sort.name_ascending',
  'name-desc': 'Features.PowerDialer.Sort.name_descending',
};

export const CAMPAIGN_SORT_ORDER_PARAMS: Record<ProspectSortOrder, CampaignSortParams> = {
  'createdAt-desc': { sortBy: 'createdAt', sortDirection: 'DESC' },
  'createdAt-asc': { sortBy: 'createdAt', sortDirection: 'ASC' },
  'name-asc': { sortBy: 'name', sortDirection: 'ASC' },
  'name-desc': { sortBy: 'name', sortDirection: 'DESC' },
};

export type CampaignListFilters = { search: string; priorities: CampaignPriority[]; sort: ProspectSortOrder };

export const DEFAULT_CAMPAIGN_FILTERS: CampaignListFilters = {
  search: '',
  priorities: [],
  sort: ProspectSortOrder.DATE_ADDED_RECENT,
};

/** The page and the check for its tab both ask through this function, so that they share their cached pages. */
export const toCampaignListRequest = ({ search, priorities, sort }: CampaignListFilters): CampaignListRequest => ({
  ...(search.trim() && { search: search.trim() }),
  ...(priorities.length > 0 && { priority: priorities }),
  ...CAMPAIGN_SORT_ORDER_PARAMS[sort],
  limit: CAMPAIGN_LIST_PAGE_SIZE,
});

/** Changes a draft of the cached pages of one list. */
export type CampaignListUpdater = (list: { pages: CampaignListPage[] }) => void;

export const incrementCampaignProgress =
  (campaignId: string, progress: { isCalled: boolean; isCompleted: boolean }): CampaignListUpdater =>
  ({ pages }) => {
    for (const campaign of pages.flatMap((page) => page.campaigns)) {
      if (campaign.id !== campaignId) continue;
      if (progress.isCalled) campaign.totalProspectsCalled += 1;
      if (progress.isCompleted) campaign.totalProspectsCompleted += 1;
    }
  };
