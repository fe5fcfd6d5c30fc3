import { useEffect } from 'react';
import { useAppDispatch } from '#core/store/hooks.ts';
import { loadDevices } from '#core/user/multi-device/operations.ts';
import { classNames } from '#ui/classNames.ts';
import styles from './MultiDeviceListCore.module.css';
import { MultiDeviceListItem } from './MultiDeviceListItem.tsx';
import { MultiDeviceListType, useMultiDeviceListDevices } from './useMultiDeviceListDevices.ts';

/** The devices on which the user is signed in, each with a button that ends its session. */
export function MultiDeviceListCore({ type }: { type: MultiDeviceListType }) {
  const dispatch = useAppDispatch();
  const devices = useMultiDeviceListDevices(type);
  const isInSettings = type === MultiDeviceListType.SETTINGS;

  useEffect(() => {
    // What was known before stays on the screen when the service does not answer.
    if (isInSettings) dispatch(loadDevices()).catch(() => {});
  }, [dispatch, isInSettings]);

  return (
    <ul className={classNames(styles.list, isInSettings ? styles.typeSettings : styles.typeModal)}>
      {devices.map((device) => (
        <MultiDeviceListItem key={device.deviceId} device={device} />
      ))}
    </ul>
  );
}
