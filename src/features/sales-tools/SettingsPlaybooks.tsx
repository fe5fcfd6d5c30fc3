import { FormattedMessage } from 'react-intl';
import { Link } from 'react-router';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { PageSettingsRetryWarning } from '#components/page-settings/PageSettingsRetryWarning.tsx';
import { PageSettingsTitle } from '#components/page-settings/PageSettingsTitle.tsx';
import { PageSettingsWrapper } from '#components/page-settings/PageSettingsWrapper.tsx';
import { useFetchPlaybooksQuery } from '#core/playbooks/api.ts';
import { Loading } from '#ui/loading/Loading.tsx';
import { EmptyPlaybook } from './playbooks/EmptyPlaybook.tsx';
import { getPlaybookPath } from './playbooks/playbookPath.ts';
import styles from './SettingsPlaybooks.module.css';

export default function SettingsPlaybooks() {
  const { data: playbooks, isLoading, isError, refetch } = useFetchPlaybooksQuery();
  if (isLoading) return <Loading />;

  return (
    <PageSettingsWrapper>
      <section className={styles.column}>
        <PageSettingsTitle>
          <FormattedMessage id="Settings.playbooks" />
        </PageSettingsTitle>
        {isError && <PageSettingsRetryWarning onClickRetry={() => void refetch()} />}
        {playbooks?.length === 0 && <EmptyPlaybook />}
        {playbooks?.map(({ id, name }) => (
          <Link key={id} to={getPlaybookPath(id)} className={styles.link}>
            <span className={styles.square}>
              <IconCommon name={IconName.BOOK} />
            </span>
            <span translate="no" className={styles.name}>
              {name}
            </span>
            <IconCommon name={IconName.CHEVRON_RIGHT} />
          </Link>
        ))}
      </section>
    </PageSettingsWrapper>
  );
}
