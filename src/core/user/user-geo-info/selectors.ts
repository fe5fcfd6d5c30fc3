/*
 * Reads the data and the request status of the geo info.
 */
import type { RootState } from '../../store/rootReducer.ts';

export const selectUserGeoInfo = (state: RootState) => state.userGeoInfo.data;
export const selectUserGeoInfoStatuses = (state: RootState) => state.userGeoInfo.statuses;
