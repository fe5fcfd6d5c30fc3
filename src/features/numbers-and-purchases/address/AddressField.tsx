import { type ChangeEvent, type Ref, useEffect } from 'react';
import { useIntl } from 'react-intl';
import { type AddressSuggestion, useGetAutoCompleteAddressStreetMutation } from '#core/categories/kycApi.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { useDebouncedCallback } from '#core/useDebouncedCallback.ts';
import { Autocomplete } from '#ui/autocomplete/Autocomplete.tsx';

const SEARCH_DELAY_MS = 300;
const MIN_QUERY_LENGTH = 3;
const MAX_SUGGESTIONS = 10;

type Props = {
  id: string;
  autoFocus: boolean;
  countryIsoCode: string;
  value: string;
  errorMessage?: string;
  onType: (text: string) => void;
  onChoose: (address: AddressSuggestion) => void;
  ref: Ref<HTMLInputElement>;
};

/** A text field that suggests the streets which the service knows in a country. */
export function AddressField({ id, autoFocus, countryIsoCode, onType, onChoose, ...fieldProps }: Props) {
  const { formatMessage } = useIntl();
  // The hook follows only its latest request, so a late answer to an earlier one is never shown.
  const [searchStreet, { data, error, reset }] = useGetAutoCompleteAddressStreetMutation();
  const suggestions = data?.autocompleteList ?? [];

  useEffect(() => {
    if (error) handleApiError({ error });
  }, [error]);

  const search = useDebouncedCallback((query: string) => {
    if (query.length < MIN_QUERY_LENGTH) reset();
    else void searchStreet({ query, limit: MAX_SUGGESTIONS, countryIsoCode });
  }, SEARCH_DELAY_MS);

  const onChange = ({ target: { value } }: ChangeEvent<HTMLInputElement>) => {
    onType(value);
    search(value);
  };
  const choose = (position: number) => {
    search.cancel();
    const address = suggestions[position];
    if (address) onChoose(address);
  };

  return (
    <Autocomplete
      {...fieldProps}
      usePortal
      strategy="fixed"
      inputProps={{ id, autoFocus, 'aria-label': formatMessage({ id: 'Modals.ConfirmAddress.Labels.postal_address' }) }}
      options={suggestions.map(({ name, cityName, postCode }, position) => ({
        id: String(position),
        primaryText: name,
        secondaryText: `${cityName}, ${postCode}`,
      }))}
      onChange={onChange}
      onOptionClick={(option) => choose(Number(option.id))}
    />
  );
}
