import { useEffect } from 'react';
import { selectNotificationsModal } from '#core/interface/notifications-modal/selectors.ts';
import { PremiumOfferType, setNotificationsModal } from '#core/interface/notifications-modal/state.ts';
import { ModalId } from '#core/modals/modalIds.ts';
import { showModal } from '#core/modals/modalStackStore.ts';
import { selectAuthenticationStatuses } from '#core/session/selectors.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';

/** Tells the user when a push has turned the account premium. */
export function usePremiumOfferPrompt(): void {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(selectAuthenticationStatuses).statusLogin === RequestStatus.SUCCEEDED;
  const { isVisible, modalType } = useAppSelector(selectNotificationsModal);
  const isDue = isLoggedIn && isVisible && modalType === PremiumOfferType.PREMIUM_OFFER_PUBNUB;

  useEffect(() => {
    if (!isDue) return;
    const onDismiss = () => dispatch(setNotificationsModal({ modalType: PremiumOfferType.NO_TYPE }));
    void showModal(ModalId.NOTIFICATIONS_PREMIUM_OFFER, {}, { comesByItself: 'whenFree', onDismiss });
  }, [dispatch, isDue]);
}
