import type { RootState } from '../../store/rootReducer.ts';

export const selectBrowserNotificationItems = (state: RootState) => state.notificationsBrowser.dataList;
export const selectBrowserNotificationPermission = (state: RootState) => state.notificationsBrowser.permission;
