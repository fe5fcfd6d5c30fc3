/*
 * Binds the react-redux hooks to this store's types, so that components can dispatch thunks and
 * select state without annotations.
 */
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { RootState } from './rootReducer.ts';
import type { AppStore } from './store.ts';
import type { AppDispatch } from './types.ts';

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppStore = useStore.withTypes<AppStore>();
