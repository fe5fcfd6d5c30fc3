import { api, queryFnOf } from '#core/http/api.ts';
import { API_ERROR_CODES } from '#core/http/errorCodes.ts';
import { normalizeApiError } from '#core/http/errors.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { awaitChange } from '#core/http/lostAnswer.ts';
import { translate } from '#core/intl.ts';
import type { RootState } from '#core/store/rootReducer.ts';
import { selectUserEmail } from '#core/user/selectors.ts';
import { updateUserData } from '#core/user/state.ts';
import { showSuccessToast } from '#ui/toast/toastNotifications.ts';

type EmailChange = {
  email: string;
  /** The one that was sent to the new address. */
  emailVerificationCode: string;
  password: string;
};

const changeEmailApi = api.injectEndpoints({
  endpoints: (build) => ({
    changeEmailSendCode: build.mutation<unknown, Pick<EmailChange, 'email'>>({
      query: (data) => ({ url: 'mobile/auth/email-validation/send-code', method: 'POST', data }),
      async onQueryStarted(_request, { queryFulfilled }) {
        try {
          await queryFulfilled;
        } catch (error) {
          handleApiError({ error });
        }
      },
    }),

    /** A wrong password shows no toast, because its field shows the error. */
    changeEmail: build.mutation<unknown, EmailChange>({
      queryFn: queryFnOf((data, send, getState) =>
        awaitChange(
          send({ url: 'mobile/auth/change-email', method: 'POST', data }),
          () => selectUserEmail(getState() as RootState) === data.email,
        ),
      ),
      async onQueryStarted({ email }, { dispatch, queryFulfilled }) {
        try {
          await queryFulfilled;
        } catch (error) {
          if (normalizeApiError(error).errorCode !== API_ERROR_CODES.MFA.PASSWORD_INVALID) handleApiError({ error });
          return;
        }
        dispatch(updateUserData({ email }));
        showSuccessToast({ message: translate('Settings.update_email_success') });
      },
    }),
  }),
});

export const { useChangeEmailSendCodeMutation, useChangeEmailMutation } = changeEmailApi;
