import { type ComponentType, type ReactNode, useLayoutEffect, useSyncExternalStore } from 'react';
import { waitForTurn } from '#ui/dialog-order/dialogTurns.ts';
import type { ModalStackPosition } from './ModalInstance.ts';
import type { ModalId, ModalProps } from './modalIds.ts';
import { type ModalStackEntry, type ModalStackSnapshot, modalStackStore } from './modalStackStore.ts';
import { StackedModal } from './StackedModal.tsx';

/** The dialogs that there are, each loaded when it is first shown: `{ DIALPAD: lazy(() => import(...)) }`. */
export type StackableModalRegistry = { [Id in ModalId]?: ComponentType<ModalProps[Id]> };

type Props = { modals: StackableModalRegistry; children: ReactNode };

/** Renders the open dialogs above the page. */
export function ModalProvider({ modals, children }: Props) {
  const snapshot = useSyncExternalStore(modalStackStore.subscribe, modalStackStore.getSnapshot);
  const waiting = snapshot.modalStack.filter(({ state }) => state === 'waiting');
  const shown = snapshot.modalStack.filter(({ state }) => state !== 'waiting');
  const top = shown.findLast(({ state }) => state === 'open');

  return (
    <>
      {children}
      {shown.map((entry) => (
        <StackedModal
          key={entry.modalId}
          entry={entry}
          Modal={modals[entry.modalId] as ComponentType<object> | undefined}
          isTop={entry === top}
          hasOverlay={entry === (top ?? shown.at(-1))}
          position={getPosition(snapshot)}
        />
      ))}
      {waiting.map((entry) => (
        <WaitingModal key={entry.modalId} entry={entry} />
      ))}
    </>
  );
}

function WaitingModal({ entry: { modalId, comesByItself } }: { entry: ModalStackEntry }) {
  useLayoutEffect(
    () => comesByItself && waitForTurn(comesByItself, () => modalStackStore.openWaitingModal(modalId)),
    [modalId, comesByItself],
  );
  return null;
}

/** Counted from the first dialog of the run: with three opened, the top one is 1 of 3, and the one under it 2 of 3. */
function getPosition({ modalStack, peakStackSize }: ModalStackSnapshot): ModalStackPosition {
  const openCount = modalStack.filter(({ state }) => state === 'open').length;
  return { current: Math.max(1, peakStackSize - Math.max(0, openCount - 1)), total: peakStackSize };
}
