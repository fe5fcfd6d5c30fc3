import { getCategoryPhoneNumber, isCategoryCallsDisabled } from '#core/categories/availability.ts';
import { type Category, CategorySwitchTarget } from '#core/categories/types.ts';
import { isNorthAmericanStyle } from '#core/phone/phoneNumbers.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { useCategoryOffPrompt } from '#features/numbers-and-purchases/useCategoryOffPrompt.ts';
import { handleFailedCall } from './handleFailedCall.ts';
import { openDialPad } from './placing/openDialPad.ts';
import { type CallToPlace, useSIPCallMake } from './useSIPCallMake.ts';

type Call = Omit<CallToPlace, 'phoneNumberLocal' | 'categoryId'> & {
  /** The user's number to call from. Without one, the dial pad opens. */
  category?: Category;
  /** Runs in place of the dial pad when the number cannot be called as it is. */
  onInvalidCalleeNumber?: () => void;
};

/** Calls a number that a page shows, or tells the user what prevents the call. */
export function usePlaceCall() {
  const dispatch = useAppDispatch();
  const { canUserMakeCallsBySIP, sipCallMake } = useSIPCallMake();
  const showCallsOffPrompt = useCategoryOffPrompt(CategorySwitchTarget.CALLS);

  function placeCall({ category, onInvalidCalleeNumber, ...call }: Call) {
    const phoneNumberLocal = getCategoryPhoneNumber(category);
    const onInvalidNumber = onInvalidCalleeNumber ?? (() => openDialPad(call.phoneNumberRemote, true));

    if (!category || !phoneNumberLocal) openDialPad(call.phoneNumberRemote);
    else if (isCategoryCallsDisabled(category)) showCallsOffPrompt(category);
    else if (isNorthAmericanStyle(call.phoneNumberRemote)) onInvalidNumber();
    else {
      sipCallMake({ ...call, phoneNumberLocal, categoryId: category.id }).catch((error) =>
        dispatch(handleFailedCall(error, onInvalidNumber)),
      );
    }
  }

  return { placeCall, isCallDisabled: !canUserMakeCallsBySIP };
}
