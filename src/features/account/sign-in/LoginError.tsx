/*
 * Turns the error code of the last login, kept in the store, into an alert above the form. The
 * same code chooses the text and the colour, and decides whether a link to another site follows
 * the text.
 */
import { FormattedMessage } from 'react-intl';
import { selectAuthenticationLogin } from '#core/session/selectors.ts';
import { EXTERNAL_URLS } from '#core/settings.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { Alert, AlertSize, AlertVariant } from '#ui/alert/Alert.tsx';
import styles from './LoginError.module.css';
import { getLoginErrorColorScheme, getLoginErrorMessageId, WRONG_CLIENT_CODES } from './loginErrors.ts';

/** Says why the last login failed. */
export function LoginError() {
  const { loginErrorCode } = useAppSelector(selectAuthenticationLogin);
  const messageId = getLoginErrorMessageId(loginErrorCode);
  // `signIn` makes the same lookup and passes a failure without a text to `tellFailure`. Both must
  // keep using `getLoginErrorMessageId`, or a failure would be told twice or not at all.
  if (!messageId) return null;
  return (
    // A screen reader reads only a new alert, not one that changes its text.
    <Alert
      key={messageId}
      colorScheme={getLoginErrorColorScheme(loginErrorCode)}
      variant={AlertVariant.TRANSLUCENT}
      size={AlertSize.SMALL}
    >
      <FormattedMessage id={messageId} />
      {WRONG_CLIENT_CODES.includes(loginErrorCode) && (
        <>
          {' '}
          <a href={EXTERNAL_URLS.APP_B2C} target="_blank" rel="noreferrer" className={styles.link}>
            {EXTERNAL_URLS.APP_B2C}
          </a>
        </>
      )}
    </Alert>
  );
}
