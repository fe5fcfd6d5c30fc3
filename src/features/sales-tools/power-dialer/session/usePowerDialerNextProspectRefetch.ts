import { refetchNextProspect } from '#core/power-dialer/api.ts';
import { selectPowerDialerCampaignId } from '#core/power-dialer/selectors.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';

/** The service then hands back the prospect whom the user holds, or the next one, or the session ends. */
export function usePowerDialerNextProspectRefetch(): () => Promise<void> {
  const dispatch = useAppDispatch();
  const campaignId = useAppSelector(selectPowerDialerCampaignId);
  return () => dispatch(refetchNextProspect(campaignId));
}
