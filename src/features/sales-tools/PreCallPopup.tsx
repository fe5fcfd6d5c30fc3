import { useIntl } from 'react-intl';
import { CampaignIcon } from '#components/campaign-icons/campaignIcons.ts';
import { Tabs } from '#components/tabs/Tabs.tsx';
import { usePowerDialerSessionState } from '#core/power-dialer/phase.ts';
import { hasProspect } from '#core/power-dialer/prospects.ts';
import { PowerDialerSessionState } from '#core/power-dialer/types.ts';
import { InfoOutlinedGlyph } from '#ui/glyphs/glyphs.ts';
import { PopupWide } from '#ui/popup/PopupWide.tsx';
import styles from './PreCallPopup.module.css';
import { CampaignSummary } from './power-dialer/pre-call/CampaignSummary.tsx';
import { LoadingContent } from './power-dialer/pre-call/LoadingContent.tsx';
import { ProspectCard } from './power-dialer/pre-call/ProspectCard.tsx';
import { ProspectDetails, ProspectTab } from './power-dialer/pre-call/ProspectDetails.tsx';
import { useCallerNumber } from './power-dialer/pre-call/useCallerNumber.ts';
import { SectionHeading } from './power-dialer/SectionHeading.tsx';
import { useReleaseProspectLock } from './power-dialer/session/useReleaseProspectLock.ts';
import { useSkipProspect } from './power-dialer/session/useSkipProspect.ts';

const TITLE_ID = 'Features.PowerDialer.PreCall.heading_campaign_call';

/** Shows the prospect whom the user holds, to be called or skipped. */
export default function PreCallPopup() {
  const { formatMessage } = useIntl();
  const phase = usePowerDialerSessionState();
  const callerNumber = useCallerNumber();
  const skipProspect = useSkipProspect();
  const releaseProspectLock = useReleaseProspectLock();

  return (
    <PopupWide
      aria-label={formatMessage({ id: TITLE_ID })}
      data-testid="power-dialer-pre-call"
      className={styles.popup}
    >
      <Tabs defaultValue={ProspectTab.INFO} lazyMount>
        {hasProspect(phase) ? (
          <PopupWide.Columns>
            <PopupWide.Column>
              <SectionHeading textId={TITLE_ID} icon={<CampaignIcon color="success" />} isDialogTitle />
              <ProspectCard
                prospect={phase.prospect}
                isProspectReady={phase.status === PowerDialerSessionState.READY}
                callerNumber={callerNumber}
                onSkip={() => void skipProspect(phase)}
                onStop={releaseProspectLock}
              />
              <CampaignSummary campaignName={phase.campaignName} prospect={phase.prospect} />
            </PopupWide.Column>
            <PopupWide.Column>
              <SectionHeading
                textId="Features.PowerDialer.PreCall.heading_info_integrations"
                icon={<InfoOutlinedGlyph />}
              />
              <ProspectDetails prospect={phase.prospect} />
            </PopupWide.Column>
          </PopupWide.Columns>
        ) : (
          <LoadingContent onStop={releaseProspectLock} />
        )}
      </Tabs>
    </PopupWide>
  );
}
