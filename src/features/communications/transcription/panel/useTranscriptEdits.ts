import { useState } from 'react';
import { callTranscriptionApi } from '#core/calls/call-transcription/api.ts';
import { useAppDispatch } from '#core/store/hooks.ts';

const { endpoints } = callTranscriptionApi;
/** The outcome goes to the caller alone, so the cache need not keep it. */
const UNTRACKED = { track: false };

/**
 * The changes that a user can make to a transcription. Each resolves to whether it was saved; the endpoint tells of a
 * failure. The service refuses an edit that names an old version, so `isBusy` lasts until the transcription has been read
 * again. That holds after a failure too: the answer may have been lost, or another device may have made an edit.
 */
export function useTranscriptEdits(callLogId: string, version: number) {
  const dispatch = useAppDispatch();
  const [isBusy, setIsBusy] = useState(false);
  const reference = { callLogId, version };

  async function follow(request: Promise<{ error?: unknown }>): Promise<boolean> {
    setIsBusy(true);
    const { error } = await request;
    const readAgain = endpoints.getCallRecordingTranscription.initiate(
      { callLogId },
      { subscribe: false, forceRefetch: true },
    );
    void dispatch(readAgain).then(() => setIsBusy(false));
    return error === undefined;
  }

  return {
    callLogId,
    isBusy,
    saveSummary: (summarization: string) =>
      follow(dispatch(endpoints.updateTranscriptionSummary.initiate({ ...reference, summarization }, UNTRACKED))),
    addItem: (action: string) =>
      follow(dispatch(endpoints.addTranscriptionActionItem.initiate({ ...reference, action }, UNTRACKED))),
    markItem: (actionItemId: string, done: boolean) =>
      follow(
        dispatch(endpoints.updateTranscriptionActionItem.initiate({ ...reference, actionItemId, done }, UNTRACKED)),
      ),
    saveItem: (actionItemId: string, action: string) =>
      follow(
        dispatch(endpoints.editTranscriptionActionItem.initiate({ ...reference, actionItemId, action }, UNTRACKED)),
      ),
    deleteItem: (actionItemId: string) =>
      follow(dispatch(endpoints.deleteTranscriptionActionItem.initiate({ ...reference, actionItemId }, UNTRACKED))),
    saveSegment: (diarizationItemId: string, text: string) =>
      follow(
        dispatch(
          endpoints.editTranscriptionDiarizationItem.initiate({ ...reference, diarizationItemId, text }, UNTRACKED),
        ),
      ),
  };
}

export type TranscriptEdits = ReturnType<typeof useTranscriptEdits>;
