import { useSyncExternalStore } from 'react';
import type { ModalId } from './modalIds.ts';
import { closeAllModals, closeModal, modalStackStore, showModal } from './modalStackStore.ts';

/** The stack of dialogs, for a screen that shows some of it. */
export function useModalStack() {
  const { modalStack } = useSyncExternalStore(modalStackStore.subscribe, modalStackStore.getSnapshot);
  return {
    showModal,
    closeModal,
    closeAllModals,
    /** Also true while the dialog fades out. */
    isModalOpen: (modalId: ModalId) =>
      modalStack.some((entry) => entry.modalId === modalId && entry.state !== 'waiting'),
    stackSize: modalStack.filter(({ state }) => state === 'open').length,
  };
}
