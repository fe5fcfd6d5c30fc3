/*
 * Lists the devices as buttons inside a popover and marks the one in use. The rows register
 * themselves in a shared array, which the keyboard navigation uses to move the focus. A choice is
 * reported to the owner, who passes the new selection back in.
 */
import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { isDefaultDevice, stripDefaultDevicePrefix } from '#calling/audio/audioDevices.ts';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { PopoverItemBase } from '#ui/dropdown/PopoverItemBase.tsx';
import { useMenuKeyboardNavigation } from '#ui/menu/useMenuKeyboardNavigation.ts';
import { usePopoverContext } from '#ui/popover/PopoverContext.ts';
import styles from './AudioDeviceList.module.css';

type Props = {
  devices: MediaDeviceInfo[];
  selectedDeviceId: string;
  onDeviceChange: (deviceId: string) => void;
};

/** The devices of one kind, to choose one of. A choice closes the popover around them. */
export function AudioDeviceList({ devices, selectedDeviceId, onDeviceChange }: Props) {
  const { formatMessage } = useIntl();
  const { isOpen, togglePopover, triggerRef } = usePopoverContext();
  // Filled by index as the rows mount. A row that goes away leaves null in its place, so the
  // entries may be empty.
  const rows = useRef<(HTMLElement | null)[]>([]);
  // The focus starts at the device in use: with the ids a, b, c and c selected, the index is 2. It
  // is -1 if the selected device is not in the list.
  useMenuKeyboardNavigation({
    items: rows.current,
    toggleMenu: togglePopover,
    triggerElem: triggerRef,
    isMenuOpen: isOpen,
    initialFocusedIndex: devices.findIndex(({ deviceId }) => deviceId === selectedDeviceId),
  });

  return (
    <div className={styles.list}>
      {devices.map((device, index) => {
        const isSelected = device.deviceId === selectedDeviceId;
        return (
          <PopoverItemBase
            key={device.deviceId}
            as="button"
            aria-pressed={isSelected}
            isSelected={isSelected}
            rowRef={(row: HTMLElement | null) => {
              // Writes into the same array that the navigation was given, so it sees the rows
              // although they mount after the hook was called.
              rows.current[index] = row;
            }}
            className={styles.device}
            onClick={() => {
              // A click on the device already in use is reported as well, and closes the popover
              // like the others.
              onDeviceChange(device.deviceId);
              togglePopover();
            }}
          >
            <span className={styles.check}>
              {isSelected && <IconCommon name={IconName.CHECK} size={IconSize.TINY} />}
            </span>
            <span className={styles.names}>
              <span className={styles.name}>{stripDefaultDevicePrefix(device.label)}</span>
              {isDefaultDevice(device) && (
                <span className={styles.hint}>{formatMessage({ id: 'SIP.Calls.UI.AudioDevices.system_default' })}</span>
              )}
            </span>
          </PopoverItemBase>
        );
      })}
    </div>
  );
}
