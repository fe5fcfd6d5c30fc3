import { LoadingSkeleton } from '#components/loading-skeleton/LoadingSkeleton.tsx';
import { useGetProspectHistoryQuery } from '#core/power-dialer/api.ts';
import { mapProspectHistoryToTimeline } from '#core/power-dialer/prospects.ts';
import type { CampaignCall } from '#core/power-dialer/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { testIdProps, testIds } from '#core/testIds.ts';
import { selectUserData } from '#core/user/selectors.ts';
import styles from './CallCampaignInfoTimeline.module.css';
import { TimelineEntry } from './TimelineEntry.tsx';

/** Every attempt that the company has made on the prospect of a campaign call. */
export function CallCampaignInfoTimeline({ campaign }: { campaign: CampaignCall }) {
  const { campaignId = '', campaignProspectId: prospectId = '' } = campaign;
  const { currentData = {}, isFetching } = useGetProspectHistoryQuery({ campaignId, prospectId });
  const { userId, firstName, lastName } = useAppSelector(selectUserData);
  const fullName = [firstName, lastName].filter(Boolean).join(' ');

  return (
    <div {...testIdProps(testIds.callsInfoCampaignTimeline)}>
      {isFetching ? (
        <LoadingSkeleton className={styles.skeleton} />
      ) : (
        <ol className={styles.list}>
          {mapProspectHistoryToTimeline(currentData, { userId, fullName }).map((entry) => (
            <TimelineEntry key={entry.id} entry={entry} />
          ))}
        </ol>
      )}
    </div>
  );
}
