/*
 * Reports one failure to two places in the form each needs. The error reporter gets title and
 * message joined in a new Error, along with the extras and fingerprint, while the analytics get
 * them as separate fields with the originator and transaction.
 */
import { isErrorWithMessage } from '#core/http/errors.ts';
import type { SipCallCase } from '#core/sip/telemetryCases.ts';
import type { CallOriginator } from '#core/sip/types.ts';
import type { CallingContext } from './callingContext.ts';

/**
 * Accepts whatever was thrown: a bare string comes back unchanged through String.
 */
export const getErrorMessage = (error: unknown) => (isErrorWithMessage(error) ? error.message : String(error));

type Failure = {
  scope: SipCallCase;
  title: string;
  /** What was thrown, or the bare message. */
  error: unknown;
  originator: CallOriginator;
  transactionId: string;
  extras?: Record<string, unknown>;
  fingerprint?: string[];
};

/** Tells the error reporter and the analytics why something failed in a call. */
export function reportFailure(
  { telemetry }: Pick<CallingContext, 'telemetry'>,
  { scope, title, error, originator, transactionId, extras, fingerprint }: Failure,
): void {
  const message = getErrorMessage(error);
  telemetry.sipSendErrorToSentry({ scope, error: new Error(`${title} "${message}"`), extras, fingerprint });
  telemetry.sipSendErrorToGTM({
    sipCallCase: scope,
    sipCallOriginator: originator,
    sipCallTitle: title,
    sipCallDescription: message,
    sipCallTransactionId: transactionId,
  });
}
