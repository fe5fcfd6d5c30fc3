import { useEffect } from 'react';
import { ModalId } from '../../modals/modalIds.ts';
import { useModalStack } from '../../modals/useModalStack.ts';
import { isLoggedIn } from '../../session/isLoggedIn.ts';
import { useAppSelector } from '../../store/hooks.ts';
import { selectHasTooManyLoggedInDevices } from './selectors.ts';

/** Whoever is signed in on too many devices must disconnect one before going on. */
export function useMultiDeviceLogoutGuard(): void {
  const hasTooManyDevices = useAppSelector(selectHasTooManyLoggedInDevices);
  const { isModalOpen, showModal, closeModal } = useModalStack();

  // After every drawing: whether the user is signed in stands in the storage, which tells nobody of a change.
  useEffect(() => {
    if (!hasTooManyDevices || !isLoggedIn() || isModalOpen(ModalId.MULTI_DEVICE_LOGOUT)) return;
    closeModal(ModalId.DIALPAD);
    void showModal(ModalId.MULTI_DEVICE_LOGOUT, {}, { dismissable: false });
  });
}
