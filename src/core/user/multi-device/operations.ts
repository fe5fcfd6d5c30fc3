import { LOCAL_STORAGE_KEYS } from '../../constants/storageKeys.ts';
import { awaitChange } from '../../http/lostAnswer.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import { askForCurrent } from '../../store/staleAnswers.ts';
import type { AppThunk } from '../../store/types.ts';
import { isDesktopDevice } from './isDesktopDevice.ts';
import { selectDevices, selectLoggedInDevices } from './selectors.ts';
import { setDevices, setFetchDeviceListStatus, setLogoutDeviceStatus, updateDevice } from './state.ts';
import { type ConnectedDevice, DeviceType, type ListedDevice } from './types.ts';

const toConnectedDevice = (device: ListedDevice): ConnectedDevice => ({
  ...device,
  deviceType: isDesktopDevice(device) ? DeviceType.DESKTOP : DeviceType.MOBILE,
  isOwnDevice: device.deviceId === localStorage.getItem(LOCAL_STORAGE_KEYS.USER_DEVICE_ID),
});

/** Loads the devices of the account. A failure reaches the caller. */
export const loadDevices =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { multiDeviceService }) => {
    dispatch(setFetchDeviceListStatus(RequestStatus.LOADING));
    try {
      const { devices } = await askForCurrent(() => selectDevices(getState()), multiDeviceService.fetchDeviceList);
      if (!devices) throw new Error('Dev Error: missing property in server response');
      dispatch(setDevices(devices.filter(({ deviceId }) => typeof deviceId === 'string').map(toConnectedDevice)));
      dispatch(setFetchDeviceListStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      dispatch(setFetchDeviceListStatus(RequestStatus.FAILED));
      throw error;
    }
  };

/** Ends the session of another device. A failure reaches the caller, who tells the user. */
export const signOutDevice =
  (deviceId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState, { multiDeviceService }) => {
    dispatch(setLogoutDeviceStatus(RequestStatus.LOADING));
    try {
      await awaitChange(multiDeviceService.logoutDevices({ ids: [deviceId] }), async () => {
        await dispatch(loadDevices());
        return selectLoggedInDevices(getState()).every((device) => device.deviceId !== deviceId);
      });
      dispatch(updateDevice(deviceId, { loggedIn: false }));
      dispatch(setLogoutDeviceStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      dispatch(setLogoutDeviceStatus(RequestStatus.FAILED));
      throw error;
    }
  };
