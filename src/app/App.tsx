import { ModalProvider } from '#core/modals/ModalProvider.tsx';
import { PowerDialerOrchestrator } from '#features/sales-tools/PowerDialerOrchestrator.tsx';
import { ToastNotificationContainer } from '#ui/toast/ToastNotificationContainer.tsx';
import { useDesktopNotifications } from './desktop/useDesktopNotifications.ts';
import { useDocumentTitleAndBadge } from './desktop/useDocumentTitleAndBadge.ts';
import { MODAL_REGISTRY } from './modals.ts';
import { GlobalHooks } from './prompts/GlobalHooks.tsx';
import { AppRoutes } from './routes/AppRoutes.tsx';
import { lazyWithFallback } from './routes/lazyWithFallback.tsx';
import { Watchers } from './Watchers.tsx';

const LiveCalls = lazyWithFallback(() => import('./calling/LiveCalls.tsx'), { name: 'calls', whileLoading: null });

/** What the desktop around the window tells of the program. */
function DesktopSigns() {
  useDocumentTitleAndBadge();
  useDesktopNotifications();
  return null;
}

export function App() {
  return (
    <Watchers>
      <ModalProvider modals={MODAL_REGISTRY}>
        <DesktopSigns />
        <GlobalHooks />
        <PowerDialerOrchestrator />
        <AppRoutes />
        <LiveCalls />
        <ToastNotificationContainer />
      </ModalProvider>
    </Watchers>
  );
}
