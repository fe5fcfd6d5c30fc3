import type { Category } from '#core/categories/types.ts';
import { useLogInvalidNumberMutation } from '#core/power-dialer/api.ts';
import { POWER_DIALER_CALL_META_DATA } from '#core/power-dialer/constants.ts';
import { confirmLock } from '#core/power-dialer/operations.ts';
import { clearCallDropped } from '#core/power-dialer/state.ts';
import type { ProspectReference } from '#core/power-dialer/types.ts';
import { CallCTA } from '#core/sip/types.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { useCallAndMessage } from '#features/call-screen/useCallAndMessage.ts';

type Options = ProspectReference & { phoneNumber: string; category?: Category };

/** Places a campaign call. A number that cannot be called is logged as invalid, also when the popup is gone by then. */
export function useCallProspect({ campaignId, prospectId, phoneNumber, category }: Options) {
  const dispatch = useAppDispatch();
  const [logInvalidNumber] = useLogInvalidNumberMutation();
  const { makeCall, cancelCall, canMakeCall, isCallDisabled } = useCallAndMessage({
    phoneNumber,
    category,
    metaData: POWER_DIALER_CALL_META_DATA,
    analyticsCTA: CallCTA.CTA_POWER_DIALER,
    onInvalidCalleeNumber() {
      dispatch(clearCallDropped());
      void logInvalidNumber({ campaignId, prospectId });
    },
  });
  return {
    /** Gives false when the lock has run out: another prospect may come now. */
    makeCall() {
      const isHeld = dispatch(confirmLock());
      if (isHeld) makeCall();
      return isHeld;
    },
    cancelCall,
    canCall: canMakeCall && !isCallDisabled,
  };
}
