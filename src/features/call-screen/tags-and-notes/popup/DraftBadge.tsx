import { FormattedMessage } from 'react-intl';
import { testIds } from '#core/testIds.ts';
import { Badge } from '#ui/badge/Badge.tsx';

export const DraftBadge = ({ className }: { className?: string }) => (
  <Badge
    size="small"
    variant="ghost"
    colorScheme="pumpkin-yellow"
    className={className}
    data-testid={testIds.sipCallsListItemTagsNotesPopupDraft}
  >
    <FormattedMessage id="SIP.Calls.UI.TagsNotesPopup.draft" />
  </Badge>
);
