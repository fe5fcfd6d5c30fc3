import type { RootState } from '../../store/rootReducer.ts';

export const selectCheckoutPublicKey = (state: RootState) => state.checkout.checkoutPublicKey;
