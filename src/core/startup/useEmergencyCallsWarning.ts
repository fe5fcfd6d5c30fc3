import { useEffect } from 'react';
import { ModalId } from '../modals/modalIds.ts';
import { showModal } from '../modals/modalStackStore.ts';
import { useAppDispatch, useAppSelector } from '../store/hooks.ts';
import { selectUserData } from '../user/selectors.ts';
import { updateUserData } from '../user/state.ts';

/** The user must know that emergency numbers cannot be called from here. */
export function useEmergencyCallsWarning(): void {
  const dispatch = useAppDispatch();
  const { showEmergencyCallsWarning } = useAppSelector(selectUserData);

  useEffect(() => {
    if (!showEmergencyCallsWarning) return;
    const forgetWarning = () => dispatch(updateUserData({ showEmergencyCallsWarning: false }));
    // Once read, it must not come back when the program mounts again, as during a log-out.
    void showModal(ModalId.EMERGENCY_CALLS_WARNING, {}, { dismissable: false, comesByItself: 'whenFree' }).then(
      forgetWarning,
    );
  }, [showEmergencyCallsWarning, dispatch]);
}
