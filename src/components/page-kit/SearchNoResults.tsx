import { useIntl } from 'react-intl';
import { classNames } from '#ui/classNames.ts';
import { Heading } from '#ui/typography/Heading.tsx';
import styles from './SearchNoResults.module.css';
import { SearchNoResultsIllustration } from './SearchNoResultsIllustration.tsx';
import { SearchNoResultsType } from './SearchNoResultsType.ts';

type Props = {
  /** The kind of list, which picks the text for a list that its filter has emptied. */
  type?: SearchNoResultsType;
  searchString: string;
  className?: string;
};

/** Stands in place of a list that the search or the filter has emptied. */
export function SearchNoResults({ type = SearchNoResultsType.SEARCH, searchString, className }: Props) {
  const { formatMessage } = useIntl();
  return (
    <div className={classNames(styles.box, className)}>
      <SearchNoResultsIllustration
        type={searchString ? SearchNoResultsType.SEARCH : type}
        className={styles.illustration}
      />
      {searchString && (
        <>
          <Heading type="h4" weight="bold" className={styles.title}>
            {formatMessage({ id: 'Search.title_no_results' }, { searchString })}
          </Heading>
          <p className={styles.description}>{formatMessage({ id: 'Search.description_no_results' })}</p>
        </>
      )}
      {!searchString && type !== SearchNoResultsType.SEARCH && (
        <p className={styles.description}>{formatMessage({ id: `Search.${type}_filter_no_results` })}</p>
      )}
    </div>
  );
}
