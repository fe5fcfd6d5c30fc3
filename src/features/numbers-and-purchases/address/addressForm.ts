/*
 * Turns stored address details into a suggestion, formats a suggestion for the text field, and
 * builds the schema the form is validated against. One completeness check decides both whether a
 * stored address is offered and whether a chosen one passes.
 */
import { applyDefaultValidationSchema } from '#components/validation/applyDefaultValidationSchema.ts';
import type { AddressSuggestion, KycAddressDetail } from '#core/categories/kycApi.ts';
import { translate } from '#core/intl.ts';

const isComplete = ({ name, cityName, postCode }: AddressSuggestion) => Boolean(name && cityName && postCode);

export const formatAddress = ({ name, cityName, postCode }: AddressSuggestion) => `${name}, ${cityName}, ${postCode}`;

/** The address that was confirmed last time, if the service has all of it. */
export function toSavedAddress(details: KycAddressDetail[] = []): AddressSuggestion | undefined {
  const find = (name: KycAddressDetail['fieldName']) =>
    details.find(({ fieldName }) => fieldName === name)?.fieldValue ?? '';
  // An absent field becomes an empty string, which isComplete rejects: an address and a city
  // without a postcode give undefined, not two thirds of an address.
  const address = { name: find('address'), cityName: find('city'), postCode: find('postcode') };
  return isComplete(address) ? address : undefined;
}

export function createAddressSchema() {
  // The message is translated when the schema is created and stays in that language for the life
  // of the schema.
  const incorrectAddress = translate('Modals.ConfirmAddress.Errors.incorrect_address');
  return applyDefaultValidationSchema(({ string, mixed, boolean }) => ({
    address: string().required(),
    addressSelection: mixed<AddressSuggestion>()
      .nullable()
      .defined()
      .test('complete', incorrectAddress, (address) => address !== null && isComplete(address)),
    confirmationInfoValidity: boolean().required().oneOf([true]),
  }));
}
