export type NotificationsBrowserState = Record<never, never>;
export type NotificationsBrowserAction = never;

const initialState: NotificationsBrowserState = {};

export function notificationsBrowserReducer(state = initialState): NotificationsBrowserState {
  return state;
}
