/*
 * Picks what a campaign's card offers at its bottom, from the campaign's counts and its lock.
 * Starting only dispatches the session with the campaign's id and name; stopping goes through the
 * hook that releases the prospect lock.
 */
import { FormattedMessage } from 'react-intl';
import { glyphs } from '#components/icon/glyphs.ts';
import { usePowerDialerSessionState } from '#core/power-dialer/phase.ts';
import { startCampaignSession } from '#core/power-dialer/state.ts';
import { type Campaign, PowerDialerSessionState } from '#core/power-dialer/types.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { Button } from '#ui/button/Button.tsx';
import { useReleaseProspectLock } from '../session/useReleaseProspectLock.ts';
import { CampaignBadge } from './CampaignBadge.tsx';

/** The bottom of a campaign's card: "Completed", "Stop campaign" or "Start dialing". */
export function CampaignAction({ campaign, isDisabled }: { campaign: Campaign; isDisabled: boolean }) {
  const dispatch = useAppDispatch();
  const { id, name, hasActiveLock, totalProspects, totalProspectsCompleted } = campaign;

  // Checked before the lock, so a finished campaign shows the badge even while it is locked. With
  // 10 prospects, 9 completed is not enough and 10 is. A campaign without prospects counts as
  // completed too, as 0 >= 0.
  if (totalProspectsCompleted >= totalProspects) {
    return (
      <CampaignBadge icon={<glyphs.CHECK_CIRCLE_FILLED />} testId={`power-dialer-card-completed-${id}`}>
        <FormattedMessage id="Features.PowerDialer.Card.label_completed" />
      </CampaignBadge>
    );
  }
  // `isDisabled` is not passed on, as it concerns only the start button.
  if (hasActiveLock) return <StopButton campaignId={id} />;
  return (
    <Button
      colorScheme="brand-b2b"
      iconLeft={<glyphs.CALL />}
      disabled={isDisabled}
      testId={`power-dialer-card-start-${id}`}
      onClick={() => dispatch(startCampaignSession({ campaignId: id, campaignName: name }))}
    >
      <FormattedMessage id="Features.PowerDialer.Card.button_start_dialing" />
    </Button>
  );
}

/**
 * A component of its own, so that its hooks run only for a locked card: they could not be called
 * after the early returns above.
 */
function StopButton({ campaignId }: { campaignId: string }) {
  // Stopping is blocked while a call goes on, and possible in the other states of the session.
  const { status } = usePowerDialerSessionState();
  // The hook is called without the campaign's id, which serves only the test id here.
  const releaseProspectLock = useReleaseProspectLock();
  return (
    <Button
      variant="outline"
      colorScheme="destructive"
      disabled={status === PowerDialerSessionState.CALLING}
      testId={`power-dialer-card-stop-${campaignId}`}
      onClick={releaseProspectLock}
    >
      <FormattedMessage id="Features.PowerDialer.Card.button_stop_campaign" />
    </Button>
  );
}
