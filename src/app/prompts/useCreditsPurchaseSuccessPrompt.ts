import { useEffect } from 'react';
import { selectCreditsStatuses } from '#core/billing/credits/selectors.ts';
import { setBuyCreditsStatus } from '#core/billing/credits/state.ts';
import { ModalId } from '#core/modals/modalIds.ts';
import { showModal } from '#core/modals/modalStackStore.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';

/** Confirms a purchase of credits. Closing the dialog allows the next purchase. */
export function useCreditsPurchaseSuccessPrompt(): void {
  const dispatch = useAppDispatch();
  const isBought = useAppSelector((state) => selectCreditsStatuses(state).buyCredits === RequestStatus.SUCCEEDED);

  useEffect(() => {
    if (!isBought) return;
    const onDismiss = () => dispatch(setBuyCreditsStatus(RequestStatus.IDLE));
    void showModal(ModalId.PURCHASE_CREDITS_SUCCESS, {}, { comesByItself: 'asNextStep', onDismiss });
  }, [dispatch, isBought]);
}
