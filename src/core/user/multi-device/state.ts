import { RequestStatus, withStatuses } from '../../store/requestStatus.ts';
import type { ConnectedDevice } from './types.ts';

export type MultiDeviceState = {
  devices: ConnectedDevice[];
  statuses: { fetchDeviceList: RequestStatus; logoutDevice: RequestStatus };
};

export type MultiDeviceAction =
  | { type: 'MULTI_DEVICE_SET_STATUS_FETCH_DEVICE_LIST'; status: RequestStatus }
  | { type: 'MULTI_DEVICE_SET_STATUS_LOGOUT_DEVICE'; status: RequestStatus }
  | { type: 'MULTI_DEVICE_SET_DEVICES'; devices: ConnectedDevice[] }
  | { type: 'MULTI_DEVICE_UPDATE_DEVICE'; payload: { id: string; device: Partial<ConnectedDevice> } };

export const setFetchDeviceListStatus = (status: RequestStatus): MultiDeviceAction => ({
  type: 'MULTI_DEVICE_SET_STATUS_FETCH_DEVICE_LIST',
  status,
});
export const setLogoutDeviceStatus = (status: RequestStatus): MultiDeviceAction => ({
  type: 'MULTI_DEVICE_SET_STATUS_LOGOUT_DEVICE',
  status,
});
export const setDevices = (devices: ConnectedDevice[]): MultiDeviceAction => ({
  type: 'MULTI_DEVICE_SET_DEVICES',
  devices,
});
export const updateDevice = (id: string, device: Partial<ConnectedDevice>): MultiDeviceAction => ({
  type: 'MULTI_DEVICE_UPDATE_DEVICE',
  payload: { id, device },
});

const initialState: MultiDeviceState = {
  devices: [],
  statuses: { fetchDeviceList: RequestStatus.IDLE, logoutDevice: RequestStatus.IDLE },
};

export function multiDeviceReducer(state = initialState, action: MultiDeviceAction): MultiDeviceState {
  switch (action.type) {
    case 'MULTI_DEVICE_SET_STATUS_FETCH_DEVICE_LIST':
      return withStatuses(state, { fetchDeviceList: action.status });
    case 'MULTI_DEVICE_SET_STATUS_LOGOUT_DEVICE':
      return withStatuses(state, { logoutDevice: action.status });
    case 'MULTI_DEVICE_SET_DEVICES':
      return { ...state, devices: action.devices };
    case 'MULTI_DEVICE_UPDATE_DEVICE': {
      const { id, device } = action.payload;
      return {
        ...state,
        devices: state.devices.map((known) => (known.deviceId === id ? { ...known, ...device } : known)),
      };
    }
    default:
      return state;
  }
}
