import { useIntl } from 'react-intl';
import { DropdownEmailType } from '../dropdowns/DropdownEmailType.tsx';
import { FramedInput } from '../inputs/FramedInput.tsx';
import { ContactEntryRow } from './ContactEntryRow.tsx';

type Props = {
  email?: string;
  onChange: (email: string) => void;
  /** The translated type, such as "Work". */
  type?: string;
  onSelectEmailType?: (type: string) => void;
  onRemoveEmail?: () => void;
  label?: string;
  error?: string;
  className?: string;
  propTestIds?: { input?: string; categoryButton?: string; categoryDropdown?: string };
};

/** An e-mail address of a contact. */
export function InputContactEmail({
  email = '',
  onChange,
  type,
  onSelectEmailType = () => {},
  onRemoveEmail,
  label = '',
  error,
  className,
  propTestIds = {},
}: Props) {
  const { formatMessage } = useIntl();
  const placeholder = formatMessage({ id: 'InputContactEmail.placeholder' });
  return (
    <ContactEntryRow
      label={label}
      error={error}
      className={className}
      onRemove={onRemoveEmail}
      removeLabel={formatMessage({ id: 'Components.ContactFields.remove_email' })}
      typeDropdown={
        <DropdownEmailType
          selectedValue={type}
          onSelect={onSelectEmailType}
          propTestIds={{ button: propTestIds.categoryButton, dropdown: propTestIds.categoryDropdown }}
        />
      }
    >
      <FramedInput
        value={email}
        onChange={onChange}
        ariaLabel={label || placeholder}
        placeholder={placeholder}
        propTestId={propTestIds.input}
      />
    </ContactEntryRow>
  );
}
