import type { RootState } from '../../store/rootReducer.ts';

export const selectNotificationsModal = (state: RootState) => state.notificationsModal;
