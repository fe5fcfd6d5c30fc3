import { randomUUID } from 'node:crypto';
import { type AnonymousRequests, Refusal, type Requests } from './requests.ts';

interface LoginDevice {
  mobileToken: string;
}

export const loginRequests: AnonymousRequests = {
  'POST /mobile/anonymous/onboarding/v2/login': (
    { email, password }: { email: string; password: string; device: LoginDevice },
    { service },
  ) => {
    const account = service.accounts.find(({ user }) => user.email === email.trim().toLowerCase());
    if (account?.password !== password) throw new Refusal(209, { code: 'validation.invalid' });
    const token = randomUUID();
    service.pendingLogins.set(token, account);
    return { sessionToken: { token }, availableMethods: [] };
  },

  'POST /mobile/anonymous/onboarding/mfa/verify': (
    { sessionToken, device }: { sessionToken: string; device: LoginDevice },
    { service },
  ) => {
    const account = service.pendingLogins.get(sessionToken);
    if (!account) throw new Refusal(209, { code: 'validation.invalid' });
    service.pendingLogins.delete(sessionToken);
    const accessToken = randomUUID();
    service.sessions.set(accessToken, { account, mobileToken: device.mobileToken, userDeviceId: randomUUID() });
    return { accessToken };
  },
};

export const sessionRequests: Requests = {
  'POST /mobile/renew-auth-key': (_body, { session }) => ({ key: randomUUID(), userDeviceId: session.userDeviceId }),

  'POST /mobile/logout': (_body, { service, session }) => {
    for (const [token, open] of service.sessions) if (open === session) service.sessions.delete(token);
  },
};
