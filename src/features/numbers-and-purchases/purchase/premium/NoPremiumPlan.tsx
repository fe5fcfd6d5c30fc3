/*
 * Tells the user that there is no premium plan for the account, by giving the shared error page
 * its 404 type with other texts. It checks nothing itself, and its button leads to the root route.
 */
import { useIntl } from 'react-intl';
import { useNavigate } from 'react-router';
import { ErrorPage, ErrorPageType } from '#components/error-page/ErrorPage.tsx';
import { AppRoute } from '#core/constants/routes.ts';

export function NoPremiumPlan() {
  const { formatMessage } = useIntl();
  const navigate = useNavigate();
  return (
    <ErrorPage
      type={ErrorPageType.ERROR_404}
      title={formatMessage({ id: 'Premium.no_plan_title' })}
      description={formatMessage({ id: 'Premium.no_plan_description' })}
      buttonText={formatMessage({ id: 'ErrorPage.home_page' })}
      onClick={() => navigate(AppRoute.ROOT)}
    />
  );
}
