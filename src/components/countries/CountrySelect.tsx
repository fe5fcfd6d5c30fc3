import { memo, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { LANGUAGES } from '#core/constants/limits.ts';
import { Search } from '#ui/search/Search.tsx';
import { Select } from '#ui/select/Select.tsx';
import { CountryFlag } from './CountryFlag.tsx';
import styles from './CountrySelect.module.css';
import { countryNames } from './countryNames.ts';
import { findCountries, getCallingCodeLabel } from './countryRows.ts';
import { LazyCountryFlag } from './LazyCountryFlag.tsx';

type Props = {
  /** ISO codes of the countries on offer. */
  countries: string[];
  countryCode?: string;
  onChange: (countryCode: string) => void;
  isDisabled?: boolean;
  /** Rows read "+(33) FR" in place of "France". */
  withCallingCode?: boolean;
  /** Loads only the flags that are scrolled into view. */
  lazyLoadFlags?: boolean;
};

/** Each row carries a flag, so it is drawn again only when something has changed for it. */
export const CountrySelect = memo(function CountrySelect({
  countries,
  countryCode,
  onChange,
  isDisabled,
  withCallingCode = false,
  lazyLoadFlags = false,
}: Props) {
  const { locale, formatMessage } = useIntl();
  const names = countryNames[locale === 'fr' ? LANGUAGES.FR : LANGUAGES.EN];
  const searchField = useRef<HTMLInputElement>(null);
  const [searched, setSearched] = useState('');

  const onDropdownToggle = (isOpen: boolean) => {
    setSearched('');
    if (isOpen) searchField.current?.focus({ preventScroll: true });
  };

  return (
    <Select
      selected={countryCode}
      onChange={onChange}
      isDisabled={isDisabled}
      usePortal
      strategy="fixed"
      onDropdownToggle={onDropdownToggle}
      triggerElementProps={{ 'aria-label': formatMessage({ id: 'Components.CountrySelect.label' }) }}
      dropdownElementProps={{ className: styles.dropdown, style: { maxHeight: 310 } }}
    >
      <div className={styles.search}>
        <Search
          ref={searchField}
          variant="variant-02"
          fontSize="small"
          placeholder={formatMessage({ id: 'Components.CountrySelect.search' })}
          value={searched}
          onChange={(event) => setSearched(event.target.value)}
        />
      </div>
      {findCountries(countries, names, searched).map((code) => (
        <Select.Item
          key={code}
          id={code}
          icon={lazyLoadFlags && code !== countryCode ? <LazyCountryFlag code={code} /> : <CountryFlag code={code} />}
        >
          {withCallingCode ? getCallingCodeLabel(code) : names[code]}
        </Select.Item>
      ))}
    </Select>
  );
});
