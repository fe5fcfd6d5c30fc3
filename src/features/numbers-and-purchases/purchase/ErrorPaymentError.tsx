/*
 * Fills the shared error page with the texts and the illustration for a failed payment. It is not
 * told the cause, so every failure gets the same general description, and the caller decides where
 * the button leads.
 */
import { useIntl } from 'react-intl';
import { ErrorPage, ErrorPageType } from '#components/error-page/ErrorPage.tsx';
import styles from './ErrorPaymentError.module.css';

export function ErrorPaymentError({ onClick }: { onClick: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <ErrorPage
      type={ErrorPageType.ERROR_PAYMENT}
      title={formatMessage({ id: 'Purchase.Error.title' })}
      description={formatMessage({ id: 'Purchase.Error.description_global' })}
      buttonText={formatMessage({ id: 'Purchase.Error.button_return' })}
      onClick={onClick}
      classNameIllustration={styles.illustration}
    />
  );
}
