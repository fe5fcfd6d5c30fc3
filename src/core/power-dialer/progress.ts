import { CallOutcome, type Prospect } from './types.ts';

/** After these outcomes a prospect is not called again. */
export const PROSPECT_COMPLETING_OUTCOMES: ReadonlySet<CallOutcome> = new Set([
  CallOutcome.WON,
  CallOutcome.CALLBACK_AGREED,
  CallOutcome.LOST,
  CallOutcome.WRONG_NUMBER,
]);

/** Tells which counters of its campaign an outcome raises. The prospect is the one read before the call. */
export const getOutcomeProgress = (
  outcome: CallOutcome,
  { callAttempts = 0, maxCallAttempts = 0 }: Partial<Prospect> = {},
) => ({
  isCalled: callAttempts === 0,
  isCompleted: PROSPECT_COMPLETING_OUTCOMES.has(outcome) || callAttempts + 1 >= maxCallAttempts,
});
