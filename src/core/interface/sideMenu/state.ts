export type SideMenuState = Record<never, never>;
export type SideMenuAction = never;

const initialState: SideMenuState = {};

export function sideMenuReducer(state = initialState): SideMenuState {
  return state;
}
