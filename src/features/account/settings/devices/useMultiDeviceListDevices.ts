import { useAppSelector } from '#core/store/hooks.ts';
import { selectOtherLoggedInDevices, selectOwnDevice } from '#core/user/multi-device/selectors.ts';
import type { ConnectedDevice } from '#core/user/multi-device/types.ts';

/** Where the user's devices are listed: in the dialog that asks to disconnect one, or in the settings. */
export const MultiDeviceListType = { MODAL: 'MODAL', SETTINGS: 'SETTINGS' } as const;
export type MultiDeviceListType = (typeof MultiDeviceListType)[keyof typeof MultiDeviceListType];

/** The devices that are signed in. The settings begin with this one; the dialog is about the others. */
export function useMultiDeviceListDevices(type: MultiDeviceListType): ConnectedDevice[] {
  const ownDevice = useAppSelector(selectOwnDevice);
  const otherDevices = useAppSelector(selectOtherLoggedInDevices);
  return type === MultiDeviceListType.SETTINGS && ownDevice ? [ownDevice, ...otherDevices] : otherDevices;
}
