import { useSkipProspectMutation } from '#core/power-dialer/api.ts';
import { SKIP_PROSPECT_CACHE_KEY } from '#core/power-dialer/constants.ts';
import type { ProspectReference } from '#core/power-dialer/types.ts';
import { usePowerDialerNextProspectRefetch } from './usePowerDialerNextProspectRefetch.ts';

/** After a failed skip it is not known whom the user holds, so the service is asked. */
export function useSkipProspect() {
  const [skipProspect] = useSkipProspectMutation({ fixedCacheKey: SKIP_PROSPECT_CACHE_KEY });
  const refetchNextProspect = usePowerDialerNextProspectRefetch();

  return async ({ campaignId, prospectId }: ProspectReference) => {
    const { error } = await skipProspect({ campaignId, prospectId });
    if (error) refetchNextProspect();
  };
}
