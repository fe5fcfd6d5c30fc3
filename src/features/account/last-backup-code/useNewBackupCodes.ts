import { useEffect, useEffectEvent } from 'react';
import { useModalInstance } from '#core/modals/ModalInstance.ts';
import { modalStackStore, preventDismissal } from '#core/modals/modalStackStore.ts';
import { useMfaGenerateBackupCodesMutation } from '#core/session/mfaApi.ts';

/**
 * The dialog's request for new codes. Its answer is the only time that the user sees them: the dialog stays open while
 * it runs, and the codes outlast another dialog that covers this one.
 */
export function useNewBackupCodes() {
  const { modalId } = useModalInstance();
  const [generate, request] = useMfaGenerateBackupCodesMutation({ fixedCacheKey: modalId });

  useEffect(() => {
    if (request.isLoading) return preventDismissal(modalId);
  }, [modalId, request.isLoading]);

  const forgetUnlessCovered = useEffectEvent(() => {
    const { modalStack } = modalStackStore.getSnapshot();
    if (!modalStack.some((entry) => entry.modalId === modalId && entry.state === 'open')) request.reset();
  });
  useEffect(() => () => forgetUnlessCovered(), []);

  return { generate, request };
}
