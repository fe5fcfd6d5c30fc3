type CheckoutRequest = { isLoading: boolean; isFailure: boolean; data: string };

export type CheckoutState = {
  /** The key with which the page talks to the card-payment provider. */
  checkoutPublicKey: CheckoutRequest;
  /** The request for the page on which a new card is confirmed; its address goes to the caller only. */
  redirectConfirmationURL: CheckoutRequest;
};

export type CheckoutAction =
  | { type: 'CHECKOUT_SET_PUBLICKEY_IS_LOADING'; isLoading: boolean }
  | { type: 'CHECKOUT_SET_PUBLICKEY_IS_FAILURE'; isFailure: boolean }
  | { type: 'CHECKOUT_SET_PUBLICKEY_DATA'; data: string }
  | { type: 'CHECKOUT_SET_REDIRECTCONFIRMATIONURL_IS_LOADING'; isLoading: boolean }
  | { type: 'CHECKOUT_SET_REDIRECTCONFIRMATIONURL_IS_FAILURE'; isFailure: boolean };

export const setPublicKeyLoading = (isLoading: boolean): CheckoutAction => ({
  type: 'CHECKOUT_SET_PUBLICKEY_IS_LOADING',
  isLoading,
});
export const setPublicKeyFailure = (isFailure: boolean): CheckoutAction => ({
  type: 'CHECKOUT_SET_PUBLICKEY_IS_FAILURE',
  isFailure,
});
export const setPublicKey = (data: string): CheckoutAction => ({ type: 'CHECKOUT_SET_PUBLICKEY_DATA', data });
export const setConfirmationUrlLoading = (isLoading: boolean): CheckoutAction => ({
  type: 'CHECKOUT_SET_REDIRECTCONFIRMATIONURL_IS_LOADING',
  isLoading,
});
export const setConfirmationUrlFailure = (isFailure: boolean): CheckoutAction => ({
  type: 'CHECKOUT_SET_REDIRECTCONFIRMATIONURL_IS_FAILURE',
  isFailure,
});

const NOT_REQUESTED: CheckoutRequest = { isLoading: false, isFailure: false, data: '' };

const initialState: CheckoutState = { checkoutPublicKey: NOT_REQUESTED, redirectConfirmationURL: NOT_REQUESTED };

const withRequest = (
  state: CheckoutState,
  key: keyof CheckoutState,
  changes: Partial<CheckoutRequest>,
): CheckoutState => ({ ...state, [key]: { ...state[key], ...changes } });

export function checkoutReducer(state = initialState, action: CheckoutAction): CheckoutState {
  switch (action.type) {
    case 'CHECKOUT_SET_PUBLICKEY_IS_LOADING':
      return withRequest(state, 'checkoutPublicKey', { isLoading: action.isLoading });
    case 'CHECKOUT_SET_PUBLICKEY_IS_FAILURE':
      return withRequest(state, 'checkoutPublicKey', { isFailure: action.isFailure });
    case 'CHECKOUT_SET_PUBLICKEY_DATA':
      return { ...state, checkoutPublicKey: { isLoading: false, isFailure: false, data: action.data } };
    case 'CHECKOUT_SET_REDIRECTCONFIRMATIONURL_IS_LOADING':
      return withRequest(state, 'redirectConfirmationURL', { isLoading: action.isLoading });
    case 'CHECKOUT_SET_REDIRECTCONFIRMATIONURL_IS_FAILURE':
      return withRequest(state, 'redirectConfirmationURL', { isFailure: action.isFailure });
    default:
      return state;
  }
}
