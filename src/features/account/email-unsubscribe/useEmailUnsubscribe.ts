import { useEffect, useRef, useState } from 'react';
import { useSearchParams } from 'react-router';
import { createApiClient } from '#core/http/clients.ts';
import { API_ERROR_CODES } from '#core/http/errorCodes.ts';
import { isApiError } from '#core/http/errors.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { AppBreadcrumb } from '#services/sentry/breadcrumbs.ts';
import { sentryService } from '#services/sentry/sentryService.ts';

const { USED_TOKEN, EXPIRED_TOKEN } = API_ERROR_CODES.EMAIL_UNSUBSCRIPTION;

export type EmailUnsubscription = {
  status: RequestStatus;
  errorCode?: typeof USED_TOKEN | typeof EXPIRED_TOKEN;
};

/** The e-mail may belong to another account than the one that is signed in here. */
const webSiteApiClient = createApiClient('web-site', { useAuthorizationToken: false });

const unsubscribeEmail = (token: string) => webSiteApiClient.post('email-unsubscribe', { token });

function explainFailure(error: unknown): EmailUnsubscription['errorCode'] {
  const code = isApiError(error) ? error.code : undefined;
  return code === USED_TOKEN || code === EXPIRED_TOKEN ? code : undefined;
}

/** Takes the address that the link in an e-mail stands for off the mailing list, and tells how that went. */
export function useEmailUnsubscribe(): EmailUnsubscription {
  const [query] = useSearchParams();
  const [token] = useState(query.get('token'));
  const [outcome, setOutcome] = useState<EmailUnsubscription>({
    status: token ? RequestStatus.LOADING : RequestStatus.FAILED,
  });
  // The link works only once.
  const isSent = useRef(false);

  useEffect(() => {
    if (!token || isSent.current) return;
    isSent.current = true;
    sentryService.addBreadcrumb({
      level: 'debug',
      message: AppBreadcrumb.EMAIL_UNSUBSCRIPTION_REQUEST,
      data: { emailUnsubscribeUrl: window.location.origin + window.location.pathname },
    });
    unsubscribeEmail(token).then(
      () => setOutcome({ status: RequestStatus.SUCCEEDED }),
      (error) => setOutcome({ status: RequestStatus.FAILED, errorCode: explainFailure(error) }),
    );
  }, [token]);

  return outcome;
}
