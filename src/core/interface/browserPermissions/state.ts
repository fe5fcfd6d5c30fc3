export type BrowserPermissionsState = Record<never, never>;
export type BrowserPermissionsAction = never;

const initialState: BrowserPermissionsState = {};

export function browserPermissionsReducer(state = initialState): BrowserPermissionsState {
  return state;
}
