/*
 * Looks up the location of this machine and stores it as a complete UserGeoInfo. The answer's keys
 * are brought to camel case, the known fields are read, and the gaps are filled from the system
 * time zone and the empty defaults. The request status is updated along the way.
 */
import { readAnswer } from '../../http/readAnswer.ts';
import { asId, asNumber, type Reader, recordOf } from '../../readers.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import type { AppThunk } from '../../store/types.ts';
import { capitalize } from '../../text.ts';
import { isObject } from '../../values.ts';
import { selectUserGeoInfoStatuses } from './selectors.ts';
import { EMPTY_GEO_INFO, setFetchUserGeoInfoStatus, setUserGeoInfo } from './state.ts';
import type { UserGeoInfo } from './types.ts';

/** `time_zone` and `time-zone` become `timeZone`. */
const toCamelCase = (key: string) => {
  // "zip-code" is split into "zip" and "code", which gives "zipCode".
  const [first = '', ...others] = key.split(/[-_\s]/);
  return first.toLowerCase() + others.map(capitalize).join('');
};

/**
 * Only the fields listed here get through; "continentName", for one, is dropped.
 */
const readKnownFields = recordOf<Partial<UserGeoInfo>>({
  ip: asId,
  countryCode: asId,
  countryName: asId,
  regionCode: asId,
  regionName: asId,
  city: asId,
  zipCode: asId,
  timeZone: asId,
  latitude: asNumber,
  longitude: asNumber,
  metroCode: asNumber,
});

const readGeoInfo: Reader<Partial<UserGeoInfo>> = (answer) =>
  isObject(answer)
    ? readKnownFields(Object.fromEntries(Object.entries(answer).map(([key, value]) => [toCamelCase(key), value])))
    : undefined;

/**
 * The || also replaces an empty name, which ?? would let through.
 */
export const getSystemTimeZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone || 'Europe/Paris';

/** Finds out where this machine is, at the login and after it. Never fails: at least the time zone is known. */
export const loadUserGeoInfo =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { userService }) => {
    // While a lookup is running, a second call returns at once and does not wait for the first.
    if (selectUserGeoInfoStatuses(getState()).fetchUserGeoInfo === RequestStatus.LOADING) return;

    dispatch(setFetchUserGeoInfoStatus(RequestStatus.LOADING));
    let found: Partial<UserGeoInfo> = {};
    try {
      found = await readAnswer(readGeoInfo, userService.fetchUserGeoLocation());
      dispatch(setFetchUserGeoInfoStatus(RequestStatus.SUCCEEDED));
    } catch {
      dispatch(setFetchUserGeoInfoStatus(RequestStatus.FAILED));
    }
    // Later spreads win: a time zone in the answer beats that of the system, which beats the empty
    // one. After a failure found is still {}.
    dispatch(setUserGeoInfo({ ...EMPTY_GEO_INFO, timeZone: getSystemTimeZone(), ...found }));
  };
