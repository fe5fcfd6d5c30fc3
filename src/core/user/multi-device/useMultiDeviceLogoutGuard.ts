import { useEffect } from 'react';
import { ModalId } from '../../modals/modalIds.ts';
import { closeModal, showModal } from '../../modals/modalStackStore.ts';
import { isLoggedIn } from '../../session/isLoggedIn.ts';
import { useAppSelector } from '../../store/hooks.ts';
import { selectHasTooManyLoggedInDevices } from './selectors.ts';

/** Whoever is signed in on too many devices must disconnect one before going on. */
export function useMultiDeviceLogoutGuard(): void {
  const isDue = useAppSelector(selectHasTooManyLoggedInDevices) && isLoggedIn();

  // It is opened once, not whenever it is closed: a dialog that fails to load closes at once, and would reopen for
  // ever.
  useEffect(() => {
    if (!isDue) return;
    closeModal(ModalId.DIALPAD);
    void showModal(ModalId.MULTI_DEVICE_LOGOUT, {}, { dismissable: false, comesByItself: 'asNextStep' });
  }, [isDue]);
}
