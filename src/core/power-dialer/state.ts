export type PowerDialerState = Record<never, never>;

const initialState: PowerDialerState = {};

export function powerDialerReducer(state = initialState): PowerDialerState {
  return state;
}
