import { ModalId } from '#core/modals/modalIds.ts';
import { showModal } from '#core/modals/modalStackStore.ts';

export const openDialPad = (prefilledPhoneNumber: string, isPrefilledPhoneNumberInvalid = false) =>
  void showModal(ModalId.DIALPAD, { prefilledPhoneNumber, isPrefilledPhoneNumberInvalid });
