/*
 * Maps the session phase to popups: the wrap-up, the pre-call and the call-dropped one. Each run
 * of the main effect either shows or closes each of the three, so a popup does not outlive its
 * phase. A second effect closes them when the session unmounts.
 */
import { useEffect } from 'react';
import { ModalId, POWER_DIALER_MODAL_IDS } from '#core/modals/modalIds.ts';
import { closeModal, showModal } from '#core/modals/modalStackStore.ts';
import type { PowerDialerPhase } from '#core/power-dialer/phase.ts';
import { selectDialledProspect } from '#core/power-dialer/selectors.ts';
import { PowerDialerSessionState } from '#core/power-dialer/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';

const { PROSPECT_FETCHING, READY, WRAP_UP, CALL_DROPPED } = PowerDialerSessionState;
const { POWER_DIALER_PRE_CALL, POWER_DIALER_WRAP_UP, POWER_DIALER_CALL_DROPPED } = ModalId;
const NEXT_STEP = { dismissable: false, comesByItself: 'asNextStep' } as const;
const CHOICE = { dismissable: false, comesByItself: 'asBackdrop' } as const;

function closePopups() {
  for (const modalId of POWER_DIALER_MODAL_IDS) closeModal(modalId);
}

/** Keeps the popups of the phase open. The wrap-up comes before the pre-call popup, which then shows the next prospect. */
export function useSessionPopups(phase: PowerDialerPhase): void {
  const categoryId = useAppSelector(selectDialledProspect)?.categoryId ?? '';

  useEffect(() => {
    const { status } = phase;
    if (status === WRAP_UP) void showModal(POWER_DIALER_WRAP_UP, {}, NEXT_STEP);
    else closeModal(POWER_DIALER_WRAP_UP);

    // In a wrap-up this popup is opened as well, right after the wrap-up itself. While fetching or
    // ready, it is the only one of the three.
    if (status === PROSPECT_FETCHING || status === READY || status === WRAP_UP) {
      void showModal(POWER_DIALER_PRE_CALL, {}, CHOICE);
    } else closeModal(POWER_DIALER_PRE_CALL);

    if (status === CALL_DROPPED) {
      // The category comes from the dialled prospect and not from the phase, which is why
      // `categoryId` is a dependency of its own.
      const { campaignId, prospectId, prospect } = phase;
      const call = { campaignId, prospectId, phoneNumber: prospect.phoneNumber, categoryId };
      void showModal(POWER_DIALER_CALL_DROPPED, call, CHOICE);
    } else closeModal(POWER_DIALER_CALL_DROPPED);
  }, [phase, categoryId]);

  // The empty dependency list keeps this cleanup for the unmount. As a cleanup of the effect
  // above, it would close the popups at each change of phase, even one that the next phase shows
  // too.
  useEffect(() => closePopups, []);
}
