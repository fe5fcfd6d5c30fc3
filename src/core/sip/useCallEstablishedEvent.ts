/*
 * Sends one analytics event per call when it first rings. The hook dispatches `reportFirstRing`
 * whenever the call record changes; the thunk checks the record, sends, then writes a flag to the
 * store, and that flag stops later runs.
 */
import { useEffect } from 'react';
import { useAppDispatch } from '../store/hooks.ts';
import type { AppThunk } from '../store/types.ts';
import { setCallEstablishmentSent } from './callRecords.ts';
import { createSipTelemetry } from './telemetry.ts';
import { CallWebRTCStatus, type SipCall } from './types.ts';

const RINGING: readonly CallWebRTCStatus[] = [CallWebRTCStatus.RINGING_180, CallWebRTCStatus.RINGING_183];

/** Tells analytics, at the first ring of a call, how long it took to get there. */
export const reportFirstRing =
  ({ ids, originator, phoneNumbers, statistics, statuses, timestamps }: SipCall): AppThunk =>
  (dispatch, _getState, services) => {
    // The ringing status and its timestamp are written separately, so the report waits for both.
    // With 0 as the time of the ring, the set-up time would come out negative.
    if (statistics.isEstablishmentSent || !RINGING.includes(statuses.webRTC) || timestamps.callRang === 0) return;

    createSipTelemetry(services).sipSendLogToGTMCallEstablished({
      propOriginator: originator,
      propTransactionId: ids.transaction,
      propPhoneNumberRemote: phoneNumbers.remote,
      propTimestampCreated: timestamps.callCreated,
      propTimestampRang: timestamps.callRang,
    });
    dispatch(setCallEstablishmentSent({ propCallIdWebRTC: ids.webRTC, propCallIsEstablishmentSent: true }));
  };

export function useCallEstablishedEvent({ call }: { call: SipCall }): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(reportFirstRing(call));
  }, [call, dispatch]);
}
