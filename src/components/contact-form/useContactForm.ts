import { yupResolver } from '@hookform/resolvers/yup';
import { useState } from 'react';
import { type FieldPath, type FieldPathValue, type Resolver, useFieldArray, useForm } from 'react-hook-form';
import { useIntl } from 'react-intl';
import type { Category } from '#core/categories/types.ts';
import type { SimpleContact } from '#core/contacts/types.ts';
import { createValidationSchemas } from '#core/validationSchemas.ts';
import { type ContactFormData, createEmailRow, createPhoneRow, getContactFormDefaults } from './contactFormData.ts';

type Options = { formDataDefault?: SimpleContact; categoryList: Category[] };

export type ContactForm = ReturnType<typeof useContactForm>;

/** The values and errors of the contact form. A field is validated when it changes, and all of them by `trigger`. */
export function useContactForm({ formDataDefault = {}, categoryList }: Options) {
  const { formatMessage } = useIntl();
  const [defaultValues] = useState(() => {
    const values = getContactFormDefaults(formDataDefault);
    // A contact without a number, or whose number is gone, gets the first one.
    const category = categoryList.find(({ id }) => id === values.categoryId) ?? categoryList[0];
    return { ...values, categoryId: category?.id ?? '' };
  });
  const { control, watch, setValue, trigger, formState } = useForm({
    defaultValues,
    // The schema names only the fields that have rules.
    resolver: yupResolver(createValidationSchemas(formatMessage).addContact) as unknown as Resolver<ContactFormData>,
  });
  const phones = useFieldArray({ control, name: 'phones' });
  const emails = useFieldArray({ control, name: 'emails' });

  function onChange<Path extends FieldPath<ContactFormData>>(path: Path, value: FieldPathValue<ContactFormData, Path>) {
    setValue(path, value);
    // One of the two names is enough, so a change of either validates both.
    void trigger(path === 'firstName' || path === 'lastName' ? ['firstName', 'lastName'] : path);
  }

  return {
    formData: watch(),
    errors: formState.errors,
    isValid: Object.keys(formState.errors).length === 0,
    trigger,
    onChange,
    onAddPhone: () => phones.append(createPhoneRow({ type: formatMessage({ id: 'Universal.PhoneTypes.mobile' }) })),
    onAddEmail: () => emails.append(createEmailRow({ type: formatMessage({ id: 'Universal.EmailTypes.work' }) })),
    onRemovePhone: phones.remove,
    onRemoveEmail: emails.remove,
  };
}
