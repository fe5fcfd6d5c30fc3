import { useEffect } from 'react';
import { selectPowerDialerSession } from '#core/power-dialer/selectors.ts';
import { startCampaignSession } from '#core/power-dialer/state.ts';
import type { Campaign } from '#core/power-dialer/types.ts';
import { useAppStore } from '#core/store/hooks.ts';

/** A reload loses the session, but the service still holds the lock. That campaign starts again. */
export function useResumeCampaign(campaigns: Campaign[]): void {
  const { dispatch, getState } = useAppStore();
  useEffect(() => {
    const locked = campaigns.find(({ hasActiveLock }) => hasActiveLock);
    if (locked && !selectPowerDialerSession(getState())) {
      dispatch(startCampaignSession({ campaignId: locked.id, campaignName: locked.name }));
    }
  }, [dispatch, getState, campaigns]);
}
