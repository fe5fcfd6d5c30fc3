import { useIntl } from 'react-intl';
import { useNavigate } from 'react-router';
import { ErrorPage, ErrorPageType } from '#components/error-page/ErrorPage.tsx';
import { PageViewTracker } from '#components/error-page/PageViewTracker.tsx';
import { AnalyticsPage } from '#core/analytics/pageVariables.ts';
import { AppRoute } from '#core/constants/routes.ts';

const PAGE_VARIABLES = { envTemplate: AnalyticsPage.ERROR_NOT_FOUND };

export function ErrorNotFound() {
  const { formatMessage } = useIntl();
  const navigate = useNavigate();
  return (
    <>
      <PageViewTracker customVariables={PAGE_VARIABLES} />
      <ErrorPage
        type={ErrorPageType.ERROR_404}
        title={formatMessage({ id: 'ErrorPage.page_not_found' })}
        description={formatMessage({ id: 'ErrorPage.page_does_not_exist' })}
        buttonText={formatMessage({ id: 'ErrorPage.home_page' })}
        onClick={() => navigate(AppRoute.ROOT)}
      />
    </>
  );
}
