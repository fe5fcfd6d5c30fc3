import { useEffect } from 'react';
import { selectIsCallQualitySurveyOpen } from '#core/calls/call-quality-survey/selectors.ts';
import { endCallQualitySurvey } from '#core/calls/call-quality-survey/state.ts';
import { ModalId } from '#core/modals/modalIds.ts';
import { showModal } from '#core/modals/modalStackStore.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';

/** Shows the survey on a call as soon as the service has sent one. */
export function useCallQualitySurveyPrompt(): void {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector(selectIsCallQualitySurveyOpen);
  useEffect(() => {
    if (!isOpen) return;
    const onDismiss = () => dispatch(endCallQualitySurvey());
    void showModal(ModalId.CALL_QUALITY_SURVEY, {}, { comesByItself: 'whenFree', onDismiss });
  }, [isOpen, dispatch]);
}
