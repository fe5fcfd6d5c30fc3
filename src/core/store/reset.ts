/*
 * Creates the action on which the store rebuilds its slices and empties its caches.
 */
import type { ResetStoreAction } from './actionTypes.ts';

export const resetStore = (): ResetStoreAction => ({ type: 'USER_RESET_STORE' });
