/*
 * Reads the connection data of a call from the store and hands each piece out in an object under a
 * `dataSIP` name. Most selectors only wrap a slice or one of its fields. The one for ICE servers
 * also drops entries whose `urls` list is empty and copies just three fields of the rest.
 */
import { createSelector } from '../sessionMemo.ts';
import type { RootState } from '../store/rootReducer.ts';

const selectConfig = (state: RootState) => state.sip.dataSIPConfig;
const selectWss = (state: RootState) => state.sip.dataSIPWss;

/**
 * The wrapper is a new object whenever the result function runs, so compare the inner
 * `dataSIPStartCall` to tell whether the data changed.
 */
export const selectSipStartCallData = createSelector(
  [(state: RootState) => state.sip.dataSIPStartCall],
  (dataSIPStartCall) => ({ dataSIPStartCall }),
);
export const selectSipConnectData = createSelector(
  [(state: RootState) => state.sip.dataSIPConnect],
  (dataSIPConnect) => ({ dataSIPConnect }),
);
export const selectSipConfig = createSelector([selectConfig], (dataSIPConfig) => ({ dataSIPConfig }));

/** Only those that have an address. */
export const selectSipIceServers = createSelector([selectConfig], ({ iceServers }) => ({
  dataSIPIceServers: iceServers
    .filter(({ urls }) => urls.length > 0)
    .map(({ urls, username, credential }) => ({ urls, username, credential })),
}));

export const selectSipWssRecords = createSelector([selectWss], ({ records }) => ({ dataSIPWssRecords: records }));
export const selectSipWssAvailableUrl = createSelector([selectWss], ({ availableUrlOrEmpty }) => ({
  dataSIPWssAvailableUrlOrEmpty: availableUrlOrEmpty,
}));
