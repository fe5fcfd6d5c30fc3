import { type ComponentType, type ReactNode, useState, useSyncExternalStore } from 'react';
import { useIsModalOpen } from '#ui/modal/useModalMark.ts';
import { useFocusReturn } from '#ui/modal-frame/dialogFocus.ts';
import { useBodyScrollLock } from '#ui/scroll-lock/useBodyScrollLock.ts';
import type { ModalStackPosition } from './ModalInstance.ts';
import type { ModalId, ModalProps } from './modalIds.ts';
import { type ModalStackSnapshot, modalStackStore } from './modalStackStore.ts';
import { StackedModal } from './StackedModal.tsx';

/** The dialogs that there are, each loaded when it is first shown: `{ DIALPAD: lazy(() => import(...)) }`. */
export type StackableModalRegistry = { [Id in ModalId]?: ComponentType<ModalProps[Id]> };

type Props = { modals: StackableModalRegistry; children: ReactNode };

/** Renders the open dialogs above the page. */
export function ModalProvider({ modals, children }: Props) {
  const snapshot = useSyncExternalStore(modalStackStore.subscribe, modalStackStore.getSnapshot);
  const { modalStack } = snapshot;
  const newest = modalStack.findLast(({ state }) => state === 'open');
  // A `Modal` lies above this stack, so a dialog that is shown meanwhile waits: it would take the keyboard unseen.
  // The one that is drawn already stays, because it may hold that `Modal`.
  const isModalOpen = useIsModalOpen();
  const [admitted, setAdmitted] = useState(isModalOpen ? undefined : newest);
  if (!isModalOpen && admitted !== newest) setAdmitted(newest);
  const top = isModalOpen ? modalStack.find((entry) => entry === admitted) : newest;
  const drawn = modalStack.filter((entry) => entry === top || entry.state === 'closing');
  useBodyScrollLock(modalStack.length > 0);
  // A covered dialog leaves the page, and with it what the one above could give the focus back to.
  useFocusReturn(top !== undefined);

  return (
    <>
      {children}
      {drawn.map((entry) => (
        <StackedModal
          key={entry.modalId}
          entry={entry}
          Modal={modals[entry.modalId] as ComponentType<object> | undefined}
          isTop={entry === top && !isModalOpen}
          hasOverlay={entry === (top ?? drawn.at(-1))}
          position={getPosition(snapshot)}
        />
      ))}
    </>
  );
}

/** Counted from the first dialog of the run: with three opened, the top one is 1 of 3, and the one under it 2 of 3. */
function getPosition({ modalStack, peakStackSize }: ModalStackSnapshot): ModalStackPosition {
  const openCount = modalStack.filter(({ state }) => state === 'open').length;
  return { current: Math.max(1, peakStackSize - Math.max(0, openCount - 1)), total: peakStackSize };
}
