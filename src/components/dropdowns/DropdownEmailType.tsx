/*
 * Offers the e-mail types as a form dropdown, translated at each render.
 */
import { useIntl } from 'react-intl';
import { EmailType } from '#core/contacts/types.ts';
import { DropdownDefaultForm, type DropdownDefaultFormProps } from './DropdownDefaultForm.tsx';

/** A contact stores the type as its label in the current language. */
export function DropdownEmailType(props: Omit<DropdownDefaultFormProps, 'options' | 'label'>) {
  const { formatMessage } = useIntl();
  // Label and value are the same text because the field shows the value itself. A stored text that
  // matches no option still stands there, with no row selected.
  const options = Object.values(EmailType).map((type) => {
    const text = formatMessage({ id: `Universal.EmailTypes.${type}` });
    return { label: text, value: text };
  });
  return (
    <DropdownDefaultForm
      {...props}
      options={options}
      label={formatMessage({ id: 'Components.ContactFields.email_type' })}
    />
  );
}
