/*
 * Shows the outcome of an unsubscription request as one page with a title, a description and a
 * success flag. The hook supplies a status and, for some failures, an error code. While the status
 * is LOADING only the spinner is drawn; after that, status and code together choose one pair of
 * message ids, which are translated at render.
 */
import { useIntl } from 'react-intl';
import { API_ERROR_CODES } from '#core/http/errorCodes.ts';
import type { MessageId } from '#core/intl.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { Loading } from '#ui/loading/Loading.tsx';
import { EmailUnsubscribeStateMessage } from './email-unsubscribe/EmailUnsubscribeStateMessage.tsx';
import { type EmailUnsubscription, useEmailUnsubscribe } from './email-unsubscribe/useEmailUnsubscribe.ts';

const { USED_TOKEN, EXPIRED_TOKEN } = API_ERROR_CODES.EMAIL_UNSUBSCRIPTION;

type Message = { title: MessageId; description: MessageId };

const SUCCESS: Message = {
  title: 'email_unsubscription.message_success_title',
  description: 'email_unsubscription.message_success_description',
};
const FAILURE: Message = {
  title: 'email_unsubscription.message_error_title',
  description: 'email_unsubscription.message_error_description',
};
/**
 * Typed by the hook's own error codes, so a code added there without a message here fails to
 * compile.
 */
const EXPLAINED_FAILURES: Record<NonNullable<EmailUnsubscription['errorCode']>, Message> = {
  [USED_TOKEN]: {
    title: 'email_unsubscription.message_already_unsubscribed_title',
    description: 'email_unsubscription.message_already_unsubscribed_description',
  },
  [EXPIRED_TOKEN]: {
    title: 'email_unsubscription.message_token_expired_title',
    description: 'email_unsubscription.message_token_expired_description',
  },
};

/** Where the link at the end of the service's e-mails leads. */
export default function EmailUnsubscribePage() {
  const { formatMessage } = useIntl();
  const { status, errorCode } = useEmailUnsubscribe();
  if (status === RequestStatus.LOADING) return <Loading />;

  // Whatever is neither LOADING nor SUCCEEDED is shown as a failure.
  const isSuccess = status === RequestStatus.SUCCEEDED;
  // A failure with EXPIRED_TOKEN gets the text about the expired token, and one without a code
  // gets FAILURE. On success this value is worked out too, but not used.
  const failure = errorCode ? EXPLAINED_FAILURES[errorCode] : FAILURE;
  const { title, description } = isSuccess ? SUCCESS : failure;
  return (
    <EmailUnsubscribeStateMessage
      title={formatMessage({ id: title })}
      description={formatMessage({ id: description })}
      isSuccess={isSuccess}
    />
  );
}
