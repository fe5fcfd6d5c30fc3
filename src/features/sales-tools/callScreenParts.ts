import type { CallScreenParts } from '#features/call-screen/CallScreenParts.ts';
import { PlaybooksPopup } from './playbooks/PlaybooksPopup.tsx';
import { SIPCallsListItemButtonFeaturesPlaybooks } from './playbooks/SIPCallsListItemButtonFeaturesPlaybooks.tsx';
import { useHasPlaybooks } from './playbooks/useCallPlaybooks.ts';
import { CallCampaignBadge } from './power-dialer/in-call/CallCampaignBadge.tsx';
import { CallProspectFooter } from './power-dialer/in-call/CallProspectFooter.tsx';
import { CallProspectName } from './power-dialer/in-call/CallProspectName.tsx';
import { PowerDialerCallTagsNotesPopup } from './power-dialer/in-call/PowerDialerCallTagsNotesPopup.tsx';

export const SALES_TOOLS_CALL_PARTS: CallScreenParts = {
  powerDialer: {
    HeaderBadge: CallCampaignBadge,
    NameLine: CallProspectName,
    Footer: CallProspectFooter,
    TagsNotesPopup: PowerDialerCallTagsNotesPopup,
  },
  playbooks: { Button: SIPCallsListItemButtonFeaturesPlaybooks, Popup: PlaybooksPopup, useHasPlaybooks },
};
