/*
 * Loads the notices once when the component mounts and reports the progress as one state value.
 * loadNotices fetches and checks the text, parseThirdPartyNotices splits it, and the hook turns
 * the outcome into success or error.
 */
import { useEffect, useState } from 'react';
import { parseThirdPartyNotices, type ThirdPartyNotices } from './parseThirdPartyNotices.ts';

/** Among the page's own files, written when the program is built. */
const THIRD_PARTY_NOTICES_PATH = '/thirdpartynotices.txt';

type OpenSourceLicensesState =
  { status: 'loading' } | { status: 'error' } | ({ status: 'success' } & ThirdPartyNotices);

async function loadNotices(signal: AbortSignal): Promise<ThirdPartyNotices> {
  const response = await fetch(THIRD_PARTY_NOTICES_PATH, { headers: { Accept: 'text/plain' }, signal });
  // For a missing file, the server may answer with the program's entry page.
  const isText = response.headers.get('content-type')?.includes('text/plain');
  // fetch resolves for a 404 too, so the status needs its own check; throwing here leads to the
  // error state.
  if (!response.ok || !isText) throw new Error('The notices are missing');
  return parseThirdPartyNotices(await response.text());
}

export function useThirdPartyNotices(): OpenSourceLicensesState {
  const [state, setState] = useState<OpenSourceLicensesState>({ status: 'loading' });

  useEffect(() => {
    const controller = new AbortController();
    loadNotices(controller.signal).then(
      (notices) => setState({ status: 'success', ...notices }),
      () => {
        // Aborting also rejects the request. That is no failure to show, and it must not overwrite
        // the state of a newer run of the effect.
        if (!controller.signal.aborted) setState({ status: 'error' });
      },
    );
    return () => controller.abort();
  }, []);

  return state;
}
