import { type KeyboardEvent, type Ref, useRef } from 'react';
import { useIntl } from 'react-intl';
import type { Country } from '#core/user/types.ts';
import { useMenuKeyboardNavigation } from '#ui/menu/useMenuKeyboardNavigation.ts';
import { usePopoverContext } from '#ui/popover/PopoverContext.ts';
import { useSearchAnnouncement } from '../search-results/useSearchAnnouncement.ts';
import styles from './CountryMenu.module.css';
import { DropdownCountryOption } from './DropdownCountryOption.tsx';
import { InputSearchCountry } from './InputSearchCountry.tsx';
import { useCountryFilter } from './useCountryFilter.ts';

type Props = {
  countryList: Country[];
  onCountryChange: (countryCode: string) => void;
  searchRef: Ref<HTMLInputElement>;
};

/** What stands in the open country menu. */
export function CountryMenu({ countryList, onCountryChange, searchRef }: Props) {
  const { formatMessage } = useIntl();
  const { togglePopover } = usePopoverContext();
  const { filteredCountryList, currentQuery, setCurrentQuery } = useCountryFilter({ countryList });
  useSearchAnnouncement({ searchText: currentQuery, count: filteredCountryList.length });
  const rows = useRef<(HTMLElement | null)[]>([]);
  useMenuKeyboardNavigation({ items: rows.current, toggleMenu: togglePopover, triggerElem: null, isMenuOpen: true });

  const choose = (countryCode: string) => {
    // The menu gives the focus back to its button first, so that the handler can move it elsewhere.
    togglePopover();
    onCountryChange(countryCode);
  };

  const chooseOnlyMatch = ({ key }: KeyboardEvent) => {
    const [country, ...others] = filteredCountryList;
    if (key === 'Enter' && country && others.length === 0) choose(country.code);
  };

  return (
    <div className={styles.menu}>
      <InputSearchCountry ref={searchRef} onChange={setCurrentQuery} onKeyDown={chooseOnlyMatch} />
      <div role="listbox" aria-label={formatMessage({ id: 'Components.CountrySelect.label' })} className={styles.list}>
        {filteredCountryList.map((country, index) => (
          <button
            key={country.code}
            ref={(row) => {
              rows.current[index] = row;
            }}
            type="button"
            role="option"
            aria-selected={false}
            tabIndex={-1}
            className={styles.row}
            onClick={() => choose(country.code)}
          >
            <DropdownCountryOption country={country} />
          </button>
        ))}
      </div>
    </div>
  );
}
