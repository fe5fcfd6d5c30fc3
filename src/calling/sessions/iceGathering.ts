/*
 * Follows the ICE candidates of one call and calls `ready` when the search should end. Each
 * candidate cancels the running wait, is counted, and then either completes the search at once or
 * starts a new wait. Completing records the counts, the duration and the reason, and resets them
 * for a possible next round. The owner must call `stop` when the session ends, or a pending wait
 * would still call `ready`.
 */
import { SIP_CONSTANTS } from '#core/sip/constants.ts';
import { SipBreadcrumb, SipCallCase } from '#core/sip/telemetryCases.ts';
import type { CallingContext } from '../callingContext.ts';
import { getErrorMessage } from '../reportFailure.ts';
import type { SessionHandlers } from '../sip/types.ts';

const { ICE_CANDIDATE_GATHERING_MS } = SIP_CONSTANTS.TIMEOUTS;

const CANDIDATE_TYPES = ['host', 'srflx', 'relay'] as const;
type CandidateType = (typeof CANDIDATE_TYPES)[number];

/** Candidates of these types can be reached from outside the local network. */
const ICE_READY_CANDIDATE_TYPES: readonly CandidateType[] = ['srflx', 'relay'];
/**
 * The placeholder for no specific address, which nobody can connect to.
 */
const UNSPECIFIED_ADDRESS = '0.0.0.0';

/**
 * Falls back to the candidate's text when `type` does not match. The result is undefined if
 * neither names a known type.
 */
const getCandidateType = ({ candidate, type }: RTCIceCandidate) =>
  CANDIDATE_TYPES.find((name) => name === type || candidate.includes(`typ ${name}`));

const createCounters = () => ({ host: 0, srflx: 0, relay: 0, tcp: 0, udp: 0 });

/**
 * Decides when a call has gathered enough ICE candidates: at the first one that is reachable from outside, or when no
 * more come.
 */
export function createIceGathering(
  { sentryService, telemetry }: Pick<CallingContext, 'sentryService' | 'telemetry'>,
  idTransaction: string,
) {
  let counters = createCounters();
  let startTime = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const log = (message: string, data?: Record<string, unknown>) =>
    sentryService.log({ message, data: { idTransaction, ...data } });

  function complete(reason: string) {
    // The duration is 0 if no candidate with text came, since `startTime` is then still 0.
    const data = { ...counters, gatheringTimeMs: startTime && Date.now() - startTime, reason };
    sentryService.addBreadcrumb({ message: SipBreadcrumb.ICE_GATHERING_COMPLETED, data });
    log('ICE candidate gathering complete', data);
    counters = createCounters();
    startTime = 0;
  }

  const onIceCandidate: SessionHandlers['onIceCandidate'] = ({ candidate, ready }) => {
    // Done first, so the limit runs from the latest candidate and not from the first.
    clearTimeout(timer);
    try {
      const candidateType = getCandidateType(candidate);
      // A candidate with empty text is not counted and does not start the clock, but the wait
      // below still begins.
      if (candidate.candidate) {
        // Set by the first candidate of a round only.
        startTime ||= Date.now();
        if (candidateType) counters[candidateType] += 1;
        if (/tcp/i.test(candidate.candidate)) counters.tcp += 1;
        if (/udp/i.test(candidate.candidate)) counters.udp += 1;
      }

      const { address, port } = candidate;
      // The right type is not enough: without a usable address and port the search goes on.
      const isReachable = Boolean(address && address !== UNSPECIFIED_ADDRESS && port);
      if (candidateType && ICE_READY_CANDIDATE_TYPES.includes(candidateType) && isReachable) {
        log('onIceCandidate ready', { candidateType });
        complete(`${candidateType}_found`);
        ready();
        // Returns before the timer is set, so the same candidate cannot call `ready` a second
        // time.
        return;
      }
      timer = setTimeout(() => {
        complete('timeout');
        ready();
      }, ICE_CANDIDATE_GATHERING_MS);
    } catch (error) {
      telemetry.sipSendErrorToSentry({
        scope: SipCallCase.SIP_WEBRTC,
        error: new Error(`SESSION ICECANDIDATE FAILED! "${getErrorMessage(error)}"`),
      });
      log('onIceCandidate catch block');
    }
  };

  // Cancels only the pending wait and records nothing.
  return { onIceCandidate, stop: () => clearTimeout(timer) };
}
