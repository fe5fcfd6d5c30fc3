import type { BadgeColorScheme } from '#ui/badge/Badge.tsx';
import type { MessageId } from '../intl.ts';
import { type CallOutcome, ProspectOutcome, SalesPitchStage } from './types.ts';

export const CALL_OUTCOME_LABELS: Record<CallOutcome, MessageId> = {
  WON: 'Features.PowerDialer.Outcome.won',
  CALLBACK_AGREED: 'Features.PowerDialer.Outcome.callback_agreed',
  LOST: 'Features.PowerDialer.Outcome.lost',
  UNDECIDED: 'Features.PowerDialer.Outcome.undecided',
  DO_NOT_CALL_MANUAL: 'Features.PowerDialer.Outcome.do_not_call_manual',
  DO_NOT_CALL_AUTO: 'Features.PowerDialer.Outcome.do_not_call_auto',
  VOICEMAIL_LEFT: 'Features.PowerDialer.Outcome.voicemail_left',
  VOICEMAIL_NOT_LEFT: 'Features.PowerDialer.Outcome.voicemail_not_left',
  IVR_DROPPED: 'Features.PowerDialer.Outcome.ivr_dropped',
  WRONG_NUMBER: 'Features.PowerDialer.Outcome.wrong_number',
  INVALID_NUMBER: 'Features.PowerDialer.Outcome.invalid_number',
  SKIPPED: 'Features.PowerDialer.Outcome.skipped',
  NO_ANSWER: 'Features.PowerDialer.Outcome.no_answer',
};

export const CALL_OUTCOME_COLOR_SCHEMES: Record<CallOutcome, BadgeColorScheme> = {
  WON: 'lime-green',
  CALLBACK_AGREED: 'lime-green',
  LOST: 'hr-pink',
  UNDECIDED: 'purple-violet',
  DO_NOT_CALL_MANUAL: 'hr-pink',
  DO_NOT_CALL_AUTO: 'grey-dark',
  VOICEMAIL_LEFT: 'purple-violet',
  VOICEMAIL_NOT_LEFT: 'crystal-blue',
  IVR_DROPPED: 'crystal-blue',
  WRONG_NUMBER: 'pumpkin-yellow',
  INVALID_NUMBER: 'pumpkin-yellow',
  SKIPPED: 'crystal-blue',
  NO_ANSWER: 'crystal-blue',
};

/** Names the outcomes that the user can choose, in the order in which they are offered. */
export const PROSPECT_OUTCOME_BY_CALL_OUTCOME: Partial<Record<CallOutcome, ProspectOutcome>> = {
  WON: ProspectOutcome.CALLBACK,
  LOST: ProspectOutcome.REMOVE,
  CALLBACK_AGREED: ProspectOutcome.CALLBACK,
  UNDECIDED: ProspectOutcome.REQUEUE,
  VOICEMAIL_LEFT: ProspectOutcome.REQUEUE,
  VOICEMAIL_NOT_LEFT: ProspectOutcome.REQUEUE,
  IVR_DROPPED: ProspectOutcome.REQUEUE,
  WRONG_NUMBER: ProspectOutcome.REMOVE,
};

export const WRAP_UP_CALL_OUTCOMES = Object.keys(PROSPECT_OUTCOME_BY_CALL_OUTCOME) as CallOutcome[];

export const allowsCallback = (outcome: CallOutcome | null) =>
  outcome !== null && PROSPECT_OUTCOME_BY_CALL_OUTCOME[outcome] === ProspectOutcome.CALLBACK;

export const SALES_PITCH_STAGES = Object.values(SalesPitchStage);

export const SALES_PITCH_STAGE_LABELS: Record<SalesPitchStage, MessageId> = {
  NOT_ARGUED: 'Features.PowerDialer.SalesPitch.not_argued',
  PARTIALLY_ARGUED: 'Features.PowerDialer.SalesPitch.partially_argued',
  FULLY_ARGUED: 'Features.PowerDialer.SalesPitch.fully_argued',
};
