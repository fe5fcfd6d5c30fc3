/*
 * Shows three switches for one category, whose positions are read from the category and whose
 * changes are dispatched as operations with the category id and the wanted state. Nothing is
 * flipped locally, so a switch moves when the category changes. Messages are the exception: a
 * landline disables that row, and a trial number answers a press with an explanation in place of a
 * change.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { isCategorySmsUnsupported } from '#core/categories/availability.ts';
import { toggleCategoryCalls, toggleCategoryMessages, toggleCategoryVoicemails } from '#core/categories/operations.ts';
import type { Category } from '#core/categories/types.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { CategoryB2BTrialMessageOffInfo } from './CategoryB2BTrialMessageOffInfo.tsx';
import { CategoryCommonSwitch } from './CategoryCommonSwitch.tsx';

/** The rows for calls, messages and voicemails. */
export function CategorySwitches({ category }: { category: Category }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  // Shared by the message switch, which opens the explanation and closes it on blur, and by the
  // info icon, which sets it through `onToggle`.
  const [isTrialInfoOpen, setIsTrialInfoOpen] = useState(false);
  const { id: categoryId, name, virtualPhoneNumber } = category;
  const isOnTrial = virtualPhoneNumber.b2bTrial;
  // A landline forces the message switch off and disabled, whatever `messageEnabled` says, so
  // `switchMessages` is not reached from it.
  const isLandline = isCategorySmsUnsupported(category);

  // On a trial the switch is drawn as off but stays enabled, so that a press can still be
  // answered. The press arrives as `switchTo` true, opens the explanation and dispatches nothing;
  // `isSwitchedOn` remains false and the switch stays off.
  const switchMessages = (switchTo: boolean) => {
    if (isOnTrial) setIsTrialInfoOpen(true);
    else void dispatch(toggleCategoryMessages({ categoryId, switchTo }));
  };

  return (
    <>
      <CategoryCommonSwitch
        text={formatMessage({ id: 'Categories.calls' })}
        categoryName={name}
        propTestId={testIds.categorySwitchCalls}
        hasBorderTop={false}
        isSwitchedOn={category.callEnabled}
        onSwitch={(switchTo) => void dispatch(toggleCategoryCalls({ categoryId, switchTo }))}
      />
      <CategoryCommonSwitch
        text={formatMessage({ id: 'Categories.messages' })}
        categoryName={name}
        propTestId={testIds.categorySwitchMessages}
        isDisabled={isLandline}
        isSwitchedOn={category.messageEnabled && !isLandline && !isOnTrial}
        onSwitch={switchMessages}
        onBlur={() => setIsTrialInfoOpen(false)}
        iconSlot={
          isOnTrial && <CategoryB2BTrialMessageOffInfo isOpen={isTrialInfoOpen} onToggle={setIsTrialInfoOpen} />
        }
      />
      <CategoryCommonSwitch
        text={formatMessage({ id: 'Categories.voicemails' })}
        categoryName={name}
        propTestId={testIds.categorySwitchVoicemails}
        isSwitchedOn={category.voicemailEnabled}
        onSwitch={(switchTo) => void dispatch(toggleCategoryVoicemails({ categoryId, switchTo }))}
      />
    </>
  );
}
