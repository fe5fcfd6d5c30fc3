/*
 * Turns the user's stored ICE preference into the configuration of a peer connection. The hook
 * loads the preference, and the selectors read it from the query cache, so `selectMediaRouting`
 * also works outside React.
 */
import { isLoggedIn } from '#core/session/isLoggedIn.ts';
import { perSession } from '#core/sessionMemo.ts';
import { selectSipIceServers } from '#core/sip/connectionSelectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import type { RootState } from '#core/store/rootReducer.ts';
import { IceMode, preferencesApi, useGetPreferencesQuery } from '#core/user/preferencesApi.ts';

const selectPreferences = perSession(() => preferencesApi.endpoints.getPreferences.select());

function selectIceMode(state: RootState): IceMode {
  const iceMode = selectPreferences(state).data?.iceMode;
  // Only a known mode passes. While nothing is loaded, or when the value is unknown, the result is
  // DEFAULT, which gives the policy 'all'.
  return Object.values(IceMode).find((mode) => mode === iceMode) ?? IceMode.DEFAULT;
}

/** Loads the user's choice, and follows it. */
export function useIceMode(): IceMode {
  useGetPreferencesQuery(undefined, { skip: !isLoggedIn() });
  return useAppSelector(selectIceMode);
}

/** Gives the ICE policy of a call: any route, or only through relays. */
export const selectMediaRouting = (state: RootState): RTCConfiguration => ({
  iceServers: selectSipIceServers(state).dataSIPIceServers,
  iceTransportPolicy: selectIceMode(state) === IceMode.DEFAULT ? 'all' : 'relay',
});
