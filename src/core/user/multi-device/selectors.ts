import { MULTI_DEVICE_CONSTANTS } from '../../constants/limits.ts';
import { createSelector } from '../../sessionMemo.ts';
import type { RootState } from '../../store/rootReducer.ts';

export const selectMultiDeviceStatuses = (state: RootState) => state.multiDevice.statuses;
export const selectDevices = (state: RootState) => state.multiDevice.devices;

export const selectOwnDevice = createSelector([selectDevices], (devices) =>
  devices.find(({ isOwnDevice }) => isOwnDevice),
);
export const selectLoggedInDevices = createSelector([selectDevices], (devices) =>
  devices.filter(({ loggedIn }) => loggedIn),
);
export const selectOtherLoggedInDevices = createSelector(
  [selectLoggedInDevices, selectOwnDevice],
  (devices, ownDevice) => devices.filter(({ deviceId }) => deviceId !== ownDevice?.deviceId),
);
export const selectHasTooManyLoggedInDevices = (state: RootState) =>
  selectLoggedInDevices(state).length > MULTI_DEVICE_CONSTANTS.MAX_CONNECTED_DEVICES;
