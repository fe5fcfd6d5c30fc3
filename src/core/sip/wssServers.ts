/*
 * Turns a list of servers into ordered records and keeps in the store which address to connect to
 * next. Storing does not sort, so the order has to be settled before the records are stored. A
 * failure goes through the same storing step, which keeps the records and the chosen address in
 * agreement.
 */
import { CALLING_SETTINGS } from '../settings.ts';
import type { AppThunk } from '../store/types.ts';
import { setAvailableWssUrl, setWssRecords } from './actions.ts';
import { selectSipWssRecords } from './connectionSelectors.ts';
import type { WssRecord, WssServer } from './connectionTypes.ts';
import { SIP_CONSTANTS } from './constants.ts';

const getWssUrl = ({ name, port }: WssServer) =>
  `${CALLING_SETTINGS.SOCKET_SCHEME}://${name}${port ? `:${port}` : ''}?transport=udp`;

/** Lowest port first; of servers on the same port, the highest priority. */
export const orderWssRecords = (servers: readonly WssServer[]): WssRecord[] =>
  servers
    .toSorted((a, b) => (a.port ?? 0) - (b.port ?? 0) || (b.priority ?? 0) - (a.priority ?? 0))
    .map((server) => ({ wssUrl: getWssUrl(server), attemptCount: 0, isAvailable: true }));

/**
 * An empty string tells that no server is left. List order decides, so a later server is offered
 * only once those before it are unavailable.
 */
const getAvailableWssUrl = (records: readonly WssRecord[]): string =>
  records.find(({ isAvailable }) => isAvailable)?.wssUrl ?? '';

const markWssUrlUnavailable = (
  records: readonly WssRecord[],
  failedUrl: string,
  allowedAttemptCount: number,
): WssRecord[] =>
  records.map((record) => {
    if (record.wssUrl !== failedUrl) return record;
    // With a limit of 2, the first failure gives 1 and the server stays on offer; the second gives
    // 2 and takes it out.
    const attemptCount = record.attemptCount + 1;
    return { ...record, attemptCount, isAvailable: attemptCount < allowedAttemptCount };
  });

export const storeWssRecords =
  (records: WssRecord[]): AppThunk =>
  (dispatch) => {
    dispatch(setWssRecords(records));
    dispatch(setAvailableWssUrl(getAvailableWssUrl(records)));
  };

/** The next connection goes to another server, if one is left. */
export const recordWssConnectFailure =
  (failedUrl: string): AppThunk =>
  (dispatch, getState) => {
    const { dataSIPWssRecords } = selectSipWssRecords(getState());
    const { WSS_ALLOWED_CONNECT_ATTEMPT_COUNT } = SIP_CONSTANTS.CONFIGURATIONS;
    dispatch(storeWssRecords(markWssUrlUnavailable(dataSIPWssRecords, failedUrl, WSS_ALLOWED_CONNECT_ATTEMPT_COUNT)));
  };
