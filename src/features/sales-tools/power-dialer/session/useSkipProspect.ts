import { hasLockRunOut, useSkipProspectMutation } from '#core/power-dialer/api.ts';
import { SKIP_PROSPECT_CACHE_KEY } from '#core/power-dialer/constants.ts';
import type { ProspectReference } from '#core/power-dialer/types.ts';
import { useAppStore } from '#core/store/hooks.ts';
import { usePowerDialerNextProspectRefetch } from './usePowerDialerNextProspectRefetch.ts';

/** After a failed skip it is not known whom the user holds, so the service is asked. */
export function useSkipProspect() {
  const { getState } = useAppStore();
  const [skipProspect] = useSkipProspectMutation({ fixedCacheKey: SKIP_PROSPECT_CACHE_KEY });
  const refetchNextProspect = usePowerDialerNextProspectRefetch();

  return async ({ campaignId, prospectId }: ProspectReference) => {
    // Only a prospect who is held can be skipped, and after a sleep the lock has run out.
    if (hasLockRunOut(getState())) await refetchNextProspect();
    const { error } = await skipProspect({ campaignId, prospectId });
    if (error) await refetchNextProspect();
  };
}
