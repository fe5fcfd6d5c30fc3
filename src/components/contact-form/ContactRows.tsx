import { type ReactNode, useEffect, useRef } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import type { MessageId } from '#core/intl.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { capitalize } from '#core/text.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { selectAllowedCountries, selectUserCountryIsoCode } from '#core/user/selectors.ts';
import { ButtonFormIconText } from '../buttons/ButtonFormIconText.tsx';
import { getEmailErrorMessage, getPhoneErrorMessage } from '../contact-fields/contactErrors.ts';
import { InputContactEmail } from '../contact-fields/InputContactEmail.tsx';
import { ContactPhoneNumberField } from '../phone-inputs/ContactPhoneNumberField.tsx';
import styles from './ContactRows.module.css';
import type { ContactForm } from './useContactForm.ts';

type Props = { form: ContactForm };

export function PhoneRows({ form: { formData, errors, onChange, onAddPhone, onRemovePhone } }: Props) {
  const { formatMessage } = useIntl();
  const countryCode = useAppSelector(selectUserCountryIsoCode);
  const countryList = useAppSelector(selectAllowedCountries);

  return (
    <Rows
      addLabel="FormAddContact.addPhoneButton"
      onAdd={onAddPhone}
      addTestId={testIds.modalAddEditContactInputPhoneButtonAdd}
    >
      {formData.phones.map(({ id, number, type }, index, rows) => (
        <ContactPhoneNumberField
          key={id}
          label={index === 0 ? formatMessage({ id: 'FormAddContact.phoneLabel' }) : ''}
          number={number}
          type={capitalize(type)}
          countryCode={countryCode}
          countryList={countryList}
          error={getPhoneErrorMessage(errors, index)}
          onChange={(text) => onChange(`phones.${index}.number`, text)}
          onSelectPhoneType={(text) => onChange(`phones.${index}.type`, text)}
          onRemovePhone={rows.length > 1 ? () => onRemovePhone(index) : undefined}
          propTestIds={{
            input: testIds.modalAddEditContactInputPhone,
            countryButton: testIds.modalAddEditContactInputPhoneCountryButton,
            categoryButton: testIds.modalAddEditContactInputPhoneCategoryButton,
            categoryDropdown: testIds.modalAddEditContactInputPhoneCategoryDropdown,
          }}
        />
      ))}
    </Rows>
  );
}

export function EmailRows({ form: { formData, errors, onChange, onAddEmail, onRemoveEmail } }: Props) {
  const { formatMessage } = useIntl();
  return (
    <Rows
      addLabel="FormAddContact.addEmailButton"
      onAdd={onAddEmail}
      addTestId={testIds.modalAddEditContactInputEmailButtonAdd}
    >
      {formData.emails.map(({ id, email, type }, index, rows) => (
        <InputContactEmail
          key={id}
          label={index === 0 ? formatMessage({ id: 'FormAddContact.emailLabel' }) : ''}
          email={email}
          type={capitalize(type)}
          error={getEmailErrorMessage(errors, index)}
          onChange={(text) => onChange(`emails.${index}.email`, text)}
          onSelectEmailType={(text) => onChange(`emails.${index}.type`, text)}
          onRemoveEmail={rows.length > 1 ? () => onRemoveEmail(index) : undefined}
          propTestIds={{
            input: testIds.modalAddEditContactInputEmail,
            categoryButton: testIds.modalAddEditContactInputEmailCategoryButton,
            categoryDropdown: testIds.modalAddEditContactInputEmailCategoryDropdown,
          }}
        />
      ))}
    </Rows>
  );
}

type RowsProps = { children: ReactNode[]; addLabel: MessageId; onAdd: () => void; addTestId: string };

/** Rows and the button that adds one. When a row comes or goes, the field of the last row gets the focus. */
function Rows({ children, addLabel, onAdd, addTestId }: RowsProps) {
  const { isUserB2B } = useUserCapabilities();
  const root = useRef<HTMLDivElement>(null);
  const rowCount = useRef(children.length);

  useEffect(() => {
    if (rowCount.current === children.length) return;
    rowCount.current = children.length;
    root.current?.children[children.length - 1]?.querySelector('input')?.focus();
  }, [children.length]);

  return (
    <div ref={root} className={styles.rows}>
      {children}
      <ButtonFormIconText isUserB2B={isUserB2B} className={styles.add} onClick={onAdd} propTestId={addTestId}>
        <FormattedMessage id={addLabel} />
      </ButtonFormIconText>
    </div>
  );
}
