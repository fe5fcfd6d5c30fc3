import { useEffect, useEffectEvent, useState } from 'react';
import { isCategoryCallsDisabled } from '#core/categories/availability.ts';
import { type Category, CategorySwitchTarget } from '#core/categories/types.ts';
import { dialProspect } from '#core/power-dialer/operations.ts';
import { selectDialledProspect, selectPowerDialerCampaignId } from '#core/power-dialer/selectors.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { useCategoryOffPrompt } from '#features/numbers-and-purchases/useCategoryOffPrompt.ts';
import { useCallProspect } from '../session/useCallProspect.ts';

type Options = { phoneNumber: string; prospectId: string; category?: Category };

/**
 * Calls the prospect. From a number whose calls are off, it first offers to turn them on, and calls once they are. After a
 * lock that has run out, the popup loads anew, and then calls if the prospect is the same.
 */
export function useStartCalling({ phoneNumber, prospectId, category }: Options) {
  const dispatch = useAppDispatch();
  const campaignId = useAppSelector(selectPowerDialerCampaignId);
  const { makeCall, canCall } = useCallProspect({ campaignId, prospectId, phoneNumber, category });
  const showCallsOffPrompt = useCategoryOffPrompt(CategorySwitchTarget.CALLS);
  const dialled = useAppSelector(selectDialledProspect);
  const [isStartPending, setIsStartPending] = useState(dialled?.id === prospectId && dialled.isAwaitingLock === true);
  const isOff = category !== undefined && isCategoryCallsDisabled(category);

  const start = () => {
    const isAwaitingLock = !makeCall();
    dispatch(dialProspect({ id: prospectId, phoneNumber, categoryId: category?.id ?? '', isAwaitingLock }));
  };

  const startLatest = useEffectEvent(start);
  useEffect(() => {
    if (!isStartPending || isOff) return;
    setIsStartPending(false);
    startLatest();
  }, [isStartPending, isOff]);

  return { canCall, startCalling: isOff ? () => showCallsOffPrompt(category, () => setIsStartPending(true)) : start };
}
