import { useEffect } from 'react';
import { selectIsCallInProgress } from '#core/sip/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { postponeDialogs } from '#ui/dialog-order/dialogTurns.ts';

/** Dialogs that can wait, such as a survey, come between two calls. */
export function usePostponedPrompts(): void {
  const isCallInProgress = useAppSelector(selectIsCallInProgress);
  useEffect(() => (isCallInProgress ? postponeDialogs() : undefined), [isCallInProgress]);
}
