/*
 * Drives the second-factor endpoints through a new store for each sign-in, against a service that
 * runs locally. A test signs in with a fresh account, dispatches endpoints and then looks at the
 * result, at the account as the service holds it, or at the toasts. To play a lost or odd answer,
 * it sets an interruption for a named request just before that request is sent. The toasts live
 * outside the store, so they are emptied before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Refusal } from '#standin/service/requests.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { loginUser } from './login.ts';
import { mfaApi } from './mfaApi.ts';

/**
 * Hoisted code runs before the static imports are evaluated, so the service is up when the modules
 * under test load. For the same reason its own module is imported dynamically.
 */
const service = await vi.hoisted(async () => (await import('#testing/localService.ts')).startLocalService());

const readToasts = () => toastNotifications.getState().toasts.map(({ type, message }) => `${type}: ${message}`);

async function signIn() {
  const account = service.addAccount();
  const { dispatch, getState } = createTestStore();
  await dispatch(loginUser({ email: account.user.email, password: account.password }));
  return { account, dispatch, getState };
}

beforeEach(() => toastNotifications.reset());

const { mfaGetUserMethods, mfaSendCodeWithMethodCreation, mfaVerifyCode, mfaGenerateBackupCodes, mfaDeleteMethod } =
  mfaApi.endpoints;

test('a user sets up a second factor, and takes it away with a backup code', async () => {
  const { account, dispatch } = await signIn();
  const methodType = 'EMAIL';

  const sent = await dispatch(mfaSendCodeWithMethodCreation.initiate({ shouldCreateMethod: true, methodType }));
  expect(sent.data).toMatchObject({ destination: account.user.email, canResendAt: expect.any(Number) });

  // CODE_INVALID is mapped to null in the endpoint's failures, which is why the toast list stays
  // empty below.
  expect((await dispatch(mfaVerifyCode.initiate({ methodType, code: 'wrong' }))).error).toMatchObject({
    code: 'mfa-verification.code-invalid',
  });
  // The dialog says it beside the field.
  expect(readToasts()).toEqual([]);

  const { code } = account.secondFactor;
  const { recoveryCodes = [] } = await dispatch(mfaVerifyCode.initiate({ methodType, code })).unwrap();
  // Upper case takes the code through the endpoint's lower-casing, as when a user types it in
  // capitals.
  const recoveryCode = recoveryCodes[0]?.toUpperCase() ?? '';
  await dispatch(mfaDeleteMethod.initiate({ methodType, recoveryCode })).unwrap();
  expect(account.secondFactor.methods).toEqual([]);
  // The newest toast comes first: the activation happened before the deletion, yet stands second.
  expect(readToasts()).toEqual([
    'success: Two-factor authentication is disabled.',
    'success: Two-factor authentication activated successfully.',
  ]);
});

test('a second factor is told as off when only the answer to its deletion is lost', async () => {
  const { account, dispatch, getState } = await signIn();
  Object.assign(account.secondFactor, { methods: ['EMAIL'], code: '123456' });
  // This query keeps its subscription, so once the deletion invalidates the tag, the list is
  // fetched again.
  await dispatch(mfaGetUserMethods.initiate());
  service.interruptions.cutNext('POST /mobile/auth/mfa/method/delete');

  await dispatch(mfaDeleteMethod.initiate({ methodType: 'EMAIL', code: '123456' }));

  // The list is fetched again after the mutation has settled, so its new value has to be waited
  // for.
  await expect.poll(() => mfaGetUserMethods.select()(getState()).data).toEqual({ methods: [] });
  expect(readToasts()).toEqual(['success: Two-factor authentication is disabled.']);
});

test('who asks for backup codes too often reads why there are none', async () => {
  const { dispatch } = await signIn();
  const request = 'POST /mobile/auth/mfa/recovery-code/generate-by-password';
  service.interruptions.failNext(request, new Refusal(209, { code: 'mfa.attempt-limit-reached' }));

  await dispatch(mfaGenerateBackupCodes.initiate({ password: 'x' }));

  // The text mapped to this error code replaces the general handling, so there is one toast and
  // not two.
  expect(readToasts()).toHaveLength(1);
  expect(readToasts()[0]).not.toContain('Oops');
});

test('a method of an unknown kind counts as a second factor', async () => {
  const { dispatch } = await signIn();
  // This kind passes because the reader takes the type as a plain id and does not match it against
  // the known kinds.
  const methods = [{ type: 'AUTHENTICATOR' }];
  service.interruptions.answerNext('POST /mobile/auth/mfa/method/list', Response.json({ methods }));

  expect(await dispatch(mfaGetUserMethods.initiate()).unwrap()).toEqual({ methods });
});

// The first answer is no object at all, and the second has a text where a number of seconds
// belongs.
test.each([['a text'], [{ resendInSeconds: 'soon' }]])(
  'the answer %j does not pass for a sent code',
  async (answer) => {
    const { dispatch } = await signIn();
    service.interruptions.answerNext('POST /mobile/auth/mfa/method/send', Response.json(answer));

    const { data } = await dispatch(mfaApi.endpoints.mfaSendCode.initiate({ methodType: 'EMAIL' }));

    expect(data).toBeUndefined();
    expect(readToasts()).toEqual([expect.stringMatching(/^error/)]);
  },
);
