/*
 * Offers the phone types as a form dropdown, translated at each render.
 */
import { useIntl } from 'react-intl';
import { PhoneType } from '#core/contacts/types.ts';
import { DropdownDefaultForm, type DropdownDefaultFormProps } from './DropdownDefaultForm.tsx';

/** A contact stores the type as its label in the current language. */
export function DropdownPhoneType(props: Omit<DropdownDefaultFormProps, 'options' | 'label'>) {
  const { formatMessage } = useIntl();
  // The translated text is also what `onSelect` receives, not the key of the type. After a change
  // of language, an earlier choice may match no row, yet the field still shows it.
  const options = Object.values(PhoneType).map((type) => {
    const text = formatMessage({ id: `Universal.PhoneTypes.${type}` });
    return { label: text, value: text };
  });
  return (
    <DropdownDefaultForm
      {...props}
      options={options}
      label={formatMessage({ id: 'Components.ContactFields.phone_type' })}
    />
  );
}
