/*
 * Renders a titled, searchable dropdown that offers the user's numbers, if given, and then
 * countries. Both kinds share one list and one `onSelect`, so the caller receives a bare id and
 * must tell a number from a country code itself. The search text reaches `renderOptions`, which
 * filters each kind separately and builds the items.
 */
import { CountryFlag } from '#components/countries/CountryFlag.tsx';
import { SearchableSelect } from '#components/countries/SearchableSelect.tsx';
import type { Category } from '#core/categories/types.ts';
import { formatPhoneNumberByCountry } from '#core/phone/phoneNumbers.ts';
import type { Country } from '#core/user/types.ts';
import { Select } from '#ui/select/Select.tsx';
import styles from './CreditsCalculatorCountrySelector.module.css';
import { filterCategoriesBySearch, filterCountries } from './calculatorChoices.ts';

type Props = {
  title: string;
  description: string;
  countryList: Country[];
  /** The user's numbers, offered before the countries. */
  categories?: Category[];
  /** A country code or the id of a number. */
  selectedId: string;
  onSelect: (id: string) => void;
  /**
   * Locks the dropdown while the caller is loading, so no second choice can be made until then.
   */
  isLoading: boolean;
};

export function CreditsCalculatorCountrySelector(props: Props) {
  // Without numbers, the empty default leaves a list of countries alone and spares `renderOptions`
  // a special case.
  const { title, description, countryList, categories = [], selectedId, onSelect, isLoading } = props;

  // Called by the select with the current search text; it returns the whole content of the list.
  function renderOptions(search: string) {
    const numbers = filterCategoriesBySearch(categories, search).map(renderNumber);
    const countries = filterCountries(countryList, search).map(renderCountry);
    // A separator makes sense only between two groups. If a search finds two numbers and no
    // country, this is false, and React renders nothing in its place.
    const hasBoth = numbers.length > 0 && countries.length > 0;
    return [numbers, hasBoth && <div key="separator" aria-hidden="true" className={styles.separator} />, countries];
  }

  return (
    <div>
      <h3 className={styles.heading}>
        {title} <span className={styles.description}>{description}</span>
      </h3>
      <SearchableSelect
        label={title}
        selected={selectedId}
        onChange={onSelect}
        isDisabled={isLoading}
        listClassName={styles.dropdown}
        renderOptions={renderOptions}
      />
    </div>
  );
}

/**
 * The item's id is the category id, not the phone number, and it comes back through `onSelect` in
 * that form. The number is formatted for its own country, whichever country the user is in.
 */
const renderNumber = ({ id, name, virtualPhoneNumber: { number, countryIsoCode } }: Category) => (
  <Select.Item key={id} id={id} icon={<CountryFlag code={countryIsoCode} />}>
    {name}{' '}
    <span className={styles.phoneNumber}>
      {formatPhoneNumberByCountry({ phoneNumber: number, countryCode: countryIsoCode })}
    </span>
  </Select.Item>
);

/**
 * The plus sign is added here, so `phoneCode` is expected without one: 44 gives `(+44)` before the
 * country's name.
 */
const renderCountry = ({ code, name, phoneCode }: Country) => (
  <Select.Item key={code} id={code} icon={<CountryFlag code={code} />}>
    {`(+${phoneCode}) ${name}`}
  </Select.Item>
);
