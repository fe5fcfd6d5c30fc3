import type { AppThunk } from '../../store/types.ts';
import { selectNewCardSearch } from '../credit-cards/selectors.ts';
import type { ConfirmationRequest } from '../purchase/service.ts';
import { selectCheckoutPublicKey } from './selectors.ts';
import {
  setConfirmationUrlFailure,
  setConfirmationUrlLoading,
  setPublicKey,
  setPublicKeyFailure,
  setPublicKeyLoading,
} from './state.ts';

/** Gives the card provider's public key, and loads it if it is not known yet. After a failure the result is empty. */
export const fetchCheckoutPublicKey =
  (): AppThunk<Promise<string>> =>
  async (dispatch, getState, { purchaseService }) => {
    const { data: knownKey } = selectCheckoutPublicKey(getState());
    if (knownKey) return knownKey;
    dispatch(setPublicKeyLoading(true));
    const { isFailure, checkoutPublicKey } = await purchaseService.getCheckoutPublicKey();
    if (isFailure) {
      dispatch(setPublicKeyLoading(false));
      dispatch(setPublicKeyFailure(true));
    } else {
      dispatch(setPublicKey(checkoutPublicKey));
    }
    return checkoutPublicKey;
  };

/**
 * Gives the address of the page on which the card holder confirms, or an empty text for a card that needs no
 * confirmation. A failure reaches the caller with the service's `code` and `additionalInfo`.
 */
export const fetchCheckoutConfirmationUrl =
  (request: ConfirmationRequest): AppThunk<Promise<string>> =>
  async (dispatch, getState, { purchaseService }) => {
    const findNewCard = selectNewCardSearch(getState());
    dispatch(setConfirmationUrlLoading(true));
    const { redirectConfirmationURL, errorCode, additionalInfo, ...outcome } =
      await purchaseService.getCheckoutConfirmationPageUrl(request);
    // A card that needs no confirmation is saved by this request, also when its answer is lost.
    const isSaved = outcome.isLost && findNewCard((await purchaseService.fetchCreditCardsList()).creditCards);
    const isFailure = outcome.isFailure && !isSaved;
    dispatch(setConfirmationUrlLoading(false));
    dispatch(setConfirmationUrlFailure(isFailure));
    if (isFailure)
      throw Object.assign(new Error('The card got no confirmation page'), { code: errorCode, additionalInfo });
    return redirectConfirmationURL;
  };
