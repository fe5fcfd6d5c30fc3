/*
 * Shows how much transcription and recording time a business account has used, with an upgrade
 * link above the figures unless the plan is the largest. The user's capabilities and account type
 * decide which of the two balances is requested. A balance that is not requested has no data, and
 * `UsageRow` reads missing data as unlimited use, so no separate flag is passed down. The
 * component renders nothing for accounts outside these plans.
 */
import transcription from '@material-design-icons/svg/round/notes.svg?raw';
import recording from '@material-design-icons/svg/round/radio_button_checked.svg?raw';
import { FormattedMessage, useIntl } from 'react-intl';
import { useGetRecordingBalanceQuery } from '#core/billing/plans-and-offers/recordingUsageApi.ts';
import { useGetTranscriptionBalanceQuery } from '#core/calls/call-transcription/api.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { selectUserData } from '#core/user/selectors.ts';
import { AccountType } from '#core/user/types.ts';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';
import { LoadFailure } from '../plans/LoadFailure.tsx';
import { formatUsageDuration } from './formatUsageDuration.ts';
import { PlanDetailsCardBody, PlanDetailsCardBodyItem } from './PlanDetailsCard.tsx';
import { UpgradeStrip } from './UpgradeStrip.tsx';

const TEXTS = 'Pages.Settings.Plans.UserOffer.BannerB2B';
/**
 * The glyphs are created once, when the module loads. Created during a render, they would be new
 * component types each time, and React would remount the icons.
 */
const ICONS = { transcription: createGlyph(transcription), recording: createGlyph(recording) };

export function SettingsPlansUserOfferCardBodyB2B() {
  const { formatMessage } = useIntl();
  const { isConnectPlan, isAdvancedPlan, isMaxPlan } = useUserCapabilities();
  const hasNoPlan = useAppSelector(selectUserData).accountType === AccountType.NO_TYPE;
  // The limits are nested: without a plan or on Connect both kinds are limited, on Advanced
  // transcription alone, on Max neither.
  const limitsRecording = hasNoPlan || isConnectPlan;
  const limitsTranscription = limitsRecording || isAdvancedPlan;

  // The rows read `currentData`, which stays undefined while a query is skipped. The refetch
  // option asks for the balance again at each mount, even if an earlier answer is still cached.
  const transcriptions = useGetTranscriptionBalanceQuery(undefined, {
    skip: !limitsTranscription,
    refetchOnMountOrArgChange: true,
  });
  const recordings = useGetRecordingBalanceQuery(undefined, {
    skip: !limitsRecording,
    refetchOnMountOrArgChange: true,
  });

  // This exit has to stay below the hooks, since React needs the same hooks to run in each render.
  if (!limitsTranscription && !isMaxPlan) return null;
  return (
    <>
      {!isMaxPlan && (
        <UpgradeStrip>
          <a href={formatMessage({ id: `${TEXTS}.link_address` })} target="_blank" rel="noreferrer">
            <FormattedMessage id={`${TEXTS}.link_text`} />
          </a>
        </UpgradeStrip>
      )}
      <PlanDetailsCardBody>
        <UsageRow
          kind="transcription"
          query={transcriptions}
          used={transcriptions.currentData?.spentBalance}
          limit={transcriptions.currentData?.fullBalance}
          secondsPerUnit={1}
        />
        <UsageRow
          kind="recording"
          query={recordings}
          used={recordings.currentData?.usedMinutes}
          limit={recordings.currentData?.limitMinutes}
          secondsPerUnit={60}
        />
      </PlanDetailsCardBody>
    </>
  );
}

type UsageProps = {
  kind: keyof typeof ICONS;
  /**
   * The part of a query result that both balance queries have in common, so one row can serve
   * either.
   */
  query: { isFetching: boolean; isError: boolean; refetch: () => void };
  /** Without both figures the usage is unlimited. */
  used?: number;
  limit?: number;
  /**
   * Turns the unit of the balance into seconds. With 60, a use of 90 minutes becomes 5400 seconds
   * and reads `1h30min`.
   */
  secondsPerUnit: number;
};

function UsageRow({ kind, query, used, limit, secondsPerUnit }: UsageProps) {
  const Icon = ICONS[kind];
  // Comparing with undefined keeps a use of 0 as a figure: 0 of 120 minutes reads `- / 2h`. If
  // either number is missing, the result is `false`.
  const figures =
    used !== undefined &&
    limit !== undefined &&
    `${formatUsageDuration(used * secondsPerUnit)} / ${formatUsageDuration(limit * secondsPerUnit)}`;
  // A failed query without data also ends up with the unlimited text here, but the `isError` check
  // below puts the retry in its place.
  const usage = figures || <FormattedMessage id={`${TEXTS}.value_unlimited`} />;

  return (
    <PlanDetailsCardBodyItem
      isLoading={query.isFetching}
      label={
        <>
          <Icon size="small" />
          <span>
            <FormattedMessage id={`${TEXTS}.${kind}_time_usage_label`} />{' '}
            {figures && <FormattedMessage id={`${TEXTS}.usage_label_description`} />}
          </span>
        </>
      }
      value={query.isError ? <LoadFailure onRetry={query.refetch} /> : usage}
    />
  );
}
