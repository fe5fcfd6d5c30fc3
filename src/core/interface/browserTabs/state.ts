export type BrowserTabsState = Record<never, never>;
export type BrowserTabsAction = never;

const initialState: BrowserTabsState = {};

export function browserTabsReducer(state = initialState): BrowserTabsState {
  return state;
}
