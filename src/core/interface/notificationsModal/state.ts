export type NotificationsModalState = Record<never, never>;
export type NotificationsModalAction = never;

const initialState: NotificationsModalState = {};

export function notificationsModalReducer(state = initialState): NotificationsModalState {
  return state;
}
