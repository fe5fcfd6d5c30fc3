import { api } from '../http/api.ts';
import { schemaOf } from '../http/readAnswer.ts';
import { readExchangeCodeAnswer, readLoginCompletion } from './readers.ts';
import type { ExchangeCodeAnswer, LoginCompletion, LoginDeviceInfo } from './types.ts';

/** The code stands in the address with which the program is opened. */
export const EXCHANGE_CODE_PARAMETER = 'ca-token';

/** One-time codes that open a session without a password, between this program and the service's other sites. */
export const exchangeCodeApi = api.injectEndpoints({
  endpoints: (build) => ({
    createExchangeCode: build.mutation<ExchangeCodeAnswer, object>({
      query: (data) => ({ url: 'mobile/auth/b2b/exchange-code/create', method: 'POST', data }),
      responseSchema: schemaOf(readExchangeCodeAnswer),
    }),
    loginByCode: build.mutation<LoginCompletion, { code: string; device: LoginDeviceInfo }>({
      query: (data) => ({ url: 'mobile/anonymous/login-by-code', method: 'POST', data }),
      responseSchema: schemaOf(readLoginCompletion),
    }),
  }),
});
