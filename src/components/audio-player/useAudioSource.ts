/*
 * Provides what the audio element plays. An address that the browser can load by itself is passed
 * on, any other is downloaded through the API client and turned into a blob URL. One effect picks
 * and fetches the source, a second one frees the blob URL once it is replaced or the component
 * unmounts.
 */
import { useEffect, useState } from 'react';
import { AnalyticsEvent } from '#core/analytics/events.ts';
import { getLatencyBucketLabel } from '#core/analytics/latency.ts';
import { analyticsService } from '#core/analytics/service.ts';
import { mobileApiClient } from '#core/http/clients.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { readAnswer } from '#core/http/readAnswer.ts';
import { asFile } from '#core/readers.ts';
import { isBlobUrl } from '#core/text.ts';

type Options = { audioUrl: string; isBlocked: boolean; srcRequiresToBeFetched: boolean };

async function fetchRecording(url: string, signal: AbortSignal): Promise<Blob> {
  const startedAt = performance.now();
  const data = await readAnswer(asFile, mobileApiClient.request({ url, responseType: 'blob', signal }));
  analyticsService.pushToDataLayer({
    event: AnalyticsEvent.CALL_RECORDING_LOADED,
    variables: { load_time: getLatencyBucketLabel(startedAt, performance.now()) },
  });
  // The type is taken from the end of the address, not from the answer: whatever does not end in
  // `.mp3` is labelled as WAV.
  return new Blob([data], { type: url.endsWith('.mp3') ? 'audio/mpeg' : 'audio/wav' });
}

/**
 * Gives the source for the audio element: the address itself, or the downloaded data if the request needs the access
 * token. The user is told of a failed download.
 */
export function useAudioSource({ audioUrl, isBlocked, srcRequiresToBeFetched }: Options) {
  const [source, setSource] = useState<string>();
  const [isSrcLoading, setIsSrcLoading] = useState(false);

  useEffect(() => {
    if (isBlocked) return;
    if (!srcRequiresToBeFetched) {
      setSource(audioUrl);
      return;
    }
    const cancellation = new AbortController();
    const { signal } = cancellation;
    setIsSrcLoading(true);
    // An aborted run must not touch the state, since a newer run for another address may already
    // have set its own source and loading flag.
    fetchRecording(audioUrl, signal)
      .then((recording) => !signal.aborted && setSource(URL.createObjectURL(recording)))
      .catch((error) => handleApiError({ error }))
      .finally(() => !signal.aborted && setIsSrcLoading(false));
    return () => cancellation.abort();
  }, [audioUrl, isBlocked, srcRequiresToBeFetched]);

  useEffect(() => {
    // A blob URL keeps its data in memory until it is revoked. Plain addresses need no cleanup.
    if (source && isBlobUrl(source)) return () => URL.revokeObjectURL(source);
  }, [source]);

  return { source, isSrcLoading };
}
