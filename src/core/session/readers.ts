/*
 * Turns the untyped answers of the session requests into typed objects, one reader for each kind
 * of answer.
 */
import { asBoolean, asId, asNumber, asText, listOf, oneOf, recordOf, withDefault } from '../readers.ts';
import {
  type AuthKeyAnswer,
  type CaptchaStatus,
  type ExchangeCodeAnswer,
  type LoginAnswer,
  type LoginCompletion,
  type MfaMethod,
  MfaMethodType,
  type StatusAnswer,
} from './types.ts';

/**
 * A kind that is not in MfaMethodType is read as EMAIL, so [{ type: 'OTHER' }] still gives a list
 * with one method, and the login goes on to ask for a second factor.
 */
export const readLoginAnswer = recordOf<LoginAnswer>({
  sessionToken: recordOf<{ token?: string }>({ token: asId }),
  // A method that this program does not know still means that a second factor is needed.
  availableMethods: listOf(recordOf<MfaMethod>({ type: withDefault(oneOf(MfaMethodType), MfaMethodType.EMAIL) })),
});

/**
 * Both fields may be missing, so whoever completes the login has to check for the access token.
 */
export const readLoginCompletion = recordOf<LoginCompletion>({ accessToken: asId, unusedRecoveryCodeCount: asNumber });

export const readAuthKeyAnswer = recordOf<AuthKeyAnswer>({ key: asId, userDeviceId: asId });

export const readStatusAnswer = recordOf<StatusAnswer>({ status: asText });

export const readExchangeCodeAnswer = recordOf<ExchangeCodeAnswer>({ status: asText, code: asId });

export const readCaptchaStatus = recordOf<CaptchaStatus>({ captchaRequired: asBoolean });
