import { MESSAGE_CONSTANTS } from '#core/constants/limits.ts';
import { translate } from '#core/intl.ts';

const { MIN_LENGTH, MAX_LENGTH } = MESSAGE_CONSTANTS;

/** A message is either a text or one file. */
export type MessageContent = string | File;

export const isMessageContentValid = (content: MessageContent) =>
  typeof content !== 'string' || content.trim().length >= MIN_LENGTH;

/** Says why a text cannot be sent; `undefined` if it can. */
export function describeLengthError({ length }: string): string | undefined {
  const inputName = 'Message';
  if (length < MIN_LENGTH) return translate('InputErrors.General.MinLength', { inputName, length: MIN_LENGTH });
  if (length > MAX_LENGTH) return translate('InputErrors.General.MaxLength', { inputName, length: MAX_LENGTH });
  return undefined;
}
