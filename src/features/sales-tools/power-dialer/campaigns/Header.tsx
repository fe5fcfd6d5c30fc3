/*
 * Draws the sticky header of the campaign list, with its heading and a search field. Typed text
 * reaches `onSearch` only after a debounce, so that not every keystroke starts a search.
 */
import { FormattedMessage, useIntl } from 'react-intl';
import { CAMPAIGN_SEARCH_DEBOUNCE_MS } from '#core/power-dialer/constants.ts';
import { useDebouncedCallback } from '#core/useDebouncedCallback.ts';
import { ConfigurationHeader } from '#ui/configurable-list/ConfigurationHeader.tsx';
import { Search } from '#ui/search/Search.tsx';
import styles from './Header.module.css';

/**
 * `onSearch` gets the text as typed, untrimmed, and an empty string once the field is cleared.
 */
export function Header({ onSearch }: { onSearch: (text: string) => void }) {
  const { formatMessage } = useIntl();
  const searchLater = useDebouncedCallback(onSearch, CAMPAIGN_SEARCH_DEBOUNCE_MS);
  // Serves as placeholder and as accessible name, since the placeholder disappears once something
  // is typed.
  const label = formatMessage({ id: 'Features.PowerDialer.Header.placeholder_search' });

  return (
    <ConfigurationHeader isSticky>
      <ConfigurationHeader.Left className={styles.left}>
        <ConfigurationHeader.Heading>
          <FormattedMessage id="SubHeader.Common.power_dialer" />
        </ConfigurationHeader.Heading>
        <Search
          variant="variant-02"
          fontSize="small"
          aria-label={label}
          placeholder={label}
          data-testid="power-dialer-header-search"
          className={styles.search}
          onChange={({ target }) => searchLater(target.value)}
        />
      </ConfigurationHeader.Left>
    </ConfigurationHeader>
  );
}
