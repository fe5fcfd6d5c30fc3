export type MultiDeviceState = Record<never, never>;
export type MultiDeviceAction = never;

const initialState: MultiDeviceState = {};

export function multiDeviceReducer(state = initialState): MultiDeviceState {
  return state;
}
