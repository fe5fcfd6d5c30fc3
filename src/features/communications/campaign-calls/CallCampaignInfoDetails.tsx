import business from '@material-design-icons/svg/round/business.svg?raw';
import type { ReactNode } from 'react';
import { FormattedMessage } from 'react-intl';
import { CampaignIcon } from '#components/campaign-icons/campaignIcons.ts';
import { DetailSectionWithTitle } from '#components/detail-section/DetailSectionWithTitle.tsx';
import { glyphs } from '#components/icon/glyphs.ts';
import { SALES_PITCH_STAGE_LABELS } from '#core/power-dialer/outcomes.ts';
import { formatProspectName } from '#core/power-dialer/prospects.ts';
import type { CampaignCallDetails } from '#core/power-dialer/types.ts';
import { testIdProps, testIds } from '#core/testIds.ts';
import { Accordion } from '#ui/accordion/Accordion.tsx';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';
import { AttemptGlyph, OutcomeBadge, SalesPitchIcon } from './attemptMarks.tsx';
import styles from './CallCampaignInfoDetails.module.css';

const CAMPAIGN_DETAILS_ITEM_ID = 'campaign';
const CompanyGlyph = createGlyph(business);
const notAvailable = <FormattedMessage id="Features.PowerDialer.CallInfo.placeholder_not_available" />;

/** Without details, as after a failed request, it shows the same frame with "N/A". */
export function CallCampaignInfoDetails({ details = {} }: { details?: CampaignCallDetails }) {
  const { campaignName, prospect = {}, salesPitch, callOutcome, callAttempts = 0, maxCallAttempts = 0 } = details;
  const prospectName = formatProspectName({ firstName: prospect.firstName, lastName: prospect.lastName });
  const icon = { size: 'small', className: styles.icon } as const;

  return (
    <DetailSectionWithTitle
      {...testIdProps(testIds.callsInfoCampaignSection)}
      title={<FormattedMessage id="Features.PowerDialer.CallInfo.heading_campaign" />}
    >
      <Accordion size="small" itemIdsOpenedByDefault={[CAMPAIGN_DETAILS_ITEM_ID]} className={styles.accordion}>
        <Accordion.Item itemId={CAMPAIGN_DETAILS_ITEM_ID} className={styles.item}>
          <Accordion.Item.Header className={styles.header}>
            <span className={styles.withIcon}>
              <CampaignIcon {...icon} />
              {campaignName || notAvailable}
            </span>
            {prospectName && (
              <span className={styles.withIcon}>
                <glyphs.PERSON {...icon} />
                {prospectName}
              </span>
            )}
          </Accordion.Item.Header>
          <Accordion.Item.Body>
            <dl className={styles.facts}>
              <Fact label="pitch_stage">
                {salesPitch && (
                  <>
                    <SalesPitchIcon stage={salesPitch} />
                    <FormattedMessage id={SALES_PITCH_STAGE_LABELS[salesPitch]} />
                  </>
                )}
              </Fact>
              <Fact label="final_outcome">{callOutcome && <OutcomeBadge outcome={callOutcome} />}</Fact>
              <Fact label="attempt">
                <AttemptGlyph {...icon} />
                {callAttempts}/{maxCallAttempts}
              </Fact>
              <Fact label="company">
                <CompanyGlyph {...icon} />
                {prospect.company || notAvailable}
              </Fact>
            </dl>
          </Accordion.Item.Body>
        </Accordion.Item>
      </Accordion>
    </DetailSectionWithTitle>
  );
}

type FactProps = { label: 'pitch_stage' | 'final_outcome' | 'attempt' | 'company'; children: ReactNode };

const Fact = ({ label, children }: FactProps) => (
  <div className={styles.fact}>
    <dt>
      <FormattedMessage id={`Features.PowerDialer.CallInfo.label_${label}`} />
    </dt>
    <dd className={styles.withIcon}>{children || notAvailable}</dd>
  </div>
);
