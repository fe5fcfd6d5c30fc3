import { createContext, useContext } from 'react';
import type { ModalId } from './modalIds.ts';

/** The place of the top dialog among those that were opened one after the other. */
export type ModalStackPosition = { current: number; total: number };

/** What a dialog on the stack knows of itself. */
export type ModalInstance = {
  modalId: ModalId;
  position: ModalStackPosition;
  isTop: boolean;
  /** Closes this dialog, and answers its opener. */
  close: (result?: unknown) => void;
};

export const ModalInstanceContext = createContext<ModalInstance | undefined>(undefined);

export function useModalInstance(): ModalInstance {
  const instance = useContext(ModalInstanceContext);
  if (!instance) throw new Error('useModalInstance must be used inside a modal component rendered by ModalProvider');
  return instance;
}
