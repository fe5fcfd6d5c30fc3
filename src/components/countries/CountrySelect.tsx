import { memo } from 'react';
import { useIntl } from 'react-intl';
import { useLanguage } from '#core/intl.ts';
import { Select } from '#ui/select/Select.tsx';
import { CountryFlag } from './CountryFlag.tsx';
import { countryNames } from './countryNames.ts';
import { findCountries, getCallingCodeLabel } from './countryRows.ts';
import { LazyCountryFlag } from './LazyCountryFlag.tsx';
import { SearchableSelect } from './SearchableSelect.tsx';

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

/** Each row carries a flag, so the select renders again only when its properties change. */
export const CountrySelect = memo(function CountrySelect({
  countries,
  countryCode,
  onChange,
  isDisabled,
  withCallingCode = false,
  lazyLoadFlags = false,
}: Props) {
  const { formatMessage } = useIntl();
  const names = countryNames[useLanguage()];

  const renderOptions = (search: string) =>
    findCountries(countries, names, search).map((code) => (
      <Select.Item
        key={code}
        id={code}
        icon={lazyLoadFlags && code !== countryCode ? <LazyCountryFlag code={code} /> : <CountryFlag code={code} />}
      >
        {withCallingCode ? getCallingCodeLabel(code) : names[code]}
      </Select.Item>
    ));

  return (
    <SearchableSelect
      label={formatMessage({ id: 'Components.CountrySelect.label' })}
      selected={countryCode}
      onChange={onChange}
      isDisabled={isDisabled}
      renderOptions={renderOptions}
    />
  );
});
