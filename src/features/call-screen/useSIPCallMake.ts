import { useCallback } from 'react';
import { useSipMediaPermission } from '#calling/permissions/useSipMediaPermission.ts';
import { translate } from '#core/intl.ts';
import { checkCallDuplication } from '#core/sip/callChecks.ts';
import { startOutgoingCall } from '#core/sip/outgoingCall.ts';
import { selectVisibleCalls } from '#core/sip/selectors.ts';
import { useSipTelemetry } from '#core/sip/telemetry.ts';
import { type CallCTA, type CallGreeting, type CallMetaData, CallOriginator } from '#core/sip/types.ts';
import { useAppDispatch, useAppSelector, useAppStore } from '#core/store/hooks.ts';
import { showWarningToast } from '#ui/toast/toastNotifications.ts';
import { selectCanUserMakeCallsBySIP } from './placing/selectCanUserMakeCallsBySIP.ts';

export type CallToPlace = {
  /** The user's own number, and its id. */
  phoneNumberLocal: string;
  categoryId: string;
  /** With its "+" and country code. */
  phoneNumberRemote: string;
  /** Calls back through the greeting by which the caller came. */
  greeting?: CallGreeting;
  metaData?: CallMetaData;
  analyticsCTA: CallCTA;
  analyticsHasContact: boolean;
};

/** Every outgoing call is placed through this hook. */
export function useSIPCallMake() {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const canUserMakeCallsBySIP = useAppSelector(selectCanUserMakeCallsBySIP);
  const { getSIPMediaPermission } = useSipMediaPermission();
  const { sipSendLogToGTMCallInitOutgoing } = useSipTelemetry();

  /** The user hears of a refusal that they cannot see on the screen. A failure reaches the caller. */
  const sipCallMake = useCallback(
    async (call: CallToPlace): Promise<void> => {
      const { phoneNumberLocal, phoneNumberRemote } = call;
      if (!selectCanUserMakeCallsBySIP(getState())) return;

      // Ended calls stay in the store after their cards are gone. They must not block a call back.
      const { dataSIPCallsByVisibility: sipDataCalls } = selectVisibleCalls(getState());
      if (checkCallDuplication({ sipDataCalls, phoneNumberLocal, phoneNumberRemote }).hasDuplication) {
        showWarningToast({
          heading: translate('SIP.Notifications.CallOutgoingDuplication.title'),
          message: translate('SIP.Notifications.CallOutgoingDuplication.description'),
        });
        return;
      }

      const { hasMediaPermission } = await getSIPMediaPermission({ originator: CallOriginator.LOCAL });
      // After a double click both requests get here, and the first one has already made further calls impossible.
      if (!hasMediaPermission || !selectCanUserMakeCallsBySIP(getState())) return;

      await dispatch(
        startOutgoingCall({
          propPhoneNumberLocal: phoneNumberLocal,
          propPhoneNumberRemote: phoneNumberRemote,
          propCategoryId: call.categoryId,
          propGreeting: call.greeting,
          propMetaData: call.metaData,
        }),
      );
      sipSendLogToGTMCallInitOutgoing({
        propPhoneNumberLocal: phoneNumberLocal,
        propPhoneNumberRemote: phoneNumberRemote,
        propCTA: call.analyticsCTA,
        propHasContact: call.analyticsHasContact,
      });
    },
    [dispatch, getState, getSIPMediaPermission, sipSendLogToGTMCallInitOutgoing],
  );

  return { canUserMakeCallsBySIP, sipCallMake };
}
