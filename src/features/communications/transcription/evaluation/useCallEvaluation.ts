import { skipToken } from '@reduxjs/toolkit/query/react';
import { useGetCallEvaluationQuery } from '#core/calls/call-transcription/api.ts';
import { type CallLog, RecordingProcessStatus } from '#core/calls/types.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';

/** The evaluation of a call once it is ready. Only businesses above the two smaller plans may have one. */
export function useCallEvaluation({ id: callLogId, callRecording }: CallLog) {
  const { isUserB2B, isConnectPlan, isAdvancedPlan } = useUserCapabilities();
  const canEvaluate = isUserB2B && !isConnectPlan && !isAdvancedPlan;
  const isReady = callRecording.evaluationStatus === RecordingProcessStatus.READY;
  const { currentData, isLoading } = useGetCallEvaluationQuery(canEvaluate && isReady ? { callLogId } : skipToken);
  return {
    canEvaluate,
    answer: currentData,
    isLoading,
    isEvaluating: callRecording.evaluationStatus === RecordingProcessStatus.IN_PROGRESS,
  };
}
