import { useEffect } from 'react';
import { ModalId } from '../../modals/modalIds.ts';
import { closeModal, showModal } from '../../modals/modalStackStore.ts';
import { isLoggedIn } from '../../session/isLoggedIn.ts';
import { useAppSelector } from '../../store/hooks.ts';
import { selectHasTooManyLoggedInDevices } from './selectors.ts';

/** Whoever is signed in on too many devices must disconnect one before going on. */
export function useMultiDeviceLogoutGuard(): void {
  const isDue = useAppSelector(selectHasTooManyLoggedInDevices) && isLoggedIn();

  // Once, not whenever it is closed: a dialog that cannot be loaded closes at once, and would come back without end.
  useEffect(() => {
    if (!isDue) return;
    closeModal(ModalId.DIALPAD);
    void showModal(ModalId.MULTI_DEVICE_LOGOUT, {}, { dismissable: false });
  }, [isDue]);
}
