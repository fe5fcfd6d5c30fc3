import { api } from '../http/api.ts';
import type { Language } from '../intl.ts';

/** How this device presents itself at a login. */
export type LoginDeviceInfo = {
  mobileToken: string;
  locale: Language;
  simCountryIsoCodes: string[];
  googleClientId?: string;
  timeZone: string;
  name: string;
  os: string;
  hardware: string;
};

/** One-time codes that open a session without a password, between this program and the service's other sites. */
export const exchangeCodeApi = api.injectEndpoints({
  endpoints: (build) => ({
    /** The code is good when the `status` is "ok". */
    createExchangeCode: build.mutation<{ status?: string; code?: string }, object>({
      query: (data) => ({ url: 'mobile/auth/b2b/exchange-code/create', method: 'POST', data }),
    }),
    loginByCode: build.mutation<{ accessToken?: string }, { code: string; device: LoginDeviceInfo }>({
      query: (data) => ({ url: 'mobile/anonymous/login-by-code', method: 'POST', data }),
    }),
  }),
});

export const { useCreateExchangeCodeMutation } = exchangeCodeApi;
