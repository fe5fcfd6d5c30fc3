import { ModalProvider } from '#core/modals/ModalProvider.tsx';
import { useAppSelector } from '#core/store/hooks.ts';
import { selectUserId } from '#core/user/selectors.ts';
import { ToastNotificationContainer } from '#ui/toast/ToastNotificationContainer.tsx';
import { rememberTyping } from './desktop/isWriting.ts';
import { useDesktopNotifications } from './desktop/useDesktopNotifications.ts';
import { useDocumentTitleAndBadge } from './desktop/useDocumentTitleAndBadge.ts';
import { MODAL_REGISTRY } from './modals.ts';
import { GlobalHooks } from './prompts/GlobalHooks.tsx';
import { AppRoutes } from './routes/AppRoutes.tsx';
import { lazyWithFallback } from './routes/lazyWithFallback.tsx';
import { Watchers } from './Watchers.tsx';

const LiveCalls = lazyWithFallback(() => import('./calling/LiveCalls.tsx'), { name: 'calls', whileLoading: null });

/** Keeps the window's title, the badge and the desktop notifications up to date. */
function DesktopSigns() {
  useDocumentTitleAndBadge();
  useDesktopNotifications();
  return null;
}

/** A signed-out user has no calls. The file for them is fetched together with the user's data. */
function CallsOfUser() {
  return useAppSelector(selectUserId) ? <LiveCalls /> : null;
}

export function App() {
  return (
    <Watchers>
      <ModalProvider modals={MODAL_REGISTRY}>
        <DesktopSigns />
        <GlobalHooks />
        <div style={{ display: 'contents' }} onInput={rememberTyping}>
          <AppRoutes />
        </div>
        <CallsOfUser />
        <ToastNotificationContainer />
      </ModalProvider>
    </Watchers>
  );
}
