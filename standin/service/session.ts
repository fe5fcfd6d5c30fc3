/*
 * Takes an account from login to an open session, by way of maps in the service state. A login
 * with a good password only files the account under a pending token; verifying the second factor
 * spends that token and opens the session. A session can also create an exchange code, with which
 * another device gets a session directly. Password recovery stands apart, with a mailed token that
 * lasts until a new password is set. Refusals here have status 209, and the client tells them
 * apart by `code`.
 */
import { randomUUID } from 'node:crypto';
import { type Account, OTHER_USERS } from './accounts.ts';
import { type AnonymousRequests, Refusal, type Requests } from './requests.ts';
import { isProofGood, type Proof, sendCode } from './secondFactor.ts';
import type { ServiceState } from './state.ts';

/**
 * `mobileToken` is what the captcha check goes by; a session stores it apart from the other
 * fields.
 */
interface LoginDevice {
  mobileToken: string;
  name?: string;
  os?: string;
  hardware?: string;
  timeZone?: string;
}

export function findAccount({ accounts, origin }: ServiceState, email: string): Account | undefined {
  const address = email.trim().toLowerCase();
  const known = accounts.find(({ user }) => user.email === address);
  const other = OTHER_USERS[address];
  if (known || !other) return known;

  const account = other.createAccount(origin, accounts.length);
  // The account takes the address it was looked up by; otherwise the next lookup could miss it and
  // create a second one.
  account.user.email = address;
  accounts.push(account);
  return account;
}

/**
 * Leaves the token in place, so a client can ask for a code, or mistype one, and go on with the
 * same login.
 */
function findPendingLogin({ pendingLogins }: ServiceState, sessionToken: string) {
  const account = pendingLogins.get(sessionToken);
  if (!account) throw new Refusal(209, { code: 'mfa.session-invalid' });
  return account;
}

/**
 * The access token is the key of the map and is not kept in the session itself, which is why
 * logout has to search for it.
 */
function openSession({ sessions }: ServiceState, account: Account, { mobileToken, ...device }: LoginDevice) {
  const accessToken = randomUUID();
  sessions.set(accessToken, { account, mobileToken, userDeviceId: randomUUID(), device });
  return { accessToken };
}

function checkDevice({ isCaptchaRequired, checkedDevices }: ServiceState, mobileToken: string) {
  if (isCaptchaRequired && !checkedDevices.has(mobileToken))
    throw new Refusal(209, { code: 'mobile-token.not-verified' });
}

export const loginRequests: AnonymousRequests = {
  'POST /mobile/anonymous/onboarding/v2/login': (
    { email, password, device }: { email: string; password: string; device: LoginDevice },
    { service },
  ) => {
    // Comes before the account is looked up, so a device that still owes a captcha gets the same
    // refusal whatever the email and password are.
    checkDevice(service, device.mobileToken);
    const account = findAccount(service, email);
    // An unknown address and a wrong password give the same code.
    if (account?.password !== password) throw new Refusal(209, { code: 'validation.invalid' });
    const token = randomUUID();
    service.pendingLogins.set(token, account);
    return { sessionToken: { token }, availableMethods: account.secondFactor.methods.map((type) => ({ type })) };
  },

  'POST /mobile/auth/anonymous/mfa/send': ({ sessionToken }: { sessionToken: string }, { service }) =>
    sendCode(findPendingLogin(service, sessionToken), service),

  'POST /mobile/anonymous/onboarding/mfa/verify': (
    { sessionToken, device, ...proof }: { sessionToken: string; device: LoginDevice } & Proof,
    { service },
  ) => {
    const account = findPendingLogin(service, sessionToken);
    // An account without methods passes with no proof at all, but the client must still make this
    // request, since only it opens the session.
    const hasSecondFactor = account.secondFactor.methods.length > 0;
    if (hasSecondFactor && !isProofGood(account, proof)) {
      const isRecovery = proof.methodType === 'RECOVERY_CODE';
      throw new Refusal(209, { code: isRecovery ? 'invalid-recovery-code' : 'invalid-mfa-code' });
    }
    // Deleted only after the proof is accepted; from then on the token cannot open a second
    // session.
    service.pendingLogins.delete(sessionToken);
    return {
      ...openSession(service, account, device),
      ...(hasSecondFactor && { unusedRecoveryCodeCount: account.secondFactor.recoveryCodes.length }),
    };
  },

  'POST /mobile/anonymous/login-by-code': ({ code, device }: { code: string; device: LoginDevice }, { service }) => {
    const account = service.exchangeCodes.get(code);
    if (!account) throw new Refusal(209, { code: 'credentials.invalid' });
    // A code works once.
    service.exchangeCodes.delete(code);
    return openSession(service, account, device);
  },

  'POST /mobile/auth/anonymous/captcha/status': ({ mobileToken }: LoginDevice, { service }) => ({
    captchaRequired: service.isCaptchaRequired && !service.checkedDevices.has(mobileToken),
  }),
  'POST /mobile/auth/anonymous/captcha/verify-and-register-token': ({ mobileToken }: LoginDevice, { service }) => {
    // From now on `checkDevice` lets this token through, for login as well as for password
    // recovery.
    service.checkedDevices.add(mobileToken);
    return { mobileToken };
  },

  'POST /mobile/password-recovery': ({ email, mobileToken }: { email: string } & LoginDevice, { service }) => {
    checkDevice(service, mobileToken);
    const account = findAccount(service, email);
    // A stranger must not learn who has an account.
    if (!account) return;
    // Nothing is returned on this path either, so the answer is `{}` whether or not the account
    // exists.
    const token = randomUUID();
    service.passwordRecoveries.set(token, account);
    service.sendEmail({ to: account.user.email, text: `Choose a new password: /password-recovery?token=${token}` });
  },
  'GET /mobile/is-password-recovery-token-ok': ({ token }: { token: string }, { service }) => ({
    status: service.passwordRecoveries.has(token) ? 'OK' : 'INVALID',
  }),
  'POST /mobile/choose-new-password': (
    { firstPwd, secondPwd, token }: { firstPwd: string; secondPwd: string; token: string },
    { service },
  ) => {
    const account = service.passwordRecoveries.get(token);
    // A bad token and two different passwords both give a normal answer with `INVALID`, not a
    // refusal. The token is kept, as it is for a repeated old password, so the user can try again.
    if (!account || firstPwd !== secondPwd) return { status: 'INVALID' };
    if (firstPwd === account.password) throw new Refusal(209, { code: 'same-password' });
    account.password = firstPwd;
    service.passwordRecoveries.delete(token);
    return { status: 'OK' };
  },
};

export const sessionRequests: Requests = {
  'POST /mobile/renew-auth-key': (_body, { session }) => {
    // Replaces the session's former key, while the device id stays the same for the whole session.
    session.authKey = randomUUID();
    return { key: session.authKey, userDeviceId: session.userDeviceId };
  },

  'POST /mobile/logout': (_body, { service, session }) => {
    // Compares by identity, so only this session ends and others of the same account stay open. A
    // Map allows deleting while it is walked.
    for (const [token, open] of service.sessions) if (open === session) service.sessions.delete(token);
  },

  'POST /mobile/auth/b2b/exchange-code/create': (_body, { account, service }) => {
    const code = randomUUID();
    service.exchangeCodes.set(code, account);
    return { status: 'ok', code };
  },
};
