import { configureStore, isAction, type Middleware, type UnknownAction } from '@reduxjs/toolkit';
import { recordActions } from '#services/sentry/recordActions.ts';
import { api } from '../http/api.ts';
import { forgetMemos } from '../sessionMemo.ts';
import type { ResetStoreAction } from './actionTypes.ts';
import { type RootState, rootReducer } from './rootReducer.ts';
import { type ServiceRegistry, serviceRegistry } from './serviceRegistry.ts';
import { markQuietActions } from './updateScreensOnce.ts';

const isReset = (action: UnknownAction) => action.type === ('USER_RESET_STORE' satisfies ResetStoreAction['type']);

/** A reset builds every slice as at the start of the program, the request cache included. */
const resettableReducer = (state: RootState | undefined, action: UnknownAction) =>
  rootReducer(isReset(action) ? undefined : state, action);

/**
 * Resets what is kept outside the state: memoized results, and the request cache's count of its subscribers, without
 * which a mounted query would wait for ever.
 */
const resetCaches: Middleware = (store) => (next) => (action) => {
  const result = next(action);
  if (isAction(action) && isReset(action)) {
    store.dispatch(api.util.resetApiState());
    forgetMemos();
  }
  return result;
};

export const createAppStore = (preloadedState?: Partial<RootState>, services: ServiceRegistry = serviceRegistry) =>
  configureStore({
    reducer: resettableReducer,
    preloadedState: preloadedState as RootState | undefined,
    devTools: false,
    middleware: (getDefaultMiddleware) =>
      getDefaultMiddleware({
        thunk: { extraArgument: services },
        serializableCheck: false,
        immutableCheck: false,
      }).concat(api.middleware, resetCaches, markQuietActions),
    enhancers: (getDefaultEnhancers) => getDefaultEnhancers().concat(recordActions),
  });

export type AppStore = ReturnType<typeof createAppStore>;
