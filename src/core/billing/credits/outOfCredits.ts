import { API_ERROR_CODES } from '../../http/errorCodes.ts';
import { handleApiError } from '../../http/handleApiError.ts';
import { ModalId } from '../../modals/modalIds.ts';
import { closeModal, showModal } from '../../modals/modalStackStore.ts';
import type { AppThunk } from '../../store/types.ts';
import { selectUserData } from '../../user/selectors.ts';
import { loadCredits } from './operations.ts';

/** A call or a message was refused for lack of credits. Only a private user can buy some here. */
export const handleOutOfCredits = (): AppThunk => (dispatch, getState) => {
  closeModal(ModalId.DIALPAD);
  closeModal(ModalId.NEW_THREAD);
  void dispatch(loadCredits());
  if (selectUserData(getState()).b2bUser) {
    handleApiError({ error: API_ERROR_CODES.GENERAL.B2B_OUT_OF_USAGE });
  } else {
    void showModal(ModalId.PURCHASE_CREDITS, { notEnoughCreditsForAction: true }, { comesByItself: 'asNextStep' });
  }
};
