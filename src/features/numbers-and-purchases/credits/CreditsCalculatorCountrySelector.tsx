import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { CountryFlag } from '#components/countries/CountryFlag.tsx';
import listStyles from '#components/countries/CountrySelect.module.css';
import type { Category } from '#core/categories/types.ts';
import { formatPhoneNumberByCountry } from '#core/phone/phoneNumbers.ts';
import type { Country } from '#core/user/types.ts';
import { classNames } from '#ui/classNames.ts';
import { Search } from '#ui/search/Search.tsx';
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
  isLoading: boolean;
};

export function CreditsCalculatorCountrySelector(props: Props) {
  const { title, description, countryList, categories = [], selectedId, onSelect, isLoading } = props;
  const { formatMessage } = useIntl();
  const searchField = useRef<HTMLInputElement>(null);
  const [search, setSearch] = useState('');
  const foundCategories = filterCategoriesBySearch(categories, search);
  const foundCountries = filterCountries(countryList, search);

  function onDropdownToggle(isOpen: boolean) {
    setSearch('');
    if (isOpen) searchField.current?.focus({ preventScroll: true });
  }

  return (
    <div>
      <h3 className={styles.heading}>
        {title} <span className={styles.description}>{description}</span>
      </h3>
      <Select
        selected={selectedId}
        onChange={onSelect}
        isDisabled={isLoading}
        usePortal
        strategy="fixed"
        onDropdownToggle={onDropdownToggle}
        triggerElementProps={{ 'aria-label': title }}
        dropdownElementProps={{
          className: classNames(listStyles.dropdown, styles.dropdown),
          style: { maxHeight: 310 },
        }}
      >
        <div className={listStyles.search}>
          <Search
            ref={searchField}
            variant="variant-02"
            fontSize="small"
            placeholder={formatMessage({ id: 'Components.CountrySelect.search' })}
            value={search}
            onChange={(event) => setSearch(event.target.value)}
          />
        </div>
        {foundCategories.map(({ id, name, virtualPhoneNumber: { number, countryIsoCode } }) => (
          <Select.Item key={id} id={id} icon={<CountryFlag code={countryIsoCode} />}>
            {name}{' '}
            <span className={styles.phoneNumber}>
              {formatPhoneNumberByCountry({ phoneNumber: number, countryCode: countryIsoCode })}
            </span>
          </Select.Item>
        ))}
        {foundCategories.length > 0 && foundCountries.length > 0 && (
          <div aria-hidden="true" className={styles.separator} />
        )}
        {foundCountries.map(({ code, name, phoneCode }) => (
          <Select.Item key={code} id={code} icon={<CountryFlag code={code} />}>
            {`(+${phoneCode}) ${name}`}
          </Select.Item>
        ))}
      </Select>
    </div>
  );
}
