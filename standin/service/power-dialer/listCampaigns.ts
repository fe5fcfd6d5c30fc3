/*
 * Lists the campaigns of an account that match a search and a priority, sorted and cut into pages.
 * Each is described with its counts and whether the user holds a prospect in it.
 */
import type { Campaign, CampaignListPage, CampaignListRequest } from '#core/power-dialer/types.ts';
import { pageAfter } from '../records.ts';
import type { Context } from '../requests.ts';
import type { ServiceState } from '../state.ts';
import type { StoredCampaign } from './campaigns.ts';
import { findHeldProspect } from './locks.ts';

/**
 * Attempts of colleagues count as calls too, and an expired lock does not count as active.
 */
function describeCampaign(service: ServiceState, campaign: StoredCampaign): Campaign {
  const { id, name, description, priority, prospects } = campaign;
  return {
    id,
    name,
    description,
    priority,
    hasActiveLock: findHeldProspect(service, campaign) !== undefined,
    totalProspects: prospects.length,
    totalProspectsCalled: prospects.filter(({ attempts }) => attempts.length > 0).length,
    totalProspectsCompleted: prospects.filter(({ isCompleted }) => isCompleted).length,
  };
}

export function listCampaigns(
  { search = '', priority, sortBy, sortDirection, limit, offsetId }: CampaignListRequest & { offsetId?: string },
  { account, service }: Context,
): CampaignListPage {
  const direction = sortDirection === 'ASC' ? 1 : -1;
  // Filtering makes a new array, so sorting leaves the stored order alone. Without a priority,
  // every campaign passes.
  const matches = account.powerDialer.campaigns
    .filter(({ name }) => name.toLowerCase().includes(search.toLowerCase()))
    .filter((campaign) => priority?.includes(campaign.priority) ?? true)
    .sort((first, second) => direction * first[sortBy].localeCompare(second[sortBy]));
  const page = pageAfter(matches, offsetId, limit);
  // A page that ends with the last match has no successor. Without matches both sides are
  // undefined, which also ends the list.
  return {
    campaigns: page.map((campaign) => describeCampaign(service, campaign)),
    nextOffsetId: page.at(-1) === matches.at(-1) ? undefined : page.at(-1)?.id,
  };
}
