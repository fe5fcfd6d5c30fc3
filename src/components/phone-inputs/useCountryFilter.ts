import { useState } from 'react';
import type { Country } from '#core/user/types.ts';
import { filterCountries } from './filterCountries.ts';

export function useCountryFilter({ countryList = [], query = '' }: { countryList?: Country[]; query?: string }) {
  const [currentQuery, setCurrentQuery] = useState(query);
  return { filteredCountryList: filterCountries(countryList, currentQuery), currentQuery, setCurrentQuery };
}
