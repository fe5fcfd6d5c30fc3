import { useEffect, useEffectEvent, useState } from 'react';
import { useSearchParams } from 'react-router';
import { getCategoryPhoneNumber } from '#core/categories/availability.ts';
import { selectCallableCategories, selectCategoriesIsLoading } from '#core/categories/selectors.ts';
import { parsePhoneNumber } from '#core/phone/phoneNumbers.ts';
import { isLoggedIn } from '#core/session/isLoggedIn.ts';
import { CallCTA } from '#core/sip/types.ts';
import { postCallRequest, useCrossAppsMessages } from '#core/startup/crossAppsMessages.ts';
import type { CallRequest } from '#core/startup/parseDeepLink.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { useEvent } from '#core/useEvent.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { selectHasTooManyLoggedInDevices } from '#core/user/multi-device/selectors.ts';
import { handleFailedCall } from './handleFailedCall.ts';
import { openDialPad } from './placing/openDialPad.ts';
import { useSIPCallMake } from './useSIPCallMake.ts';

/** Takes up the numbers that come from outside: by a link of the desktop, or in the address of the page. */
export function useClickToCall(): void {
  const dispatch = useAppDispatch();
  const [category] = useAppSelector(selectCallableCategories);
  const isLoadingCategories = useAppSelector(selectCategoriesIsLoading);
  // The dialog for too many devices must be done first.
  const hasTooManyDevices = useAppSelector(selectHasTooManyLoggedInDevices);
  const isReady = isLoggedIn() && !isLoadingCategories && !hasTooManyDevices;
  const { canUserMakeCalls } = useUserCapabilities();
  const { canUserMakeCallsBySIP, sipCallMake } = useSIPCallMake();
  /** Waits until the user can call, for instance until the call under way has ended. */
  const [pendingNumber, setPendingNumber] = useState('');

  const callPendingNumber = useEffectEvent(async () => {
    setPendingNumber('');
    if (!category) {
      openDialPad(pendingNumber);
      return;
    }
    try {
      await sipCallMake({
        phoneNumberLocal: getCategoryPhoneNumber(category),
        categoryId: category.id,
        phoneNumberRemote: pendingNumber,
        analyticsCTA: CallCTA.CTA_DEEPLINK,
        analyticsHasContact: false,
      });
    } catch (error) {
      dispatch(handleFailedCall(error, () => openDialPad(pendingNumber, true)));
    }
  });
  const canCallPendingNumber = pendingNumber !== '' && isReady && canUserMakeCallsBySIP;
  useEffect(() => {
    if (canCallPendingNumber) void callPendingNumber();
  }, [canCallPendingNumber]);

  const onRequest = useEvent(({ phoneNumber, action }: CallRequest) => {
    if (action !== 'call') {
      openDialPad(phoneNumber);
      return;
    }
    const parsed = parsePhoneNumber(phoneNumber);
    if (!parsed?.isPossible()) openDialPad(phoneNumber, true);
    else if (canUserMakeCalls) setPendingNumber(parsed.number);
    // The first number or Premium may come days later, when nobody expects this call any more.
    else openDialPad(parsed.number);
  });
  useCrossAppsMessages(onRequest, isReady);

  const [query, setQuery] = useSearchParams();
  const numberToDial = query.get('dial');
  useEffect(() => {
    if (numberToDial && isReady) openDialPad(numberToDial);
  }, [numberToDial, isReady]);

  const numberToCall = query.get('call');
  useEffect(() => {
    if (numberToCall === null) return;
    postCallRequest({ phoneNumber: numberToCall, action: 'call' });
    setQuery(
      (current) => {
        current.delete('call');
        return current;
      },
      { replace: true },
    );
  }, [numberToCall, setQuery]);
}
