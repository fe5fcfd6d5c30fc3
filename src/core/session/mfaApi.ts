/*
 * Defines the requests by which a user sets up, uses and removes a second factor, as endpoints
 * added to the shared API. An answer passes through a reader that yields undefined for a shape it
 * cannot use, so that a malformed answer ends as a failure. For the signed-in user's endpoints,
 * tellOutcome then turns the end of the request into a toast. Verifying and deleting a method
 * invalidate the cached list of methods. The two onboarding endpoints work with the session token
 * of an unfinished login and leave it to the caller to show a failure.
 */
import { showErrorToast, showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { type ApiCustomError, api, queryFnOf } from '../http/api.ts';
import { API_ERROR_CODES } from '../http/errorCodes.ts';
import { type ApiTransportError, isApiError, isRequestAbortedError, normalizeApiError } from '../http/errors.ts';
import { handleApiError } from '../http/handleApiError.ts';
import { awaitChange, unlessRefused } from '../http/lostAnswer.ts';
import { readAnswer, schemaOf } from '../http/readAnswer.ts';
import { type MessageId, translate } from '../intl.ts';
import { asId, asNumber, asText, fieldOf, listOf, type Reader, recordOf, required, withDefault } from '../readers.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import { isMfaSendCodeReply, type MfaSendCodeReply, type MfaSentCode, withMfaCodeTiming } from './codeTiming.ts';
import { completeLogin } from './completeLogin.ts';
import { readLoginCompletion } from './readers.ts';
import { setLoginStatus } from './state.ts';
import type { LoginCompletion, LoginDeviceInfo, MfaMethodType } from './types.ts';

const METHOD_PATH = 'mobile/auth/mfa/method';
const RECOVERY_CODE_PATH = 'mobile/auth/mfa/recovery-code';

/**
 * The type is a plain string and not an MfaMethodType, so a kind unknown here survives the
 * reading.
 */
type ActiveMethods = { methods: { type: string }[] };
type RecoveryCodes = { recoveryCodes: string[] };
/**
 * The proof is either a code or a recovery code; the endpoint tells them apart by which key is
 * present.
 */
type MethodDeletion = { methodType: MfaMethodType } & ({ code: string } | { recoveryCode: string });
type BackupCodesRequest = { code: string } | { password: string };
type SessionVerification = {
  sessionToken: string;
  device: LoginDeviceInfo;
  /** The second factor, where the account has one. */
  methodType?: MfaMethodType;
  code?: string;
};

/** A method that this program does not know still means that the second factor is on. */
const readMethods = recordOf<ActiveMethods>({
  methods: withDefault(listOf(recordOf<{ type: string }>({ type: required(asId) })), []),
});

/**
 * Adds to the reply when the next code can be asked for. A reply of another shape gives undefined,
 * which the endpoints treat as a failure.
 */
const readSentCode: Reader<MfaSentCode> = (answer) =>
  isMfaSendCodeReply(answer) ? withMfaCodeTiming(answer) : undefined;

/** An answer without codes must not pass for a success: the old codes are void by then. */
const readRecoveryCodes: Reader<RecoveryCodes> = (answer) => {
  // The length check covers a missing list and an empty one alike: { recoveryCodes: [] } gives
  // undefined, not a success with nothing to show.
  const recoveryCodes = fieldOf('recoveryCodes', listOf(asId))(answer);
  return recoveryCodes?.length ? { recoveryCodes } : undefined;
};

const post = (url: string, data?: object) => ({ url, method: 'POST', data });
const LIST_METHODS = post(`${METHOD_PATH}/list`);
const customError = (error: string): ApiCustomError => ({ status: 'CUSTOM_ERROR', error });
/**
 * Brings whatever was thrown into the form that a queryFn must return as its error. An API error
 * passes unchanged, while new Error('x') becomes { status: 'CUSTOM_ERROR', error: 'x' }.
 */
const toQueryError = (error: unknown) =>
  isApiError(error)
    ? (error as ApiTransportError)
    : customError(error instanceof Error ? error.message : String(error));

/**
 * What tellOutcome shows. Without a success text, a request that succeeds stays silent.
 */
type Outcome = {
  success?: MessageId;
  /** Other texts for some failures; null where the dialog shows the failure beside its field. */
  failures?: Partial<Record<string, MessageId | null>>;
};

/** Tells the user how a request ended. */
const tellOutcome =
  ({ success, failures = {} }: Outcome) =>
  async (_request: unknown, { queryFulfilled }: { queryFulfilled: Promise<unknown> }) => {
    // queryFulfilled rejects when the request fails. Catching that here also keeps it from
    // surfacing as an unhandled rejection.
    try {
      await queryFulfilled;
      if (success) showSuccessToast({ message: translate(success) });
    } catch (error) {
      // Three cases follow: a text is shown as it is, null shows nothing, and undefined, for a
      // code that is not listed, goes to the general handler. So null and a missing entry must not
      // be confused.
      const failure = failures[normalizeApiError(error).errorCode];
      if (failure) showErrorToast({ message: translate(failure) });
      else if (failure === undefined) handleApiError({ error });
    }
  };

/**
 * Injecting into the shared api gives these endpoints its cache and tags, so a mutation here can
 * refresh a query that is on screen.
 */
export const mfaApi = api.injectEndpoints({
  endpoints: (build) => ({
    mfaGetUserMethods: build.query<ActiveMethods, void>({
      // The deletion sends the same request to check whether the method is gone.
      query: () => LIST_METHODS,
      responseSchema: schemaOf(readMethods),
      providesTags: ['UserMfaMethods'],
      onQueryStarted: tellOutcome({}),
    }),

    mfaSendCodeWithMethodCreation: build.mutation<
      MfaSentCode,
      { shouldCreateMethod?: boolean; methodType: MfaMethodType }
    >({
      // Up to two requests run in order, since a method has to exist before a code can be sent for
      // it. Without shouldCreateMethod only the second one runs.
      async queryFn({ shouldCreateMethod = false, methodType }, _api, _options, request) {
        if (shouldCreateMethod) {
          // The kind is called methodTypeId in this request, but methodType in the next.
          const { error } = await request(post(`${METHOD_PATH}/create`, { methodTypeId: methodType }));
          // No code is asked for when the method could not be created.
          if (error) return { error };
        }
        const { data, error } = await request(post(`${METHOD_PATH}/send`, { methodType }));
        // An aborted request keeps its own error, so that it can still be told from a real
        // failure. Otherwise the data alone decides whether a code counts as sent.
        if (error && isRequestAbortedError(error)) return { error };
        const sentCode = readSentCode(data);
        return sentCode ? { data: sentCode } : { error: customError('MFA Error: unrecognised send request response') };
      },
      onQueryStarted: tellOutcome({}),
    }),

    mfaSendCode: build.mutation<MfaSentCode, { methodType: MfaMethodType }>({
      query: (method) => post(`${METHOD_PATH}/send`, method),
      responseSchema: schemaOf(readSentCode),
      onQueryStarted: tellOutcome({}),
    }),

    mfaVerifyCode: build.mutation<RecoveryCodes, { methodType: MfaMethodType; code: string }>({
      query: (verification) => post(`${METHOD_PATH}/verify`, verification),
      responseSchema: schemaOf(readRecoveryCodes),
      // The error is looked at too, since the service may have carried out a verification whose
      // answer was lost. The list then needs reading again, while after a refusal nothing has
      // changed.
      invalidatesTags: (_answer, error) => unlessRefused(error, ['UserMfaMethods']),
      onQueryStarted: tellOutcome({
        success: 'Modals.MfaEmailVerification.success_notification_description',
        failures: { [API_ERROR_CODES.MFA.CODE_INVALID]: null },
      }),
    }),

    mfaDeleteMethod: build.mutation<unknown, MethodDeletion>({
      queryFn: queryFnOf((deletion, send) => {
        // Only a recovery code is lower-cased, so 'AB12' is sent as 'ab12'; the other kind of code
        // goes out as given.
        const proof =
          'recoveryCode' in deletion ? { ...deletion, recoveryCode: deletion.recoveryCode.toLowerCase() } : deletion;
        // True when no method of this kind is listed any more, which includes an empty list. A
        // check that itself fails gives false, so that a deletion is not reported on a guess.
        const isGone = () =>
          readAnswer(readMethods, send(LIST_METHODS)).then(
            ({ methods }) => methods.every(({ type }) => type !== deletion.methodType),
            () => false,
          );
        // When only the answer to the deletion is lost, the check decides, and a method that is
        // gone counts as deleted.
        return awaitChange(send(post(`${METHOD_PATH}/delete`, proof)), isGone);
      }),
      invalidatesTags: (_answer, error) => unlessRefused(error, ['UserMfaMethods']),
      onQueryStarted: tellOutcome({
        success: 'Modals.MfaDisableMethod.success_notification_description',
        failures: { [API_ERROR_CODES.MFA.CODE_INVALID]: null },
      }),
    }),

    mfaGenerateBackupCodes: build.mutation<RecoveryCodes, BackupCodesRequest>({
      // The key that is present chooses the path. The code is lower-cased, but a password must go
      // out exactly as typed, since its case matters.
      query: (proof) =>
        'code' in proof
          ? post(`${RECOVERY_CODE_PATH}/generate-by-recovery-code`, { code: proof.code.toLowerCase() })
          : post(`${RECOVERY_CODE_PATH}/generate-by-password`, proof),
      responseSchema: schemaOf(readRecoveryCodes),
      onQueryStarted: tellOutcome({
        success: 'Modals.MfaGenerateBackupCodes.generated_successfully_notification',
        failures: {
          [API_ERROR_CODES.MFA.ATTEMPT_LIMIT_REACHED]: 'Modals.MfaGenerateBackupCodes.limit_reached_notification',
          [API_ERROR_CODES.MFA.CODE_INVALID]: null,
          [API_ERROR_CODES.MFA.PASSWORD_INVALID]: null,
        },
      }),
    }),

    /** Ends a login, with its second factor where it needs one: with the answer the user is signed in. */
    onboardingVerifySessionToken: build.mutation<LoginCompletion, SessionVerification>({
      // The code is taken out of the arguments so that it can be put back in lower case, or left
      // out altogether.
      async queryFn({ code, ...verification }, { dispatch }, _options, request) {
        // Spreading undefined or an empty text adds no key, so a login without a second factor
        // sends no code field.
        const proof = { ...verification, ...(code && { code: code.toLowerCase() }) };
        const { data, error } = await request(post('mobile/anonymous/onboarding/mfa/verify', proof));
        try {
          // Thrown so that a refused request and a failure in completeLogin share the handling
          // below.
          if (error) throw error;
          // An answer that cannot be read becomes an empty completion, and completeLogin has to
          // deal with the missing access token.
          const completion = readLoginCompletion(data) ?? {};
          // Awaited before the data is returned, so whoever receives the data can rely on the
          // login being complete.
          await dispatch(completeLogin(completion));
          return { data: completion };
        } catch (failure) {
          // The login status stays at LOADING while the second factor is awaited, so a failure has
          // to end it here.
          dispatch(setLoginStatus(RequestStatus.FAILED));
          return { error: toQueryError(failure) };
        }
      },
    }),

    onboardingRequestMfaCode: build.mutation<MfaSendCodeReply, { sessionToken: string; methodType: MfaMethodType }>({
      // The session token stands in the body because nobody is signed in yet. Unlike mfaSendCode,
      // this returns the plain number of seconds, without a computed time.
      query: (data) => post('mobile/auth/anonymous/mfa/send', data),
      responseSchema: schemaOf(recordOf<MfaSendCodeReply>({ destination: asText, resendInSeconds: asNumber })),
    }),
  }),
});

/**
 * RTK Query derives these names from the endpoints, so renaming an endpoint renames its hook.
 */
export const {
  useMfaGetUserMethodsQuery,
  useMfaSendCodeWithMethodCreationMutation,
  useMfaSendCodeMutation,
  useMfaVerifyCodeMutation,
  useMfaDeleteMethodMutation,
  useMfaGenerateBackupCodesMutation,
  useOnboardingVerifySessionTokenMutation,
  useOnboardingRequestMfaCodeMutation,
} = mfaApi;
