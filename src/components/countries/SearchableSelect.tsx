import { type ReactNode, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { classNames } from '#ui/classNames.ts';
import { Search } from '#ui/search/Search.tsx';
import { Select, type SelectProps } from '#ui/select/Select.tsx';
import { useSearchAnnouncement } from '../search-results/useSearchAnnouncement.ts';
import styles from './SearchableSelect.module.css';

type Props = Pick<SelectProps, 'selected' | 'onChange' | 'isDisabled'> & {
  label: string;
  listClassName?: string;
  /** Gives the options, each a `Select.Item`, that match the searched text. */
  renderOptions: (search: string) => ReactNode[];
};

/** A select of countries with a search field at the top of its list. The field is empty each time the list opens. */
export function SearchableSelect({ label, listClassName, renderOptions, ...selectProps }: Props) {
  const { formatMessage } = useIntl();
  const searchField = useRef<HTMLInputElement>(null);
  const [search, setSearch] = useState('');
  const options = renderOptions(search);
  useSearchAnnouncement({ searchText: search, count: options.length });

  function onDropdownToggle(isOpen: boolean) {
    setSearch('');
    if (isOpen) searchField.current?.focus({ preventScroll: true });
  }

  return (
    <Select
      {...selectProps}
      usePortal
      strategy="fixed"
      onDropdownToggle={onDropdownToggle}
      triggerElementProps={{ 'aria-label': label }}
      dropdownElementProps={{ className: classNames(styles.dropdown, listClassName), style: { maxHeight: 310 } }}
    >
      <div className={styles.search}>
        <Search
          ref={searchField}
          variant="variant-02"
          fontSize="small"
          placeholder={formatMessage({ id: 'Components.CountrySelect.search' })}
          value={search}
          onChange={(event) => setSearch(event.target.value)}
        />
      </div>
      {options}
    </Select>
  );
}
