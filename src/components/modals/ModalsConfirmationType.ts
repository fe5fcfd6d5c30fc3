/*
 * Lists the kinds of confirmation and what follows from each: whether its button is red, and which
 * drawing it has. `ModalsConfirmation` looks both up by the type. The compiler asks for an entry
 * in the record of drawings for each new kind, but not in the list of destructive ones: a kind
 * missing there gets the colour of the edition.
 */
import { IllustrationName } from '../illustrations/IllustrationName.ts';

export const ModalsConfirmationType = {
  DEFAULT: 'DEFAULT',
  DISCONNECT: 'DISCONNECT',
  DELETE_CONVERSATION: 'DELETE_CONVERSATION',
  DELETE_CONTACT: 'DELETE_CONTACT',
  DELETE_CALL_HISTORY: 'DELETE_CALL_HISTORY',
  DELETE_CALL_RECORDING: 'DELETE_CALL_RECORDING',
  DELETE_VOICEMAIL: 'DELETE_VOICEMAIL',
  LACK_OF_CREDITS: 'LACK_OF_CREDITS',
  CREDIT_CARD_MISMATCH: 'CREDIT_CARD_MISMATCH',
  PREMIUM_FEATURE: 'PREMIUM_FEATURE',
  NUMBER_RESUBSCRIBE: 'NUMBER_RESUBSCRIBE',
  PLAN_RESUBSCRIBE: 'PLAN_RESUBSCRIBE',
  CANCEL_SUBSCRIPTION: 'CANCEL_SUBSCRIPTION',
} as const;
/**
 * The union of the values above. It shares its name with the object, so one import serves as both
 * value and type.
 */
export type ModalsConfirmationType = (typeof ModalsConfirmationType)[keyof typeof ModalsConfirmationType];

/** What cannot be undone: the confirm button is red. */
export const DESTRUCTIVE_CONFIRMATION_TYPES: readonly ModalsConfirmationType[] = [
  ModalsConfirmationType.DISCONNECT,
  ModalsConfirmationType.DELETE_CONVERSATION,
  ModalsConfirmationType.DELETE_CONTACT,
  ModalsConfirmationType.DELETE_CALL_HISTORY,
  ModalsConfirmationType.DELETE_CALL_RECORDING,
  ModalsConfirmationType.DELETE_VOICEMAIL,
];

/**
 * A kind without a drawing has to say so with `undefined`, since a `Record` allows no missing key.
 * Two kinds may share a drawing, as the recording and the voicemail do.
 */
export const CONFIRMATION_ILLUSTRATIONS: Record<ModalsConfirmationType, IllustrationName | undefined> = {
  DEFAULT: undefined,
  DISCONNECT: IllustrationName.LOGOUT,
  DELETE_CONVERSATION: IllustrationName.CONVERSATION_DELETE,
  DELETE_CONTACT: IllustrationName.CONTACT_DELETE,
  DELETE_CALL_HISTORY: IllustrationName.CALL_LOG_DELETE,
  DELETE_CALL_RECORDING: IllustrationName.RECORDING_DELETE,
  DELETE_VOICEMAIL: IllustrationName.RECORDING_DELETE,
  LACK_OF_CREDITS: IllustrationName.CREDITS,
  CREDIT_CARD_MISMATCH: IllustrationName.CREDIT_CARD_LOCATION,
  PREMIUM_FEATURE: IllustrationName.PREMIUM_FEATURE,
  NUMBER_RESUBSCRIBE: IllustrationName.NUMBER_RENEWAL,
  PLAN_RESUBSCRIBE: IllustrationName.SUBSCRIPTION_RENEWAL,
  CANCEL_SUBSCRIPTION: IllustrationName.UNSUBSCRIBE,
};

/** The colours of the confirm button. */
export const ModalsConfirmationColorScheme = {
  DESTRUCTIVE: 'destructive',
  B2B: 'brand-b2b',
  B2C: 'brand-b2c',
} as const;
/**
 * `Button` takes these strings as its `colorScheme`; the two brand ones are also looked up as
 * class names in `brandAccent.module.css`.
 */
export type ModalsConfirmationColorScheme =
  (typeof ModalsConfirmationColorScheme)[keyof typeof ModalsConfirmationColorScheme];
