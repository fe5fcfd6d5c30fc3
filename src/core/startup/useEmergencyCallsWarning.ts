import { useEffect } from 'react';
import { ModalId } from '../modals/modalIds.ts';
import { showModal } from '../modals/modalStackStore.ts';
import { useAppSelector } from '../store/hooks.ts';
import { selectUserData } from '../user/selectors.ts';

/** The user must know that emergency numbers cannot be called from here. */
export function useEmergencyCallsWarning(): void {
  const { showEmergencyCallsWarning } = useAppSelector(selectUserData);
  useEffect(() => {
    if (showEmergencyCallsWarning) void showModal(ModalId.EMERGENCY_CALLS_WARNING, {}, { dismissable: false });
  }, [showEmergencyCallsWarning]);
}
