import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import styles from './ToastPositioner.module.css';
import { toastNotifications } from './toastNotifications.ts';
import { ToastActionType, type ToastPosition, type ToastRecord } from './toastState.ts';

const GAP = 10;

type Props = {
  toastId: string;
  position: ToastPosition;
  visible: boolean;
  /** The measured toasts of the same corner, newest first, this one among them. */
  neighbours: ToastRecord[];
  children: ReactNode;
};

/** Places a toast in its corner behind the newer ones, and stops the clock of all toasts while the pointer rests on it. */
export function ToastPositioner({ toastId, position, visible, neighbours, children }: Props) {
  const ref = useRef<HTMLDivElement>(null);
  const isHovered = useRef(false);
  const edge = position.includes('bottom') ? 'bottom' : 'top';

  const setHovered = (hovered: boolean) => {
    if (hovered === isHovered.current) return;
    isHovered.current = hovered;
    const type = hovered ? ToastActionType.START_PAUSE : ToastActionType.END_PAUSE;
    toastNotifications.dispatch({ type, time: Date.now() });
  };

  // A card that goes away under the pointer gets no leave event.
  useEffect(
    () => () => {
      if (isHovered.current) toastNotifications.dispatch({ type: ToastActionType.END_PAUSE, time: Date.now() });
    },
    [],
  );

  useLayoutEffect(() => {
    const wrapper = ref.current;
    if (!wrapper) return;
    const observer = new ResizeObserver(() => {
      const toast = { id: toastId, height: wrapper.offsetHeight };
      toastNotifications.dispatch({ type: ToastActionType.UPDATE_TOAST, toast });
    });
    observer.observe(wrapper);
    return () => observer.disconnect();
  }, [toastId]);

  return (
    <div
      ref={ref}
      className={styles.place}
      data-edge={edge}
      style={{ [edge]: getOffset(toastId, neighbours) }}
      // A toast that appears under a resting pointer must still expire: it may cover the button that was just clicked.
      onPointerMove={() => setHovered(true)}
      onPointerLeave={() => setHovered(false)}
    >
      <div className={visible ? styles.entering : styles.leaving}>{children}</div>
    </div>
  );
}

/** The room that toasts take in one corner, with the gap after each. */
export const getPileHeight = (toasts: ToastRecord[]) =>
  toasts.reduce((sum, { height }) => (height ? sum + height + GAP : sum), 0);

function getOffset(toastId: string, neighbours: ToastRecord[]) {
  const index = neighbours.findIndex(({ id }) => id === toastId);
  return getPileHeight(neighbours.slice(0, Math.max(index, 0)).filter(({ visible }) => visible));
}
