/*
 * Puts the login card together and starts the lookup of the user's location as soon as the page is
 * mounted. The form and its error message get no props from here, so the page itself holds no
 * login state.
 */
import { useEffect } from 'react';
import { FormattedMessage } from 'react-intl';
import { PageViewTracker } from '#components/error-page/PageViewTracker.tsx';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { loadUserGeoInfo } from '#core/user/user-geo-info/operations.ts';
import { selectUserGeoInfoStatuses } from '#core/user/user-geo-info/selectors.ts';
import { LoginError } from './sign-in/LoginError.tsx';
import { LoginForm } from './sign-in/LoginForm.tsx';
import { LoginHeader } from './sign-in/LoginHeader.tsx';
import { SignInCard } from './sign-in/SignInCard.tsx';

export default function LoginPage() {
  const dispatch = useAppDispatch();
  const { fetchUserGeoInfo } = useAppSelector(selectUserGeoInfoStatuses);

  // The login tells the service where this machine is.
  useEffect(() => {
    // Only an IDLE status starts the request. The effect runs again when the status changes, and
    // this check keeps it from sending a second one; a failed lookup is not repeated here either.
    if (fetchUserGeoInfo === RequestStatus.IDLE) void dispatch(loadUserGeoInfo());
  }, [dispatch, fetchUserGeoInfo]);

  return (
    <SignInCard>
      <LoginHeader>
        <LoginHeader.Title>
          <FormattedMessage id="Login.title_b2b" />
        </LoginHeader.Title>
        <LoginHeader.Description>
          <FormattedMessage id="Login.description" />
        </LoginHeader.Description>
      </LoginHeader>
      <LoginError />
      <LoginForm />
      <PageViewTracker />
    </SignInCard>
  );
}
