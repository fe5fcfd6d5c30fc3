import { useEffect, useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { getBrowserName } from '#core/interface/browser.ts';
import { Button } from '#ui/button/Button.tsx';
import { getBrowserFullVersion } from './getBrowserFullVersion.ts';
import { ChecklistGlyph } from './glyphs.ts';
import styles from './QualityAssessmentLayout.module.css';
import { LoadingEllipsis, SectionHeader } from './SectionHeader.tsx';
import { Sections } from './Sections.tsx';

type Progress = { isLoading?: boolean; reportId?: string };

type Props = Progress & {
  hasRun: boolean;
  /** Without it, the checks cannot be run. */
  onRunClick?: () => void;
};

export const QualityAssessmentLayout = ({ hasRun, onRunClick, ...progress }: Props) => (
  <div className={styles.page}>
    <Header {...progress} onRunClick={onRunClick} />
    {hasRun ? <Sections /> : <IntroSection {...progress} />}
    <Footer {...progress} />
  </div>
);

function Header({ isLoading, reportId, onRunClick }: Omit<Props, 'hasRun'>) {
  const [version, setVersion] = useState('');
  useEffect(() => void getBrowserFullVersion().then(setVersion), []);
  const idleLabel = reportId ? 'run_button_repeat' : 'run_button';

  return (
    <header className={styles.bar}>
      <div>
        <h1>
          <FormattedMessage id="Feature.QualityAssessment.Header.title" /> (mock data)
        </h1>
        <span className={styles.second}>
          {isLoading && (
            <>
              <LoadingEllipsis>
                <FormattedMessage id="Feature.QualityAssessment.Header.running_state" />
              </LoadingEllipsis>
              {' ⋅ '}
            </>
          )}
          <FormattedMessage
            id="Feature.QualityAssessment.Header.browser"
            values={{ app: `${getBrowserName()} ${version}` }}
          />
        </span>
      </div>
      <Button
        size="large"
        iconLeft={<IconCommon name={isLoading ? IconName.SPINNER : IconName.PLAY} />}
        disabled={isLoading || !onRunClick}
        onClick={onRunClick}
      >
        <FormattedMessage id={`Feature.QualityAssessment.Header.${isLoading ? 'run_button_in_progress' : idleLabel}`} />
      </Button>
    </header>
  );
}

const IntroSection = ({ isLoading }: Progress) => (
  <div className={styles.card}>
    {isLoading ? (
      <SectionHeader
        icon={<IconCommon name={IconName.SPINNER} />}
        title={
          <LoadingEllipsis>
            <FormattedMessage id="Feature.QualityAssessment.Intro.title_in_progress" />
          </LoadingEllipsis>
        }
      />
    ) : (
      <SectionHeader
        icon={<ChecklistGlyph />}
        title={<FormattedMessage id="Feature.QualityAssessment.Intro.title" />}
      />
    )}
  </div>
);

const Footer = ({ isLoading, reportId }: Progress) => (
  <footer className={styles.bar}>
    <span className={styles.second}>
      {isLoading ? (
        <LoadingEllipsis>
          <FormattedMessage id="Feature.QualityAssessment.Footer.generating_report" />
        </LoadingEllipsis>
      ) : (
        <FormattedMessage
          id={`Feature.QualityAssessment.Footer.${reportId ? 'report' : 'no_report'}`}
          values={{ id: reportId }}
        />
      )}
    </span>
    <Button variant="ghost" iconLeft={<IconCommon name={IconName.DOWNLOAD} />}>
      <FormattedMessage id="Feature.QualityAssessment.Footer.download_button" />
    </Button>
    <Button variant="outline" iconLeft={<IconCommon name={IconName.SEND} />}>
      <FormattedMessage id="Feature.QualityAssessment.Footer.send_to_support_button" />
    </Button>
  </footer>
);
