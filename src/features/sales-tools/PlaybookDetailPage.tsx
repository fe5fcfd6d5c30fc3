import { FormattedMessage } from 'react-intl';
import { Link, useParams } from 'react-router';
import { PageSettingsRetryWarning } from '#components/page-settings/PageSettingsRetryWarning.tsx';
import { PageSettingsTitle } from '#components/page-settings/PageSettingsTitle.tsx';
import { PageSettingsWrapper } from '#components/page-settings/PageSettingsWrapper.tsx';
import { AppRoute } from '#core/constants/routes.ts';
import { useFetchPlaybooksQuery } from '#core/playbooks/api.ts';
import { Loading } from '#ui/loading/Loading.tsx';
import styles from './PlaybookDetailPage.module.css';
import { EmptyPlaybook } from './playbooks/EmptyPlaybook.tsx';
import { PlaybookDetails } from './playbooks/PlaybookDetails.tsx';

export default function PlaybookDetailPage() {
  const { id } = useParams();
  const { data: playbooks, isLoading, isError, refetch } = useFetchPlaybooksQuery();
  const playbook = playbooks?.find((candidate) => candidate.id === id);
  if (isLoading) return <Loading />;

  return (
    <PageSettingsWrapper>
      {isError && <PageSettingsRetryWarning onClickRetry={() => void refetch()} />}
      {playbooks && !playbook && <EmptyPlaybook />}
      {playbook && (
        <article className={styles.playbook}>
          <PageSettingsTitle className={styles.breadcrumb}>
            <Link to={AppRoute.SETTINGS_PLAYBOOK}>
              <FormattedMessage id="Settings.playbooks" />
            </Link>{' '}
            / <b translate="no">{playbook.name}</b>
          </PageSettingsTitle>
          <PlaybookDetails playbook={playbook} />
        </article>
      )}
    </PageSettingsWrapper>
  );
}
