import type { StoreEnhancer } from '@reduxjs/toolkit';
import { sentryService } from './sentryService.ts';

/**
 * Notes each action of the store as a breadcrumb: its type alone, since actions carry passwords, tokens and messages.
 */
export const recordActions: StoreEnhancer = (createStore) => (reducer, preloadedState) =>
  createStore((state, action) => {
    sentryService.addBreadcrumb({ category: 'redux.action', type: 'info', data: { type: action.type } });
    return reducer(state, action);
  }, preloadedState);
