import { type FormEvent, useState } from 'react';
import { useIntl } from 'react-intl';
import { PhoneKeyboardCommon } from '#components/keypad/PhoneKeyboardCommon.tsx';
import {
  findCategoryById,
  findFirstEnabledCategory,
  getCategoryPhoneNumber,
  isCategoryCallsDisabled,
} from '#core/categories/availability.ts';
import { selectUnexpiredCategories } from '#core/categories/selectors.ts';
import { CategorySwitchTarget } from '#core/categories/types.ts';
import { getContactFullName } from '#core/contacts/names.ts';
import { selectContactByPhoneNumber } from '#core/contacts/selectors.ts';
import type { MessageId } from '#core/intl.ts';
import { parsePhoneNumber } from '#core/phone/phoneNumbers.ts';
import { CallCTA } from '#core/sip/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { selectUserCountryIsoCode } from '#core/user/selectors.ts';
import { useCategoryOffPrompt } from '#features/numbers-and-purchases/useCategoryOffPrompt.ts';
import { showErrorToast } from '#ui/toast/toastNotifications.ts';
import { handleFailedCall } from '../handleFailedCall.ts';
import { useSIPCallMake } from '../useSIPCallMake.ts';
import styles from './ModalsDialpadContent.module.css';
import { ModalsDialpadMultiCategoriesCallButton } from './ModalsDialpadMultiCategoriesCallButton.tsx';
import { ModalsDialpadSelectPhoneNumber } from './ModalsDialpadSelectPhoneNumber.tsx';
import { ModalsDialpadSimpleCallButton } from './ModalsDialpadSimpleCallButton.tsx';
import { changeCountry, readTypedNumber, startWithNumber, typeText } from './typedNumber.ts';

type Props = { prefilledPhoneNumber: string; isPrefilledPhoneNumberInvalid: boolean };

export function ModalsDialpadContent({ prefilledPhoneNumber, isPrefilledPhoneNumberInvalid }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { canUserMakeCallsBySIP, sipCallMake } = useSIPCallMake();
  const showCallsOffPrompt = useCategoryOffPrompt(CategorySwitchTarget.CALLS);

  const categories = useAppSelector(selectUnexpiredCategories);
  const firstId = findFirstEnabledCategory(categories, isCategoryCallsDisabled)?.id;
  const [categoryId, setCategoryId] = useState(firstId);
  // The user's very first number may come while the dial pad is open.
  const category = findCategoryById(categories, categoryId ?? firstId);
  const userCountryCode = useAppSelector(selectUserCountryIsoCode);
  const [typedNumber, setTypedNumber] = useState(() => startWithNumber(prefilledPhoneNumber, userCountryCode));
  const [hasError, setHasError] = useState(
    isPrefilledPhoneNumberInvalid || (prefilledPhoneNumber !== '' && !parsePhoneNumber(prefilledPhoneNumber)),
  );
  const [failedCalls, setFailedCalls] = useState(0);
  const contact = useAppSelector(selectContactByPhoneNumber(typedNumber.text));

  const takeOver = (changed: typeof typedNumber) => {
    setTypedNumber(changed);
    setHasError(false);
  };
  const refuse = (id: MessageId) => {
    setHasError(true);
    showErrorToast({
      heading: formatMessage({ id: 'Notifications.Toast.title_error' }),
      message: formatMessage({ id }),
    });
  };

  const call = async () => {
    const number = readTypedNumber(typedNumber);
    if (!category) return refuse('Categories.call_off');
    if (isCategoryCallsDisabled(category)) return showCallsOffPrompt(category);
    if (!number?.isPossible()) return refuse('InputErrors.General.PhoneNumberInvalid');
    setHasError(false);
    try {
      await sipCallMake({
        phoneNumberLocal: getCategoryPhoneNumber(category),
        categoryId: category.id,
        phoneNumberRemote: number.number,
        analyticsCTA: CallCTA.CTA_DIALPAD,
        analyticsHasContact: contact !== undefined,
      });
    } catch (error) {
      const onInvalidNumber = () => {
        setHasError(true);
        showErrorToast({ message: formatMessage({ id: 'Errors.invalid_number' }) });
      };
      dispatch(handleFailedCall(error, onInvalidNumber));
      setFailedCalls((count) => count + 1);
    }
  };
  const onSubmit = (event: FormEvent) => {
    event.preventDefault();
    void call();
  };

  return (
    <form className={styles.content} onSubmit={onSubmit}>
      <ModalsDialpadSelectPhoneNumber
        // After a failed call it takes the focus again, since the number may need a correction.
        key={failedCalls}
        typedNumber={typedNumber}
        hasError={hasError}
        isDisabled={!canUserMakeCallsBySIP}
        onNumberChange={takeOver}
        onCountryChange={(countryCode) => takeOver(changeCountry(typedNumber, countryCode))}
        onContactChoose={(chosen, phoneNumber) => {
          if (findCategoryById(categories, chosen?.categoryId)) setCategoryId(chosen?.categoryId);
          takeOver({ ...typeText(typedNumber, phoneNumber), contactName: getContactFullName(chosen) });
        }}
      />
      <PhoneKeyboardCommon
        isDisabled={!canUserMakeCallsBySIP}
        onClickKey={(key) => takeOver(typeText(typedNumber, `${typedNumber.text}${key}`))}
      />
      {canUserMakeCallsBySIP && categories.length > 1 ? (
        <ModalsDialpadMultiCategoriesCallButton
          categories={categories}
          category={category}
          onCategoryChange={({ id }) => {
            setCategoryId(id);
            setHasError(false);
          }}
        />
      ) : (
        <ModalsDialpadSimpleCallButton isBusy={!canUserMakeCallsBySIP} />
      )}
    </form>
  );
}
