/*
 * Draws the call button that opens and closes the playbooks popup. Whether the popup is open is
 * read from the store, by the same selector that the popup uses, so the two cannot disagree.
 */
import { useIntl } from 'react-intl';
import { IconName } from '#components/icon/IconName.ts';
import { closeSipPopup, openSipPopup } from '#core/sip/actions.ts';
import { selectIsPlaybooksPopupOpen } from '#core/sip/selectors.ts';
import { SipPopupType } from '#core/sip/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { CallButton } from '#features/call-screen/CallButton.tsx';
import { useCallPlaybooks } from './useCallPlaybooks.ts';

export function SIPCallsListItemButtonFeaturesPlaybooks({ isCallOngoing }: { isCallOngoing: boolean }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector(selectIsPlaybooksPopupOpen);
  // Asks during the call, before the popup is opened, since the button has to know whether there
  // is anything to offer.
  const { playbooks, isLoading } = useCallPlaybooks(isCallOngoing);
  // While loading, the button stays and shows a spinner. Off the Max plan the query is skipped,
  // which gives an empty list without loading, so the button is hidden.
  if (!isLoading && playbooks.length === 0) return null;

  return (
    <CallButton
      label={formatMessage({ id: 'SIP.Calls.UI.ButtonTooltips.playbooks' })}
      iconName={isLoading ? IconName.SPINNER : IconName.BOOK}
      aria-expanded={isOpen}
      propTestId={testIds.sipCallsListItemButtonFeaturePlaybooksRoot}
      onClick={() => dispatch(isOpen ? closeSipPopup() : openSipPopup({ type: SipPopupType.PLAYBOOKS }))}
    />
  );
}
