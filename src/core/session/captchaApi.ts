import { api } from '../http/api.ts';
import { gotNoAnswer } from '../http/errors.ts';
import { schemaOf } from '../http/readAnswer.ts';
import { getMobileToken } from '../ids.ts';
import type { AppThunk } from '../store/types.ts';
import { readCaptchaStatus } from './readers.ts';
import type { CaptchaStatus } from './types.ts';

const captchaApi = api.injectEndpoints({
  endpoints: (build) => ({
    /** Whether this device has to pass the bot check before it may sign in. */
    getCaptchaStatus: build.query<CaptchaStatus, void>({
      query: () => ({
        url: 'mobile/auth/anonymous/captcha/status',
        method: 'POST',
        data: { mobileToken: getMobileToken() },
      }),
      responseSchema: schemaOf(readCaptchaStatus),
      providesTags: ['CaptchaStatus'],
      // A requirement learnt from a refused login must last until the next login.
      keepUnusedDataFor: Number.POSITIVE_INFINITY,
    }),
  }),
});

export const { useGetCaptchaStatusQuery } = captchaApi;

/**
 * If the service gives no clear answer, the check is required. If it cannot be reached, this fails, as the login would.
 */
export const isCaptchaRequired = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const { getCaptchaStatus } = captchaApi.endpoints;
  const { data, error } = await dispatch(getCaptchaStatus.initiate(undefined, { subscribe: false }));
  if (gotNoAnswer(error)) throw error;
  return data?.captchaRequired ?? true;
};

/** A request was refused because the device had not passed the check: the next attempt begins with it. */
export const requireCaptcha = () =>
  captchaApi.util.updateQueryData('getCaptchaStatus', undefined, (status) => {
    status.captchaRequired = true;
  });
