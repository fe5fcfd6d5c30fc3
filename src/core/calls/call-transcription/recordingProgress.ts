import type { RootState } from '../../store/rootReducer.ts';
import type { AppDispatch } from '../../store/types.ts';
import { selectCallLogById } from '../selectors.ts';
import { updateCallLog } from '../state.ts';
import type { CallRecordingInfo } from '../types.ts';

/**
 * Remembers a call's recording when a request for it is sent. The returned function stores the progress from the
 * answer, unless a push, which is newer, has changed the recording since.
 */
export function followRecording(
  callLogId: string,
  { dispatch, getState }: { dispatch: AppDispatch; getState: () => unknown },
) {
  const readRecording = () => selectCallLogById(callLogId)(getState() as RootState)?.callRecording;
  const requested = readRecording();
  return (progress: Pick<CallRecordingInfo, 'transcriptionStatus' | 'evaluationStatus'>) => {
    const recording = readRecording();
    const isOvertaken = (Object.keys(progress) as (keyof typeof progress)[]).some(
      (status) => recording?.[status] !== requested?.[status],
    );
    if (recording && !isOvertaken) dispatch(updateCallLog(callLogId, { callRecording: { ...recording, ...progress } }));
  };
}
