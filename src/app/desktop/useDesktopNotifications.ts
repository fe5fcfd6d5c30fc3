import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { useNavigate } from 'react-router';
import { selectIsActiveTab } from '#core/interface/browser-tabs/selectors.ts';
import {
  selectBrowserNotificationItems,
  selectBrowserNotificationPermission,
} from '#core/interface/notifications-browser/selectors.ts';
import { removeBrowserNotification, setNotificationPermission } from '#core/interface/notifications-browser/state.ts';
import {
  type BrowserNotificationItem,
  BrowserNotificationPermission,
} from '#core/interface/notifications-browser/types.ts';
import { useAppDispatch, useAppSelector, useAppStore } from '#core/store/hooks.ts';
import { useEvent } from '#core/useEvent.ts';
import type { NotificationKind } from '#host/bridge.ts';
import notificationIcon from '#host/images/b2b/icon.png';
import { isWritingOnPage } from './isWriting.ts';
import { NOTIFICATION_KIND_ROUTES, NOTIFICATIONS } from './notificationKinds.ts';

/** By this name, links on other sites of the service open in the window that runs already. */
const APP_WINDOW_NAME = 'ZelvoZivoduzuAppWindow';

const areNotificationsOffered = () => 'Notification' in window;

function useNotificationPermission(): BrowserNotificationPermission {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (!areNotificationsOffered()) return;
    void Notification.requestPermission().then((permission) => dispatch(setNotificationPermission(permission)));
  }, [dispatch]);
  return useAppSelector(selectBrowserNotificationPermission);
}

/** Leads to the page of a notification, but not away from what is being written. The calls lie above every page. */
function useNotificationClick() {
  const navigate = useNavigate();
  const onClick = useEvent(({ kind }: { kind: NotificationKind }) => {
    if (!isWritingOnPage()) void navigate(NOTIFICATION_KIND_ROUTES[kind]);
  });
  // The desktop has brought the window to the front by then.
  useEffect(() => globalThis.desktopBridge?.onNotificationClick(onClick), [onClick]);
  return onClick;
}

/** Notifies of calls, messages and voicemails while the user is in another window. Nothing is queued for later. */
export function useDesktopNotifications(): void {
  const store = useAppStore();
  const { formatMessage, locale } = useIntl();
  const permission = useNotificationPermission();
  const items = useAppSelector(selectBrowserNotificationItems);
  const onClick = useNotificationClick();
  useEffect(() => {
    window.name = APP_WINDOW_NAME;
  }, []);

  const show = useEvent(({ id, type, contactNameOrNumber, body: text }: BrowserNotificationItem) => {
    const { kind, titleId, bodyId, selectIsEnabled } = NOTIFICATIONS[type];
    if (!selectIsEnabled(store.getState())) return;

    const title = `${formatMessage({ id: titleId })} ${contactNameOrNumber}`;
    const body = formatMessage({ id: bodyId }, { body: text });
    if (globalThis.desktopBridge) {
      globalThis.desktopBridge.showNotification({ kind, title, body });
      return;
    }
    const options = { body, icon: notificationIcon, lang: locale, tag: id, requireInteraction: true };
    try {
      const notification = new Notification(title, options);
      notification.onclick = (event) => {
        event.preventDefault();
        window.focus();
        onClick({ kind });
        notification.close();
      };
    } catch {
      // Some browsers offer notifications and then refuse to make one.
    }
  });

  useEffect(() => {
    const isAllowed = areNotificationsOffered() && permission === BrowserNotificationPermission.GRANTED;
    const isWanted = !document.hasFocus() && selectIsActiveTab(store.getState());
    for (const item of items) {
      if (isAllowed && isWanted) show(item);
      store.dispatch(removeBrowserNotification(item.id));
    }
  }, [items, permission, show, store]);
}
