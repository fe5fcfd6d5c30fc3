import { type ReactNode, useLayoutEffect, useState } from 'react';
import { createPortal } from 'react-dom';
import { Notification } from './Notification.tsx';
import styles from './ToastNotificationContainer.module.css';
import { ToastPositioner } from './ToastPositioner.tsx';
import { dismissToast } from './toastNotifications.ts';
import type { ToastRecord } from './toastState.ts';
import { useToastStore } from './useToastStore.ts';

/** Shows the toasts of the page; mount one. Its properties are defaults for every toast. */
export function ToastNotificationContainer(defaults: Partial<ToastRecord>) {
  const toasts = useToastStore(defaults);

  return (
    <ToastNotificationPortal>
      <div className={styles.layer}>
        {toasts.map(({ id, type, variant, heading, message, actions, closable, position, visible }) => (
          <ToastPositioner
            key={id}
            toastId={id}
            position={position}
            visible={visible}
            neighbours={toasts.filter((toast) => toast.position === position && toast.height)}
          >
            <Notification
              type={type}
              variant={variant}
              title={heading}
              description={message}
              actions={actions}
              onClose={closable && id ? () => dismissToast(id) : undefined}
            />
          </ToastPositioner>
        ))}
      </div>
    </ToastNotificationPortal>
  );
}

/** Stands at the end of the page exactly as long as the container does. */
function ToastNotificationPortal({ children }: { children: ReactNode }) {
  const [host] = useState(() => document.createElement('div'));
  useLayoutEffect(() => {
    host.id = 'zelvo-toast-notification-portal';
    host.dataset.testid = host.id;
    document.body.append(host);
    return () => host.remove();
  }, [host]);

  return createPortal(children, host);
}
