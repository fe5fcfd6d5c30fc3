import type { RootState } from '../../store/rootReducer.ts';

export const selectIsActiveTab = (state: RootState) => state.browserTabs.isActiveTab;
