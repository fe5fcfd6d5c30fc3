/*
 * Loads the address saved for the country's category, puts it into the form once, and sends the
 * confirmed address back. The form holds the visible text and the chosen suggestion side by side;
 * typeAddress and chooseAddress are the two ways to change them and keep them in step. Submission
 * sends the parts of the suggestion, not the text.
 */
import { yupResolver } from '@hookform/resolvers/yup';
import { skipToken } from '@reduxjs/toolkit/query';
import { useEffect, useEffectEvent, useState } from 'react';
import { useForm } from 'react-hook-form';
import {
  type AddressSuggestion,
  type KycCountry,
  useGetKycAddressInfoQuery,
  useSaveKYCAddressMutation,
} from '#core/categories/kycApi.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { createAddressSchema, formatAddress, toSavedAddress } from './addressForm.ts';

/** The form in which the address for a country is confirmed. It starts with the address saved last time. */
export function useAddressForm(country: KycCountry | undefined, onSaved: () => void) {
  const { countryIso = '', categoryId = '' } = country ?? {};
  // Without a category id no request is made, and isLoading is then false.
  const { data: saved, isLoading } = useGetKycAddressInfoQuery(categoryId ? { categoryId } : skipToken);
  const [saveAddress, { isLoading: isSaving }] = useSaveKYCAddressMutation();
  // Passing the function itself makes React build the schema once per mount, not on each render.
  const [schema] = useState(createAddressSchema);
  const { control, formState, handleSubmit, setValue, clearErrors } = useForm({
    resolver: yupResolver(schema),
    defaultValues: { address: '', addressSelection: null, confirmationInfoValidity: false },
  });

  // Edited text no longer stands for the suggestion chosen before, so the selection goes and the
  // schema refuses the form until another is chosen. Before the first submission, typing shows no
  // errors.
  const typeAddress = (text: string) => {
    setValue('address', text, { shouldValidate: formState.isSubmitted });
    setValue('addressSelection', null);
  };
  const chooseAddress = (address: AddressSuggestion) => {
    // setValue does not validate here, so errors from an earlier attempt would stay if they were
    // not cleared below.
    setValue('address', formatAddress(address));
    setValue('addressSelection', address);
    clearErrors(['address', 'addressSelection']);
  };

  // Only the first answer fills the field: a later one would replace what the user has typed.
  const prefill = useEffectEvent(() => {
    const address = toSavedAddress(saved?.requiredPersonalAddressDetails);
    if (address) chooseAddress(address);
  });
  // Goes from false to true once and never back, so a later refetch neither runs prefill again nor
  // reports the form as loading.
  const [hasLoaded, setHasLoaded] = useState(!isLoading);
  if (!isLoading && !hasLoaded) setHasLoaded(true);
  useEffect(() => {
    if (hasLoaded) prefill();
  }, [hasLoaded]);

  const submit = handleSubmit(async ({ addressSelection }) => {
    if (!country || !addressSelection) return;
    const { name, cityName, postCode } = addressSelection;
    try {
      // unwrap throws when the request fails, so onSaved runs only after a successful save.
      await saveAddress({
        countryIsoCode: countryIso,
        categoryId,
        postcode: postCode,
        address_line: name,
        city: cityName,
      }).unwrap();
      onSaved();
    } catch (error) {
      handleApiError({ error });
    }
  });

  const { address, addressSelection } = formState.errors;
  // An empty field reports the text's own error first; text without a chosen suggestion reports
  // the selection's error.
  const addressError = address?.message ?? addressSelection?.message;
  return { control, addressError, isLoading: !hasLoaded, isSaving, typeAddress, chooseAddress, submit };
}
