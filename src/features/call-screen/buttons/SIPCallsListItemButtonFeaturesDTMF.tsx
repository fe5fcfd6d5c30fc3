/*
 * Shows a button that opens a keypad in a popover and sends each pressed key as a DTMF tone. The
 * outer component holds the pressed keys, so they outlast a closing of the popover, and the keypad
 * reports each key back to pressKey. Button and keypad both read the open state from the popover's
 * context.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { IconName } from '#components/icon/IconName.ts';
import { CallTransferRole, CallWebRTCStatus, type SipCall } from '#core/sip/types.ts';
import { testIds } from '#core/testIds.ts';
import { Popover } from '#ui/popover/Popover.tsx';
import { usePopoverContext } from '#ui/popover/PopoverContext.ts';
import type { PopperModifiers } from '#ui/popover/useDropdownPopper.ts';
import { CallButton } from '../CallButton.tsx';
import { useSIPCallActions } from '../call-actions/useSIPCallActions.ts';
import { isCallOngoing } from '../contact-display/callProgress.ts';
import { SIPCallsListItemDropdownDTMF } from './SIPCallsListItemDropdownDTMF.tsx';

/** Above the buttons, the keypad leaves the name of the other party in sight. */
const KEYPAD_MODIFIERS: PopperModifiers = [
  {
    name: 'offset',
    options: { offset: ({ placement }: { placement: string }) => [0, placement.startsWith('bottom') ? 5 : 40] },
  },
];

/** Opens the keypad that sends DTMF tones. */
export function SIPCallsListItemButtonFeaturesDTMF({ call }: { call: SipCall }) {
  const { sipCallSendDTMF } = useSIPCallActions();
  const [pressedKeys, setPressedKeys] = useState('');
  // Tones need an active session, and the card of the TRANSFERABLE party sends none. The flag
  // blocks the button as well as the keys of a keypad that is already open.
  const isDisabled =
    call.statuses.webRTC !== CallWebRTCStatus.ACTIVE || call.metaData?.transferType === CallTransferRole.TRANSFERABLE;

  // The updater form keeps quick presses: '1' and '2' before the next render give '12', not just
  // '2'. Only the new key is sent, not the whole string.
  const pressKey = (key: string) => {
    setPressedKeys((previous) => previous + key);
    sipCallSendDTMF({ idWebRTC: call.ids.webRTC, valueWebRTCDTMF: key });
  };

  if (!isCallOngoing(call.timestamps)) return null;
  // With these modifiers, a placement such as 'bottom-start' leaves a gap of 5, and one that
  // starts with 'top' leaves 40.
  return (
    <div data-testid={testIds.sipCallsListItemButtonFeatureDTMFRoot}>
      <Popover
        placement="bottom-start"
        strategy="absolute"
        popperModifiers={KEYPAD_MODIFIERS}
        usePortal
        isLazy
        returnFocusOnClose
      >
        <KeypadButton isDisabled={isDisabled} />
        <SIPCallsListItemDropdownDTMF pressedKeys={pressedKeys} onClickKey={pressKey} isDisabled={isDisabled} />
      </Popover>
    </div>
  );
}

/** Opens the keypad, which a press elsewhere closes. */
function KeypadButton({ isDisabled }: { isDisabled: boolean }) {
  const { formatMessage } = useIntl();
  const { isOpen, togglePopover, setTriggerRef } = usePopoverContext();
  // No Popover.Trigger wraps this button, so it registers itself through setTriggerRef and sets
  // its ARIA attributes by hand.
  return (
    <CallButton
      ref={setTriggerRef}
      label={formatMessage({
        id: isOpen ? 'SIP.Calls.UI.ButtonTooltips.dtmf_close' : 'SIP.Calls.UI.ButtonTooltips.dtmf_open',
      })}
      look={isOpen ? 'faded' : 'plain'}
      aria-haspopup="dialog"
      aria-expanded={isOpen}
      iconName={IconName.DIALPAD}
      isDisabled={isDisabled}
      propTestId={testIds.sipCallsListItemButtonFeatureDTMFButton}
      onClick={() => {
        // This handler only opens. Closing is left to the popover and to Escape in the keypad.
        if (!isOpen) togglePopover();
      }}
    />
  );
}
