import { useEffect } from 'react';
import { useGetNextProspectQuery } from '#core/power-dialer/api.ts';
import { usePowerDialerSessionState } from '#core/power-dialer/phase.ts';
import { selectPowerDialerCampaignId, selectPowerDialerSession } from '#core/power-dialer/selectors.ts';
import { clearCallDropped } from '#core/power-dialer/state.ts';
import { PowerDialerSessionState } from '#core/power-dialer/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { usePowerDialerCallAttemptLog } from './usePowerDialerCallAttemptLog.ts';
import { usePowerDialerInvalidNumberLog } from './usePowerDialerInvalidNumberLog.ts';
import { usePowerDialerNextProspectRefetch } from './usePowerDialerNextProspectRefetch.ts';
import { useProspectLockHeartbeat } from './useProspectLockHeartbeat.ts';
import { useSessionPopups } from './useSessionPopups.ts';

const { READY, CALLING, CALL_DROPPED } = PowerDialerSessionState;

/** Runs a campaign: takes its prospects, keeps their locks, logs the calls and shows the popup of each phase. */
export function usePowerDialerSession(): void {
  const dispatch = useAppDispatch();
  const campaignId = useAppSelector(selectPowerDialerCampaignId);
  const isCallDropped = useAppSelector((state) => selectPowerDialerSession(state)?.isCallDropped);
  const phase = usePowerDialerSessionState();
  const refetchNextProspect = usePowerDialerNextProspectRefetch();

  // A request at the return of the network could replace the prospect in the middle of a call or a wrap-up.
  useGetNextProspectQuery({ campaignId }, { refetchOnReconnect: false });
  useSessionPopups(phase);

  useEffect(() => {
    if (phase.status === CALLING && isCallDropped) dispatch(clearCallDropped());
  }, [dispatch, phase.status, isCallDropped]);

  usePowerDialerCallAttemptLog(phase);
  useProspectLockHeartbeat(phase, () => {
    if (phase.status === CALL_DROPPED) dispatch(clearCallDropped());
    if (phase.status === CALL_DROPPED || phase.status === READY) void refetchNextProspect();
  });
  usePowerDialerInvalidNumberLog();
}
