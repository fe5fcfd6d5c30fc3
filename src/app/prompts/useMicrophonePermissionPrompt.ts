import { useEffect } from 'react';
import { isSafari } from '#core/interface/browser.ts';
import { declineMicrophone } from '#core/interface/browser-permissions/operations.ts';
import { selectMicrophonePermission } from '#core/interface/browser-permissions/selectors.ts';
import { useScreenSize } from '#core/interface/useScreenSize.ts';
import { ModalId } from '#core/modals/modalIds.ts';
import { showModal } from '#core/modals/modalStackStore.ts';
import { selectAuthenticationStatuses } from '#core/session/selectors.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';

/** Explains why the program needs the microphone, before the system asks for it. */
export function useMicrophonePermissionPrompt(): void {
  const dispatch = useAppDispatch();
  const permission = useAppSelector(selectMicrophonePermission);
  const { statusLogin } = useAppSelector(selectAuthenticationStatuses);
  const { isMobile } = useScreenSize();
  const isDue = permission === 'prompt' && statusLogin === RequestStatus.SUCCEEDED && !isMobile && !isSafari();

  useEffect(() => {
    if (!isDue) return;
    // After the grant the dialog goes on with the choice of devices, which can be put away as well.
    const onDismiss = () => dispatch(declineMicrophone());
    void showModal(ModalId.MICROPHONE_PERMISSION, {}, { comesByItself: 'asNextStep', onDismiss });
  }, [isDue, dispatch]);
}
