/*
 * Fills the popover with the keypad and a line of the keys pressed so far. Clicks and typed keys
 * both end in onClickKey, and the parent keeps the string that is shown.
 */
import type { KeyboardEvent } from 'react';
import { useIntl } from 'react-intl';
import { PhoneKeyboardCommon, PhoneKeyboardSize } from '#components/keypad/PhoneKeyboardCommon.tsx';
import { testIds } from '#core/testIds.ts';
import { markEscapeHandled } from '#ui/escape/handledEscape.ts';
import { PopoverContent } from '#ui/popover/PopoverContent.tsx';
import { usePopoverContext } from '#ui/popover/PopoverContext.ts';
import styles from './SIPCallsListItemDropdownDTMF.module.css';

const LONG_PRESS_MS = 400;
/**
 * The anchors allow one character only. Without them, a named key such as 'F1' would match by its
 * digit.
 */
const KEYS = /^[0-9*#]$/;

type Props = { pressedKeys: string; onClickKey: (key: string) => void; isDisabled: boolean };

export function SIPCallsListItemDropdownDTMF({ pressedKeys, onClickKey, isDisabled }: Props) {
  const { formatMessage } = useIntl();
  const { isOpen, togglePopover } = usePopoverContext();

  const onKeyDown = (event: KeyboardEvent) => {
    // A held key sends one tone, and shortcuts such as Ctrl+1 send none. Shift is let through, as
    // many layouts need it for * and #.
    const { key, repeat, ctrlKey, metaKey, altKey, nativeEvent } = event;
    // Marked as handled so that other Escape handlers can leave this press alone. It works even
    // when the keys are disabled.
    if (key === 'Escape' && isOpen) {
      markEscapeHandled(nativeEvent);
      togglePopover();
    } else if (KEYS.test(key) && !(isDisabled || repeat || ctrlKey || metaKey || altKey)) {
      onClickKey(key);
    }
  };

  return (
    <PopoverContent
      aria-label={formatMessage({ id: 'SIP.Calls.UI.ButtonTooltips.dtmf_open' })}
      className={styles.panel}
      onKeyDown={onKeyDown}
    >
      <div className={styles.keypad} data-testid={testIds.sipCallsListItemDropdownDTMFRoot}>
        <output className={styles.pressedKeys}>{pressedKeys}</output>
        <PhoneKeyboardCommon
          size={PhoneKeyboardSize.SMALL}
          longPressThreshold={LONG_PRESS_MS}
          onClickKey={onClickKey}
          isDisabled={isDisabled}
        />
      </div>
    </PopoverContent>
  );
}
