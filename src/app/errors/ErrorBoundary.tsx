import { ErrorPage, ErrorPageType } from '#components/error-page/ErrorPage.tsx';
import { getIntl } from '#core/intl.ts';
import styles from './ErrorBoundary.module.css';

/** Replaces the whole program after a render error, so it cannot rely on any provider. */
export function ErrorBoundary() {
  const { formatMessage } = getIntl();
  return (
    <main className={styles.page}>
      <ErrorPage
        type={ErrorPageType.ERROR_500}
        title={formatMessage({ id: 'ErrorBoundary.error_boundary_title' })}
        description={formatMessage({ id: 'ErrorBoundary.error_boundary_description' })}
        buttonText={formatMessage({ id: 'ErrorBoundary.error_boundary_button_text' })}
        onClick={() => window.location.reload()}
      />
    </main>
  );
}
