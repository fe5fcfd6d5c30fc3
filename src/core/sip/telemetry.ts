/*
 * Turns what happens to calls into analytics events and error reports. `createSipTelemetry` wraps
 * the two services in a set of senders that hold no state of their own; components get them
 * through `useSipTelemetry`, while thunks build them from the services they are handed. Events
 * about a single call go through `pushCall`, which adds the codec setting, whereas errors and logs
 * go through plain `push`. Remote numbers are masked and the extras of an error are redacted
 * before they are handed on.
 */
import { useMemo } from 'react';
import { AnalyticsEvent } from '../analytics/events.ts';
import { isApiError, isErrorWithMessage } from '../http/errors.ts';
import { normalizePhoneNumber, parsePhoneNumber } from '../phone/phoneNumbers.ts';
import { useAppDispatch } from '../store/hooks.ts';
import type { ServiceRegistry } from '../store/serviceRegistry.ts';
import type { AppThunk } from '../store/types.ts';
import { isHdCodecEnabled } from './capabilities.ts';
import { redactCallSecrets } from './redactCallSecrets.ts';
import { SipCallCase } from './telemetryCases.ts';
import { type CallCTA, CallOriginator, SipCallDirection } from './types.ts';

export type SipReport = {
  sipCallCase: SipCallCase;
  sipCallOriginator: CallOriginator;
  sipCallTitle: string;
  sipCallDescription: string;
  sipCallTransactionId: string;
};

type SipError = {
  scope: SipCallCase;
  error: unknown;
  extras?: Record<string, unknown>;
  fingerprint?: string[];
};

type FailedCall = { propTransactionId: string; propPhoneNumberRemote: string };

type EstablishedCall = FailedCall & {
  propOriginator: CallOriginator;
  propTimestampCreated: number;
  propTimestampRang: number;
};

type EndedCall = {
  propTransactionId: string;
  /** Who started the call, and who ended it. */
  propOriginatorInit: CallOriginator;
  propOriginatorEvent: CallOriginator;
  propStatus: string;
  propTimeStart?: Date | null;
  propTimeEnd?: Date | null;
  propCallMOS: number;
  propCallMOSJitterAverage: number;
  propCallMOSLatencyAverage: number;
  propCallMOSPacketsLost: number;
  propCallMOSDescription: string;
  propCallMOSNetworkType: string;
  propCallMOSNetworkChangedDuringTheCall: string;
};

/**
 * Keeps the first four characters and the length: `33612345678` becomes `3361*******`. An empty
 * number stays empty.
 */
const maskPhoneNumber = (phoneNumber: string) => phoneNumber.slice(0, 4).padEnd(phoneNumber.length, '*');

export const millisecondsBetween = (start: Date | number, end: Date | number) => Number(end) - Number(start);

/**
 * Whole seconds, rounded: 1000 to 4600 is 3.6 seconds and gives 4. An invalid date makes the
 * difference `NaN`, which `|| 0` turns into 0.
 */
const secondsBetween = (start: Date | number, end: Date | number) =>
  Math.round(millisecondsBetween(start, end) / 1000) || 0;

/**
 * The plus sign makes the parser take the number as international, so it has to include its
 * country code: `33170000000` is parsed as `+33170000000`. Gives `undefined` when nothing could be
 * parsed.
 */
const readCountry = (phoneNumber: string) => parsePhoneNumber(`+${normalizePhoneNumber(phoneNumber)}`)?.country;

