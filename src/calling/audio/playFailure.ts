import { isErrorWithMessage } from '#core/http/errors.ts';

/** The browser lets no sound start before the user has clicked into the page. */
export const isPlayRefused = (failure: unknown): boolean =>
  isErrorWithMessage(failure) && failure.name === 'NotAllowedError';

/** Turns a failed `play()` into an error that can be reported. */
export const createPlayError = (failure: unknown, otherwise: string): Error => {
  const { message, name } = failure instanceof Error ? failure : { message: '', name: '' };
  return new Error(message || name || otherwise);
};
