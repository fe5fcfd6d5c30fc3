import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { Notification } from './Notification.tsx';
import styles from './ToastNotificationContainer.module.css';
import { getPileHeight, ToastPositioner } from './ToastPositioner.tsx';
import { dismissToast } from './toastNotifications.ts';
import type { ToastRecord } from './toastState.ts';
import { useFreeCorner } from './useFreeCorner.ts';
import { useToastStore } from './useToastStore.ts';

/** Shows the toasts of the page; mount one. Its properties are defaults for every toast. */
export function ToastNotificationContainer(defaults: Partial<ToastRecord>) {
  const layerRef = useRef<HTMLDivElement>(null);
  const stored = useToastStore(defaults);
  const corner = useFreeCorner(layerRef, getPileHeight(stored.filter(({ position }) => position === 'bottom-right')));
  const toasts = stored.map((toast) => (toast.position === 'bottom-right' ? { ...toast, position: corner } : toast));

  return (
    <ToastNotificationPortal>
      <div ref={layerRef} className={styles.layer}>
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
