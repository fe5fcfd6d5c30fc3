import { FormattedMessage, useIntl } from 'react-intl';
import { isCategoryExpired } from '#core/categories/availability.ts';
import type { Category } from '#core/categories/types.ts';
import { CONTACT_NOTE_LIMITS } from '#core/constants/limits.ts';
import { testIds } from '#core/testIds.ts';
import { getFullNameErrorMessage } from '../contact-fields/contactErrors.ts';
import { PhotoInputCommon } from '../contact-fields/PhotoInputCommon.tsx';
import { InfoBoxSimple } from '../info/InfoBoxSimple.tsx';
import { InputCommon } from '../inputs/InputCommon.tsx';
import { InputCommonLayout } from '../inputs/InputCommonLayout.tsx';
import { TextareaWithCounter } from '../inputs/TextareaWithCounter.tsx';
import { CategoryField } from './CategoryField.tsx';
import { EmailRows, PhoneRows } from './ContactRows.tsx';
import styles from './ModalsAddEditContactForm.module.css';
import type { ContactForm } from './useContactForm.ts';

const PHOTO_TEST_IDS = {
  avatar: testIds.modalAddEditContactAvatar,
  buttonAdd: testIds.modalAddEditContactAvatarButtonAdd,
  buttonEdit: testIds.modalAddEditContactAvatarButtonEdit,
  input: testIds.modalAddEditContactAvatarInput,
  dropdown: testIds.modalAddEditContactAvatarDropdown,
  dropdownChange: testIds.modalAddEditContactAvatarDropdownChange,
  dropdownRemove: testIds.modalAddEditContactAvatarDropdownRemove,
};

type Props = { form: ContactForm; categoryList: Category[]; isCRMContactModal: boolean };

export function ModalsAddEditContactForm({ form, categoryList, isCRMContactModal }: Props) {
  const { formatMessage } = useIntl();
  const { formData, onChange } = form;
  const category = categoryList.find(({ id }) => id === formData.categoryId);

  return (
    <div className={styles.form}>
      <PhotoInputCommon
        imageUrl={formData.imageUrl}
        backgroundColor={category?.color}
        onChange={(files) => onChange('imageUrl', files && [...files])}
        className={styles.photo}
        propTestIds={PHOTO_TEST_IDS}
      />
      {isCRMContactModal && (
        <InfoBoxSimple>
          <FormattedMessage id="FormAddContact.crmContactOverwriteWarning" />
        </InfoBoxSimple>
      )}
      {isCategoryExpired(category) && (
        <InfoBoxSimple>
          <FormattedMessage id="FormAddContact.categoryExpiredWarning" />
        </InfoBoxSimple>
      )}
      <NameFields form={form} />
      <div className={styles.pair}>
        <InputCommon
          label={formatMessage({ id: 'FormAddContact.companyLabel' })}
          placeholder={formatMessage({ id: 'FormAddContact.companyPlaceholder' })}
          value={formData.company}
          onChange={(company) => onChange('company', company)}
          propTestId={testIds.modalAddEditContactInputCompany}
        />
        <CategoryField category={category} categoryList={categoryList} onSelect={(id) => onChange('categoryId', id)} />
      </div>
      <PhoneRows form={form} />
      <EmailRows form={form} />
      <InputCommonLayout label={formatMessage({ id: 'FormAddContact.notesLabel' })}>
        <TextareaWithCounter
          placeholder={formatMessage({ id: 'FormAddContact.notesPlaceholder' })}
          maxLength={CONTACT_NOTE_LIMITS.MAX_LENGTH}
          value={formData.notes}
          onChange={({ target }) => onChange('notes', target.value)}
          propTestId={testIds.modalAddEditContactTextareaNotes}
        />
      </InputCommonLayout>
    </div>
  );
}

/** The two names share one caption and one line for their error. */
function NameFields({ form: { formData, errors, onChange } }: Pick<Props, 'form'>) {
  const { formatMessage } = useIntl();
  const renderField = (name: 'firstName' | 'lastName', testId: string) => {
    const placeholder = formatMessage({ id: `FormAddContact.${name}Placeholder` });
    return (
      <InputCommon
        ariaLabel={placeholder}
        placeholder={placeholder}
        value={formData[name]}
        onChange={(text) => onChange(name, text)}
        error={errors[name]?.message}
        isErrorMessageHidden
        propTestId={testId}
      />
    );
  };

  return (
    <InputCommonLayout
      label={formatMessage({ id: 'FormAddContact.firstNameLabel' })}
      error={getFullNameErrorMessage(errors)}
      isWrappedByDiv
    >
      <div className={styles.pair}>
        {renderField('firstName', testIds.modalAddEditContactInputNameFirst)}
        {renderField('lastName', testIds.modalAddEditContactInputNameLast)}
      </div>
    </InputCommonLayout>
  );
}
