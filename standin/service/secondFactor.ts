import { randomInt, randomUUID } from 'node:crypto';
import type { Account } from './accounts.ts';
import { Refusal, type Requests } from './requests.ts';
import type { ServiceState } from './state.ts';

/** What an account knows of its second factor; without a method it has none. */
interface SecondFactor {
  methods: string[];
  /** The one that was sent last. */
  code: string;
  recoveryCodes: string[];
  /** How long the user has to wait before another code can be sent. */
  resendInSeconds?: number;
  /** The method that is being set up. */
  createdMethod?: string;
  /** When the user had new backup codes made. */
  renewalTimes?: number[];
}

export const createSecondFactor = (): SecondFactor => ({ methods: [], code: '', recoveryCodes: [] });

export interface Proof {
  methodType?: string;
  code?: string;
}

export function sendCode({ secondFactor, user }: Account, { sendEmail }: ServiceState) {
  secondFactor.code = String(randomInt(100_000, 1_000_000));
  sendEmail({ to: user.email, text: `Your code is ${secondFactor.code}` });
  return { destination: user.email, resendInSeconds: secondFactor.resendInSeconds ?? 30 };
}

/** Each code is good once. */
export function isProofGood({ secondFactor }: Account, { methodType, code }: Proof) {
  if (!code) return false;
  if (methodType !== 'RECOVERY_CODE') {
    const isGood = code === secondFactor.code;
    if (isGood) secondFactor.code = '';
    return isGood;
  }
  const isGood = secondFactor.recoveryCodes.includes(code);
  secondFactor.recoveryCodes = secondFactor.recoveryCodes.filter((unused) => unused !== code);
  return isGood;
}

const HOUR_MS = 3_600_000;
const RENEWALS_PER_HOUR = 5;

function checkMethod({ secondFactor }: Account, methodType = '') {
  if (secondFactor.createdMethod !== methodType && !secondFactor.methods.includes(methodType)) {
    throw new Refusal(209, { code: 'mfa.method-not-found' });
  }
}

function checkRenewalLimit({ secondFactor: { renewalTimes = [] } }: Account) {
  if (renewalTimes.filter((time) => time > Date.now() - HOUR_MS).length >= RENEWALS_PER_HOUR) {
    throw new Refusal(209, { code: 'mfa.attempt-limit-reached' });
  }
}

function renewRecoveryCodes(account: Account) {
  account.secondFactor.renewalTimes = [...(account.secondFactor.renewalTimes ?? []), Date.now()];
  return createRecoveryCodes(account);
}

function createRecoveryCodes({ secondFactor }: Account) {
  secondFactor.recoveryCodes = Array.from({ length: 10 }, () => randomUUID().slice(9, 23));
  return { recoveryCodes: secondFactor.recoveryCodes };
}

export const secondFactorRequests: Requests = {
  'POST /mobile/auth/mfa/method/list': (_body, { account }) => ({
    methods: account.secondFactor.methods.map((type) => ({ type })),
  }),
  'POST /mobile/auth/mfa/method/create': ({ methodTypeId }: { methodTypeId: string }, { account }) => {
    account.secondFactor.createdMethod = methodTypeId;
  },
  'POST /mobile/auth/mfa/method/send': ({ methodType }: Proof, { account, service }) => {
    checkMethod(account, methodType);
    return sendCode(account, service);
  },

  'POST /mobile/auth/mfa/method/verify': (proof: Required<Proof>, { account }) => {
    checkMethod(account, proof.methodType);
    if (!isProofGood(account, proof)) throw new Refusal(209, { code: 'mfa-verification.code-invalid' });
    account.secondFactor.methods = [proof.methodType];
    return createRecoveryCodes(account);
  },

  'POST /mobile/auth/mfa/method/delete': (
    { code, recoveryCode }: { code?: string; recoveryCode?: string },
    { account },
  ) => {
    const proof = recoveryCode ? { methodType: 'RECOVERY_CODE', code: recoveryCode } : { code };
    if (!isProofGood(account, proof)) throw new Refusal(209, { code: 'mfa-verification.code-invalid' });
    account.secondFactor = createSecondFactor();
  },

  'POST /mobile/auth/mfa/recovery-code/generate-by-recovery-code': ({ code }: Proof, { account }) => {
    checkRenewalLimit(account);
    const proof = { methodType: 'RECOVERY_CODE', code };
    if (!isProofGood(account, proof)) throw new Refusal(209, { code: 'mfa-verification.code-invalid' });
    return renewRecoveryCodes(account);
  },

  'POST /mobile/auth/mfa/recovery-code/generate-by-password': ({ password }: { password: string }, { account }) => {
    checkRenewalLimit(account);
    if (password !== account.password) throw new Refusal(209, { code: 'password.invalid' });
    return renewRecoveryCodes(account);
  },
};
