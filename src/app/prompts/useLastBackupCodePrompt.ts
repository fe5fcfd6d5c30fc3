import { useEffect } from 'react';
import { ModalId } from '#core/modals/modalIds.ts';
import { showModal } from '#core/modals/modalStackStore.ts';
import { selectMfaUnusedRecoveryCodesCount } from '#core/session/selectors.ts';
import { removeMfaUnusedRecoveryCodesCount } from '#core/session/state.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';

/** Offers new backup codes after a login that used the last one. It asks only once for each such login. */
export function useLastBackupCodePrompt(): void {
  const dispatch = useAppDispatch();
  const isLastCodeUsed = useAppSelector(selectMfaUnusedRecoveryCodesCount) === 0;
  useEffect(() => {
    if (!isLastCodeUsed) return;
    const forgetCount = () => dispatch(removeMfaUnusedRecoveryCodesCount());
    void showModal(ModalId.MFA_LAST_BACKUP_CODE_USED, {}, { comesByItself: 'whenFree' }).then(forgetCount);
  }, [dispatch, isLastCodeUsed]);
}
