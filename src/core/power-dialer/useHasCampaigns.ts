import { isLoggedIn } from '../session/isLoggedIn.ts';
import { useUserCapabilities } from '../user/capabilities.ts';
import { useGetCampaignsListInfiniteQuery } from './api.ts';
import { DEFAULT_CAMPAIGN_FILTERS, toCampaignListRequest } from './campaignList.ts';
import { IS_POWER_DIALER_ENABLED } from './constants.ts';

const FIRST_PAGE = toCampaignListRequest(DEFAULT_CAMPAIGN_FILTERS);

/** Asks only for a business user. The campaigns page then opens with the page that was loaded here. */
export function useHasCampaigns(): boolean {
  const { isUserB2B } = useUserCapabilities();
  const skip = !IS_POWER_DIALER_ENABLED || !isUserB2B || !isLoggedIn();
  const { currentData } = useGetCampaignsListInfiniteQuery(FIRST_PAGE, { skip });
  return Boolean(currentData?.pages[0]?.campaigns.length);
}
