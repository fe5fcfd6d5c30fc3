/*
 * Reports a campaign call that failed on an invalid number, taking the campaign, the prospect and
 * the failed call from the store.
 */
import { useEffect } from 'react';
import { useLogInvalidNumberMutation } from '#core/power-dialer/api.ts';
import {
  selectDialledProspect,
  selectDialledProspectInvalidNumberCall,
  selectPowerDialerCampaignId,
} from '#core/power-dialer/selectors.ts';
import { removeCallRecord } from '#core/sip/callList.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';

/** Reports a prospect whose number turned out not to exist. Removing the call keeps it from being reported twice. */
export function usePowerDialerInvalidNumberLog(): void {
  const dispatch = useAppDispatch();
  const campaignId = useAppSelector(selectPowerDialerCampaignId);
  // Here and below only the id is taken, so new objects for the same prospect or call do not run
  // the effect again.
  const prospectId = useAppSelector(selectDialledProspect)?.id;
  const failedCallId = useAppSelector(selectDialledProspectInvalidNumberCall)?.ids.webRTC;
  const [logInvalidNumber] = useLogInvalidNumberMutation();

  useEffect(() => {
    if (!prospectId || !failedCallId) return;
    // Not awaited, so the record is removed in the same pass, whatever the answer will be.
    void logInvalidNumber({ campaignId, prospectId });
    dispatch(removeCallRecord({ propCallIdWebRTC: failedCallId }));
  }, [dispatch, logInvalidNumber, campaignId, prospectId, failedCallId]);
}
