/*
 * Keeps the outcome of the location lookup and the status of its request. The two change
 * independently: one action replaces the data, the other the status, and each leaves the other
 * part as it was.
 */
import { RequestStatus } from '../../store/requestStatus.ts';
import type { UserGeoInfo } from './types.ts';

export type UserGeoInfoState = {
  data: UserGeoInfo;
  statuses: { fetchUserGeoInfo: RequestStatus };
};

export type UserGeoInfoAction =
  | { type: 'USER_GEO_INFO_SET_STATUS_FETCH_USER_GEO_INFO'; fetchUserGeoInfo: RequestStatus }
  | { type: 'USER_GEO_INFO_SET_GEO_INFO_DATA'; data: UserGeoInfo };

export const setFetchUserGeoInfoStatus = (fetchUserGeoInfo: RequestStatus): UserGeoInfoAction => ({
  type: 'USER_GEO_INFO_SET_STATUS_FETCH_USER_GEO_INFO',
  fetchUserGeoInfo,
});
export const setUserGeoInfo = (data: UserGeoInfo): UserGeoInfoAction => ({
  type: 'USER_GEO_INFO_SET_GEO_INFO_DATA',
  data,
});

/**
 * The lookup spreads its findings over this record, so each field has a value even without an
 * answer. It also serves as the initial data and must not be mutated.
 */
export const EMPTY_GEO_INFO: UserGeoInfo = {
  ip: '',
  countryCode: '',
  countryName: '',
  regionCode: '',
  regionName: '',
  city: '',
  zipCode: '',
  timeZone: '',
  latitude: 0,
  longitude: 0,
  metroCode: 0,
};

const initialState: UserGeoInfoState = {
  data: EMPTY_GEO_INFO,
  statuses: { fetchUserGeoInfo: RequestStatus.IDLE },
};

export function userGeoInfoReducer(state = initialState, action: UserGeoInfoAction): UserGeoInfoState {
  switch (action.type) {
    case 'USER_GEO_INFO_SET_STATUS_FETCH_USER_GEO_INFO':
      return { ...state, statuses: { fetchUserGeoInfo: action.fetchUserGeoInfo } };
    case 'USER_GEO_INFO_SET_GEO_INFO_DATA':
      // Nothing is merged here, so the caller has to hand over a complete record.
      return { ...state, data: action.data };
    default:
      return state;
  }
}
