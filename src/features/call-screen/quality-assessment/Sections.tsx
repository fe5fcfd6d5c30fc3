import { FormattedMessage } from 'react-intl';
import { Accordion } from '#ui/accordion/Accordion.tsx';
import { classNames } from '#ui/classNames.ts';
import { AudioGlyph, ConnectivityGlyph, ErrorGlyph, NetworkGlyph, StunGlyph } from './glyphs.ts';
import styles from './QualityAssessmentLayout.module.css';
import { SectionHeader } from './SectionHeader.tsx';
import { type QualityAssessmentStatus, StatusBadge, SummaryBadge } from './StatusBadge.tsx';

type Check = { label: string; results: string; details?: string; status: QualityAssessmentStatus };

const createPlaceholder = (label: string, status: QualityAssessmentStatus): Check => ({
  label,
  results: 'Result',
  details: 'Details',
  status,
});

const NETWORK_CHECKS: Check[] = [
  { label: 'Connection type', results: 'Wi-Fi', status: 'pass' },
  { label: 'Network access', results: 'Online', details: 'Behind a proxy', status: 'info' },
  { label: 'IP diagnostics', results: 'IPv4 only', details: 'No IPv6 address', status: 'error' },
  { label: 'Download', results: '8 Mbit/s', status: 'warning' },
];

/** The report is a fixed sample: the program makes no real checks. */
const SECTIONS = [
  { id: 'networking', name: 'Networking', color: 'blue', Glyph: NetworkGlyph, checks: NETWORK_CHECKS },
  {
    id: 'connectivity',
    name: 'Connectivity',
    color: 'darkGreen',
    Glyph: ConnectivityGlyph,
    checks: [createPlaceholder('Check', 'warning')],
  },
  {
    id: 'stun',
    name: 'STUN',
    color: 'orange',
    Glyph: StunGlyph,
    checks: [createPlaceholder('Check 1', 'error'), createPlaceholder('Check 2', 'error')],
  },
  { id: 'audio', name: 'Audio', color: 'purple', Glyph: AudioGlyph, checks: [createPlaceholder('Check', 'pass')] },
] as const;

const ALL_CHECKS = SECTIONS.flatMap(({ checks }) => checks);
const count = (checks: readonly Check[], status: QualityAssessmentStatus) =>
  checks.filter((check) => check.status === status).length;

export const Sections = () => (
  <>
    <div className={styles.card}>
      <SectionHeader
        icon={<ErrorGlyph />}
        iconColorScheme="red"
        title={<FormattedMessage id="Feature.QualityAssessment.Summary.title_errors" />}
        statuses={(['pass', 'warning', 'error'] as const).map((status) => (
          <SummaryBadge key={status} status={status} amount={count(ALL_CHECKS, status)} />
        ))}
      />
    </div>
    <Accordion className={classNames(styles.card, styles.accordion)}>
      {SECTIONS.map(({ id, name, color, Glyph, checks }) => {
        const passed = { amount: count(checks, 'pass'), total: checks.length };
        return (
          <Accordion.Item key={id} itemId={id}>
            <Accordion.Item.Header>
              <SectionHeader
                icon={<Glyph />}
                iconColorScheme={color}
                title={<FormattedMessage id={`Feature.QualityAssessment.Sections.${name}.title`} />}
                subtitle={<FormattedMessage id="Feature.QualityAssessment.Status.summary_all_passed" />}
                statuses={<StatusBadge status={passed.amount === passed.total ? 'pass' : 'warning'} passed={passed} />}
              />
            </Accordion.Item.Header>
            <Accordion.Item.Body>
              {checks.map((check) => (
                <CheckRow key={check.label} {...check} />
              ))}
            </Accordion.Item.Body>
          </Accordion.Item>
        );
      })}
    </Accordion>
  </>
);

const CheckRow = ({ label, results, details, status }: Check) => (
  <div className={styles.check}>
    {label}
    <span>
      {results} <span className={styles.second}>{details}</span>
    </span>
    <StatusBadge status={status} />
  </div>
);
