import { FormattedMessage } from 'react-intl';
import { DetailSectionWithTitle } from '#components/detail-section/DetailSectionWithTitle.tsx';
import { LoadingSkeleton } from '#components/loading-skeleton/LoadingSkeleton.tsx';
import { useGetCallLogDetailsQuery } from '#core/power-dialer/api.ts';
import type { CampaignCall } from '#core/power-dialer/types.ts';
import styles from './CallCampaignInfo.module.css';
import { CallCampaignInfoDetails } from './CallCampaignInfoDetails.tsx';

type Props = { campaign: CampaignCall; callId: string };

/** What a campaign recorded about one of its calls, and its notes on the prospect. */
export function CallCampaignInfo({ campaign: { campaignId = '', campaignProspectId = '' }, callId }: Props) {
  const { currentData, isFetching } = useGetCallLogDetailsQuery({ campaignId, prospectId: campaignProspectId, callId });

  return isFetching ? (
    <>
      <LoadingSkeleton className={styles.detailsSkeleton} />
      <LoadingSkeleton className={styles.notesSkeleton} />
    </>
  ) : (
    <>
      <CallCampaignInfoDetails details={currentData} />
      <CallCampaignInfoNotes text={currentData?.prospectNote} />
    </>
  );
}

const CallCampaignInfoNotes = ({ text }: { text?: string }) => (
  <DetailSectionWithTitle title={<FormattedMessage id="Features.PowerDialer.CallInfo.heading_call_notes" />}>
    <p className={text ? styles.notes : styles.noNotes}>
      {text || <FormattedMessage id="Features.PowerDialer.CallInfo.empty_state_no_notes" />}
    </p>
  </DetailSectionWithTitle>
);
