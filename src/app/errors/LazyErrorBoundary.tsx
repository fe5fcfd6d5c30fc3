import { useIntl } from 'react-intl';
import { ErrorPage, ErrorPageType } from '#components/error-page/ErrorPage.tsx';

/** Stands in for a page whose files did not load, inside its layout, so that the menus stay at hand. */
export function LazyErrorBoundary() {
  const { formatMessage } = useIntl();
  return (
    <ErrorPage
      type={ErrorPageType.ERROR_CHUNK}
      title={formatMessage({ id: 'ErrorBoundary.error_boundary_title' })}
      description={formatMessage({ id: 'ErrorBoundary.error_boundary_description' })}
      buttonText={formatMessage({ id: 'ErrorBoundary.error_boundary_button_text' })}
      onClick={() => window.location.reload()}
    />
  );
}
