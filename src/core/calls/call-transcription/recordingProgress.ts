import type { RootState } from '../../store/rootReducer.ts';
import type { AppDispatch } from '../../store/types.ts';
import { selectCallLogById } from '../selectors.ts';
import { updateCallLog } from '../state.ts';
import type { CallRecordingInfo } from '../types.ts';

/**
 * Remembers a call's recording as it is when a request for it goes out. What it returns notes how far the service is,
 * unless a push has said so since: the push is the newer of the two.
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
