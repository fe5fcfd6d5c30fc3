/*
 * Renders one signed-in device with its icon, name and details, and a button that ends its
 * session. The button dispatches signOutDevice and hands a failure to handleApiError. The row
 * keeps no state of its own: the progress comes from the store.
 */
import { useId } from 'react';
import { FormattedMessage } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { signOutDevice } from '#core/user/multi-device/operations.ts';
import { selectMultiDeviceStatuses } from '#core/user/multi-device/selectors.ts';
import { type ConnectedDevice, DeviceType } from '#core/user/multi-device/types.ts';
import { Button } from '#ui/button/Button.tsx';
import styles from './MultiDeviceListItem.module.css';

export function MultiDeviceListItem({ device }: { device: ConnectedDevice }) {
  // Empty details are filtered out before they are joined: 'Android 15', '' and 'Europe/Paris'
  // give 'Android 15 | Europe/Paris', without a stray separator.
  const { deviceId, name, os, hardware, timeZone, deviceType, isOwnDevice } = device;
  const dispatch = useAppDispatch();
  // This status is shared by all rows, so a sign-out that is under way disables the button of
  // every device, not just the pressed one. The user's own device stays disabled in any case.
  const isDisconnecting = useAppSelector(selectMultiDeviceStatuses).logoutDevice === RequestStatus.LOADING;
  // The buttons all carry the same text; pointing each to the name of its device tells them apart
  // for a screen reader. useId keeps the ids unique across rows.
  const nameId = useId();

  return (
    <li className={styles.device}>
      <IconCommon
        name={deviceType === DeviceType.DESKTOP ? IconName.LAPTOP : IconName.SMARTPHONE}
        className={styles.icon}
      />
      <div className={styles.description}>
        <div id={nameId} className={styles.name}>
          {name || <FormattedMessage id="Devices.unknown_device" />}
        </div>
        <div className={styles.details}>{[os, hardware, timeZone].filter(Boolean).join(' | ')}</div>
      </div>
      <Button
        variant="outline"
        colorScheme="destructive"
        disabled={isOwnDevice || isDisconnecting}
        aria-describedby={nameId}
        onClick={() => void dispatch(signOutDevice(deviceId)).catch((error) => handleApiError({ error }))}
      >
        <FormattedMessage id="Devices.connected_device_list_disconnect" />
      </Button>
    </li>
  );
}
