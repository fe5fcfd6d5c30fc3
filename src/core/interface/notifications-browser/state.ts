import { type BrowserNotificationItem, BrowserNotificationPermission } from './types.ts';

export type NotificationsBrowserState = {
  permission: BrowserNotificationPermission;
  /** Oldest first. */
  dataList: BrowserNotificationItem[];
};

export type NotificationsBrowserAction =
  | { type: 'NOTIFICATIONS_BROWSER_SET_PERMISSION'; permission: BrowserNotificationPermission }
  | { type: 'NOTIFICATIONS_BROWSER_SET_DATA'; data: BrowserNotificationItem }
  | { type: 'NOTIFICATIONS_BROWSER_REMOVE_DATA'; dataId: string };

export const setNotificationPermission = (permission: BrowserNotificationPermission): NotificationsBrowserAction => ({
  type: 'NOTIFICATIONS_BROWSER_SET_PERMISSION',
  permission,
});
export const addBrowserNotification = (data: BrowserNotificationItem): NotificationsBrowserAction => ({
  type: 'NOTIFICATIONS_BROWSER_SET_DATA',
  data,
});
export const removeBrowserNotification = (dataId: string): NotificationsBrowserAction => ({
  type: 'NOTIFICATIONS_BROWSER_REMOVE_DATA',
  dataId,
});

const initialState: NotificationsBrowserState = {
  permission: BrowserNotificationPermission.DEFAULT,
  dataList: [],
};

export function notificationsBrowserReducer(
  state = initialState,
  action: NotificationsBrowserAction,
): NotificationsBrowserState {
  switch (action.type) {
    case 'NOTIFICATIONS_BROWSER_SET_PERMISSION':
      return { ...state, permission: action.permission };
    case 'NOTIFICATIONS_BROWSER_SET_DATA':
      return { ...state, dataList: [...state.dataList, action.data] };
    case 'NOTIFICATIONS_BROWSER_REMOVE_DATA':
      return { ...state, dataList: state.dataList.filter(({ id }) => id !== action.dataId) };
    default:
      return state;
  }
}
