import { FormattedDate, FormattedMessage } from 'react-intl';
import { testIds } from '#core/testIds.ts';
import { Loading } from '#ui/loading/Loading.tsx';
import { Heading } from '#ui/typography/Heading.tsx';
import styles from './OpenSourceLicensesPage.module.css';
import { useThirdPartyNotices } from './settings/open-source-licenses/useThirdPartyNotices.ts';

/** The licences of the software of others that the program contains. */
export default function OpenSourceLicensesPage() {
  const state = useThirdPartyNotices();
  return (
    <div className={styles.page}>
      <Heading type="h1" weight="bold" className={styles.title}>
        <FormattedMessage id="Settings.LegalLinks.open_source_licenses" />
      </Heading>
      {state.status === 'success' && state.lastUpdated && (
        <p className={styles.lastUpdated}>
          <FormattedMessage
            id="Pages.OpenSourceLicences.last_updated"
            values={{ value: <LastUpdated date={state.lastUpdated} /> }}
          />
        </p>
      )}
      <div className={styles.card}>
        {state.status === 'loading' && <Loading data-testid={testIds.openSourceLicencesLoading} />}
        {state.status === 'error' && <FormattedMessage id="ErrorCodes.oops" />}
        {state.status === 'success' && state.notices}
      </div>
    </div>
  );
}

/** A day without a time counts as midnight in UTC, which is the day before in a good part of the world. */
const LastUpdated = ({ date }: { date: string }) => (
  <FormattedDate value={date} day="2-digit" month="2-digit" year="numeric" timeZone="UTC" />
);
