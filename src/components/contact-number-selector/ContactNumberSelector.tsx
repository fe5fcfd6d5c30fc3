import { useEffect, useEffectEvent, useId, useState } from 'react';
import { useIntl } from 'react-intl';
import { selectDisplayCategoryById } from '#core/categories/selectors.ts';
import { parsePhoneNumber } from '#core/phone/phoneNumbers.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { selectUserCountryIsoCode } from '#core/user/selectors.ts';
import { classNames } from '#ui/classNames.ts';
import { Search } from '#ui/search/Search.tsx';
import { useSearchAnnouncement } from '../search-results/useSearchAnnouncement.ts';
import styles from './ContactNumberSelector.module.css';
import { formatPhoneNumberCards } from './formatPhoneNumberCards.ts';
import { PhoneNumberCard } from './PhoneNumberCard.tsx';
import { useSuggestedContacts } from './useSuggestedContacts.ts';

type Props = {
  /** Receives the number as it is shown, or nothing. */
  onPoneNumberSelect: (phoneNumber?: string) => void;
  selectedPhoneNumber?: string;
  /** The user's number that gives a new number its colour. */
  categoryId?: string;
  error?: string;
  onErrorReset?: () => void;
  className?: string;
};

/** Chooses a number: of a contact last spoken to, of any contact, or a new one. */
export function ContactNumberSelector({
  onPoneNumberSelect,
  selectedPhoneNumber,
  categoryId = '',
  error,
  onErrorReset,
  className,
}: Props) {
  const { formatMessage } = useIntl();
  const listName = useId();
  const countryCode = useAppSelector(selectUserCountryIsoCode);
  const category = useAppSelector(selectDisplayCategoryById(categoryId));
  // When the list is shown again, it starts with the chosen number, so that the user sees who will be called.
  const [searchText, setSearchText] = useState(selectedPhoneNumber ?? '');
  const { options, hasMore, onScroll } = useSuggestedContacts(searchText);
  const cards = formatPhoneNumberCards({ cards: options, countryCode });

  const typedNumber = parsePhoneNumber(searchText, countryCode);
  const newNumber = cards.length === 0 && typedNumber?.isPossible() ? typedNumber.formatInternational() : undefined;
  const newCard = newNumber && {
    avatarProps: { fullName: newNumber, backgroundColor: category?.color },
    contactFullName: '',
    phoneNumber: newNumber,
  };
  const shownCards = newCard ? [newCard] : cards;
  useSearchAnnouncement({ searchText, count: shownCards.length, hasMore });

  const startAnew = useEffectEvent(() => {
    setSearchText('');
    onPoneNumberSelect(undefined);
  });
  useEffect(() => {
    if (error) startAnew();
  }, [error]);

  const getHeading = () => {
    if (newCard) return formatMessage({ id: 'Components.ContactNumberSelector.heading_new_number' });
    if (searchText || cards.length === 0) return '';
    return formatMessage({ id: 'Components.ContactNumberSelector.heading_recent_contacts' });
  };
  const heading = getHeading();
  const searchLabel = formatMessage({ id: 'Components.ContactNumberSelector.search_placeholder' });

  return (
    <div className={classNames(styles.selector, className)}>
      <Search
        variant="variant-02"
        fontSize="small"
        placeholder={searchLabel}
        aria-label={searchLabel}
        value={searchText}
        onChange={({ currentTarget }) => {
          setSearchText(currentTarget.value);
          onErrorReset?.();
          onPoneNumberSelect(undefined);
        }}
      />
      {error && (
        <p role="alert" className={styles.error}>
          {error}
        </p>
      )}
      {!error && heading && <p className={styles.heading}>{heading}</p>}
      {!error && (shownCards.length > 0 || !searchText) && (
        <div role="radiogroup" aria-label={heading || searchLabel} className={styles.list} onScroll={onScroll}>
          {shownCards.map((card, position) => (
            <PhoneNumberCard
              // biome-ignore lint/suspicious/noArrayIndexKey: a contact can hold the same number twice.
              key={position}
              {...card}
              name={listName}
              isSelected={card.phoneNumber === selectedPhoneNumber}
              onSelect={onPoneNumberSelect}
            />
          ))}
        </div>
      )}
      {!error && searchText && shownCards.length === 0 && (
        <p>{formatMessage({ id: 'Components.ContactNumberSelector.no_results' })}</p>
      )}
    </div>
  );
}
