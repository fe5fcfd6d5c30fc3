/*
 * Shows a button that switches a call's card between its minimized and its default view. The view
 * is part of the call's statuses, so a press only asks for the other one and the card follows when
 * the call changes.
 */
import { useIntl } from 'react-intl';
import { IconName } from '#components/icon/IconName.ts';
import { CallTransferRole, CallViewStatus, type SipCall } from '#core/sip/types.ts';
import { testIds } from '#core/testIds.ts';
import { CallButton } from '../CallButton.tsx';
import { useSIPCallActions } from '../call-actions/useSIPCallActions.ts';
import { isCallCompleted } from '../contact-display/callProgress.ts';

/** Makes the card small or large. */
export function SIPCallsListItemButtonUIView({ call }: { call: SipCall }) {
  const { formatMessage } = useIntl();
  const { sipCallChangeView, sipTransferableCallChangeView } = useSIPCallActions();
  // The two actions name the call differently: a TRANSFERABLE call goes by callIdentifier, any
  // other by its WebRTC id.
  const { webRTC: idWebRTC, callIdentifier: callId } = call.ids;
  const isMinimized = call.statuses.view === CallViewStatus.MINIMIZED;
  // The view to ask for next: MINIMIZED leads to DEFAULT, and any other view to MINIMIZED.
  const statusView = isMinimized ? CallViewStatus.DEFAULT : CallViewStatus.MINIMIZED;

  if (isCallCompleted(call)) return null;
  return (
    <CallButton
      label={formatMessage({
        id: isMinimized ? 'SIP.Calls.UI.ButtonTooltips.view_expand' : 'SIP.Calls.UI.ButtonTooltips.view_collapse',
      })}
      look="quiet"
      iconName={isMinimized ? IconName.OPEN_IN_FULL : IconName.CLOSE_FULL}
      // Without a session yet, the call could not be told from others.
      isDisabled={!idWebRTC}
      propTestId={testIds.sipCallsListItemButtonUIViewRoot}
      onClick={() =>
        call.metaData?.transferType === CallTransferRole.TRANSFERABLE
          ? sipTransferableCallChangeView({ callId, statusView })
          : sipCallChangeView({ idWebRTC, statusView })
      }
    />
  );
}
