import type { ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type { RootState } from './rootReducer.ts';
import type { ServiceRegistry } from './serviceRegistry.ts';

export type AppDispatch = ThunkDispatch<RootState, ServiceRegistry, UnknownAction>;

/** An operation: it is handed all that it needs, so a test can hand it services of its own. */
export type AppThunk<Result = void> = (
  dispatch: AppDispatch,
  getState: () => RootState,
  services: ServiceRegistry,
) => Result;
