/*
 * Sends the token for verification on mount and follows the outcome through a status in the store.
 * Success cleans the address, while failure shows a lasting toast and is reported to the caller as
 * `isTokenRefused`.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useSearchParams } from 'react-router';
import { translate } from '#core/intl.ts';
import { verifyPasswordRecoveryToken } from '#core/session/passwordRecovery.ts';
import { selectAuthenticationStatuses } from '#core/session/selectors.ts';
import { setPasswordRecoveryVerifyStatus } from '#core/session/state.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { showErrorToast } from '#ui/toast/toastNotifications.ts';

/** Checks the token that the link from the e-mail has brought, and takes it out of the address once it has proved good. */
export function useRecoveryTokenCheck() {
  const dispatch = useAppDispatch();
  const [query, setQuery] = useSearchParams();
  // State keeps the first value. Read from the query on each render, the token would vanish with
  // its removal from the address, and the effect below would verify again without it.
  const [token] = useState(query.get('token') ?? '');
  const { statusPasswordRecoveryVerify: status } = useAppSelector(selectAuthenticationStatuses);

  useEffect(() => {
    void dispatch(verifyPasswordRecoveryToken({ tokenRecovery: token }));
    return () => void dispatch(setPasswordRecoveryVerifyStatus(RequestStatus.IDLE));
  }, [dispatch, token]);

  // An effect event sees the current query without making it a dependency of the status effect.
  const removeTokenFromAddress = useEffectEvent(() => {
    const others = new URLSearchParams(query);
    others.delete('token');
    // Replaces the history entry, so that Back does not return to the address with the token;
    // other parameters stay.
    setQuery(others, { replace: true });
  });

  useEffect(() => {
    if (status === RequestStatus.SUCCEEDED) removeTokenFromAddress();
    if (status === RequestStatus.FAILED) {
      showErrorToast({
        heading: translate('Pages.PasswordRecovery.Errors.verify_error_title'),
        message: translate('Pages.PasswordRecovery.Errors.verify_error_description'),
        duration: Number.POSITIVE_INFINITY,
        closable: true,
      });
    }
  }, [status]);

  return { token, isTokenRefused: status === RequestStatus.FAILED };
}
