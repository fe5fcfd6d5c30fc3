import { useState } from 'react';
import { API_ERROR_CODES } from '#core/http/errorCodes.ts';
import { normalizeApiError } from '#core/http/errors.ts';

type Input = { value: string; errorMessage?: string };

type Options<Name extends string> = {
  /** The text under an input whose proof the service refuses. */
  inputs: Record<Name, { errorMessage: string }>;
  /** How the last request ended, when it failed. */
  responseError: unknown;
};

const REFUSED_PROOF_CODES: string[] = [API_ERROR_CODES.MFA.CODE_INVALID, API_ERROR_CODES.MFA.PASSWORD_INVALID];

const isProofRefused = (error: unknown) =>
  error !== undefined && REFUSED_PROOF_CODES.includes(normalizeApiError(error).errorCode);

/**
 * The fields of a dialog in which one proof is enough: a one-time code, a backup code or the password. At most one is
 * filled, and that one is sent.
 */
export function useMfaPopupInputs<Name extends string>({ inputs, responseError }: Options<Name>) {
  const [filled, setFilled] = useState<{ name: Name; value: string }>();
  const [isRefused, setIsRefused] = useState(false);
  const [seenError, setSeenError] = useState<unknown>();

  // A refusal counts from its arrival until the user types again.
  if (responseError !== seenError) {
    setSeenError(responseError);
    if (isProofRefused(responseError)) setIsRefused(true);
  }

  const readInput = (name: Name): Input => {
    const value = filled?.name === name ? filled.value : '';
    return { value, errorMessage: isRefused && value ? inputs[name].errorMessage : undefined };
  };

  return {
    inputs: Object.fromEntries(Object.keys(inputs).map((name) => [name, readInput(name as Name)])) as Record<
      Name,
      Input
    >,
    setInputValue({ name, value }: { name: Name; value: string }) {
      setFilled({ name, value });
      setIsRefused(false);
    },
  };
}
