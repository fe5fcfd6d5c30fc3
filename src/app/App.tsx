import { ModalProvider } from '#core/modals/ModalProvider.tsx';
import { ToastNotificationContainer } from '#ui/toast/ToastNotificationContainer.tsx';
import { MODAL_REGISTRY } from './modals.ts';
import { AppRoutes } from './routes/AppRoutes.tsx';
import { Watchers } from './Watchers.tsx';

export function App() {
  return (
    <Watchers>
      <ModalProvider modals={MODAL_REGISTRY}>
        <AppRoutes />
        <ToastNotificationContainer />
      </ModalProvider>
    </Watchers>
  );
}
