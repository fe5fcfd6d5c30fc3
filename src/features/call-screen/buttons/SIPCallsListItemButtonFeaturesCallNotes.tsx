/*
 * Shows the notes button of an ongoing call and passes a press on to the parent, which decides
 * what opens. While the call is waiting, the button stays in place but is disabled, so the row
 * does not shift.
 */
import { useIntl } from 'react-intl';
import { IconName } from '#components/icon/IconName.ts';
import type { SipCall } from '#core/sip/types.ts';
import { testIds } from '#core/testIds.ts';
import { CallButton } from '../CallButton.tsx';
import { isCallOngoing, isCallWaiting } from '../contact-display/callProgress.ts';

type Props = { call: SipCall; onTagsNotesClick: () => void };

export function SIPCallsListItemButtonFeaturesCallNotes({ call, onTagsNotesClick }: Props) {
  const { formatMessage } = useIntl();

  if (!isCallOngoing(call.timestamps)) return null;
  return (
    <CallButton
      label={formatMessage({ id: 'SIP.Calls.UI.ButtonTooltips.notes' })}
      iconName={IconName.EDIT}
      isDisabled={isCallWaiting(call)}
      propTestId={testIds.sipCallsListItemButtonFeatureCallNotesRoot}
      onClick={onTagsNotesClick}
    />
  );
}