/** What the program tells the error reporter and the analytics of calls. */
export function createSipTelemetry({
  analyticsService,
  sentryService,
}: Pick<ServiceRegistry, 'analyticsService' | 'sentryService'>) {
  const push = (event: AnalyticsEvent, variables: object) => analyticsService.pushToDataLayer({ event, variables });

  // Adds the codec setting as the text `true` or `false`, read anew at each push. It is set after
  // the spread, so it wins over a field of the same name.
  const pushCall = (event: AnalyticsEvent, variables: object) =>
    push(event, { ...variables, callIsCodecPCMA: String(isHdCodecEnabled()) });

  const createFailureSender =
    (event: AnalyticsEvent) =>
    ({ propTransactionId, propPhoneNumberRemote }: FailedCall) =>
      pushCall(event, {
        callTransactionId: propTransactionId,
        callRemoteNumber: maskPhoneNumber(propPhoneNumberRemote),
      });

  return {
    sipSendErrorToSentry: ({ scope, error, extras, fingerprint }: SipError) =>
      sentryService.captureException({
        error,
        scope: { scopeKey: SipCallCase.SIP, scopeValue: scope },
        extras: extras && redactCallSecrets(extras),
        fingerprint,
      }),

    sipSendErrorToGTM: (report: SipReport) => push(AnalyticsEvent.CALL_ERRORS, report),
    sipSendLogToGTM: (report: SipReport) => push(AnalyticsEvent.CALL_LOGS, report),

    // A call counts as international when the countries of the two numbers differ: +33 to +33
    // gives `false`, +33 to +1 gives `true`.
    sipSendLogToGTMCallInitOutgoing: (call: {
      propPhoneNumberLocal: string;
      propPhoneNumberRemote: string;
      propCTA: CallCTA;
      propHasContact: boolean;
    }) =>
      pushCall(AnalyticsEvent.CALL_INIT_OUTGOING, {
        callIsContact: String(call.propHasContact),
        callIsInternational: String(readCountry(call.propPhoneNumberLocal) !== readCountry(call.propPhoneNumberRemote)),
        callCTA: call.propCTA,
      }),

    sipSendLogToGTMCallBusyOutgoing: createFailureSender(AnalyticsEvent.CALL_BUSY_OUTGOING),
    sipSendLogToGTMCallNotFoundOutgoing: createFailureSender(AnalyticsEvent.CALL_NOTFOUND_OUTGOING),
    sipSendLogToGTMCallUnavailableOutgoing: createFailureSender(AnalyticsEvent.CALL_UNAVAILABLE_OUTGOING),
    sipSendLogToGTMCallAddressIncompleteOutgoing: createFailureSender(AnalyticsEvent.CALL_ADDRESS_INCOMPLETE_OUTGOING),

    // Both timestamps are in milliseconds and must be set already: a call record holds 0 for a
    // moment that has not come, and the set-up time would then be meaningless.
    sipSendLogToGTMCallEstablished: (call: EstablishedCall) =>
      pushCall(
        call.propOriginator === CallOriginator.LOCAL
          ? AnalyticsEvent.CALL_ESTABLISHED_OUTGOING
          : AnalyticsEvent.CALL_ESTABLISHED_INCOMING,
        {
          callTransactionId: call.propTransactionId,
          callRemoteNumber: maskPhoneNumber(call.propPhoneNumberRemote),
          callSetupTime: secondsBetween(call.propTimestampCreated, call.propTimestampRang),
        },
      ),

    // While the end is missing, the call is measured up to now. With neither start nor end, both
    // count as now and the duration is 0.
    sipSendLogToGTMCallEnded: (call: EndedCall) =>
      pushCall(AnalyticsEvent.CALL_ENDED, {
        callTransactionId: call.propTransactionId,
        callDirection:
          call.propOriginatorInit === CallOriginator.LOCAL ? SipCallDirection.OUTGOING : SipCallDirection.INCOMING,
        callEventOriginator: call.propOriginatorEvent,
        callEventStatus: call.propStatus,
        callDuration: secondsBetween(call.propTimeStart ?? Date.now(), call.propTimeEnd ?? Date.now()),
        callMOS: call.propCallMOS,
        callMOSJitterAverage: call.propCallMOSJitterAverage,
        callMOSLatencyAverage: call.propCallMOSLatencyAverage,
        callMOSPacketsLost: call.propCallMOSPacketsLost,
        callMOSDescription: call.propCallMOSDescription,
        callMOSNetworkType: call.propCallMOSNetworkType,
        callMOSNetworkChangedDuringTheCall: call.propCallMOSNetworkChangedDuringTheCall,
      }),
  };
}

export type SipTelemetry = ReturnType<typeof createSipTelemetry>;

const getSipTelemetry = (): AppThunk<SipTelemetry> => (_dispatch, _getState, services) => createSipTelemetry(services);

export function useSipTelemetry(): SipTelemetry {
  const dispatch = useAppDispatch();
  // `dispatch` keeps its identity, so the senders stay the same object between renders and can
  // stand in the dependencies of an effect.
  return useMemo(() => dispatch(getSipTelemetry()), [dispatch]);
}

/** Reports why a call could not be set up. An answer of the service is no fault of the program, so only analytics hear of it. */
export const reportSipError =
  ({
    error,
    scope,
    callOriginator,
    errorTitle,
  }: {
    error: unknown;
    scope: SipCallCase;
    callOriginator: CallOriginator;
    errorTitle: string;
  }): AppThunk =>
  (_dispatch, _getState, services) => {
    const { sipSendErrorToGTM, sipSendErrorToSentry } = createSipTelemetry(services);
    const message = isErrorWithMessage(error) ? error.message : String(error);
    // Wraps the message in a new `Error`, so that a thrown value of whatever kind is captured
    // together with its title, as in `No call: "Dev Error: none"`.
    if (!isApiError(error)) sipSendErrorToSentry({ scope, error: new Error(`${errorTitle}: "${message}"`) });

    // Analytics get both kinds of failure. For an API error, an empty description falls back to
    // the code. No transaction id is passed in here, so it is left empty.
    sipSendErrorToGTM({
      sipCallCase: scope,
      sipCallOriginator: callOriginator,
      sipCallTitle: errorTitle,
      sipCallDescription: isApiError(error) ? String(error.description || error.code) : message,
      sipCallTransactionId: '',
    });
  };
