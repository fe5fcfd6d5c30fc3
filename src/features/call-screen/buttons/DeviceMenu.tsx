/*
 * Shows a small arrow button that opens a popover with the lists of audio devices. Button and
 * popover carry the same label, and isDisabled from the parent blocks only the opening.
 */
import { useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { testIds } from '#core/testIds.ts';
import { Popover } from '#ui/popover/Popover.tsx';
import { usePopoverContext } from '#ui/popover/PopoverContext.ts';
import { SIPCallsListItemDropdownAudioDevices } from '../audio-devices/SIPCallsListItemDropdownAudioDevices.tsx';
import styles from './DeviceMenu.module.css';

/** Opens the choice of microphone and speaker. */
export function DeviceMenu({ isDisabled }: { isDisabled: boolean }) {
  const { formatMessage } = useIntl();
  const label = formatMessage({ id: 'Settings.Audio.title' });
  // returnFocusOnClose puts focus back on the trigger, so a keyboard user can go on from there.
  return (
    <Popover placement="top-start" strategy="absolute" gutter={5} usePortal isLazy returnFocusOnClose>
      <Popover.Trigger>
        <button
          type="button"
          aria-label={label}
          aria-haspopup="dialog"
          data-testid={testIds.sipCallsListItemButtonFeatureMuteDropdownTrigger}
          disabled={isDisabled}
          className={styles.trigger}
        >
          <Arrow />
        </button>
      </Popover.Trigger>
      <Popover.Content aria-label={label}>
        <SIPCallsListItemDropdownAudioDevices />
      </Popover.Content>
    </Popover>
  );
}

/**
 * A component of its own, because the context is provided by Popover and DeviceMenu itself renders
 * outside it. The popover opens upward, so the closed state shows EXPAND_LESS.
 */
function Arrow() {
  const { isOpen } = usePopoverContext();
  return <IconCommon name={isOpen ? IconName.EXPAND_MORE : IconName.EXPAND_LESS} size={IconSize.TINY} />;
}
