import { useIntl } from 'react-intl';
import { testIdProps, testIds } from '#core/testIds.ts';
import { IconButton } from '#ui/button/IconButton.tsx';
import { classNames } from '#ui/classNames.ts';
import { glyphs } from '../icon/glyphs.ts';
import styles from './PaginationControls.module.css';
import type { usePagination } from './usePagination.ts';

type Pagination = Pick<
  ReturnType<typeof usePagination>,
  | 'currentRangeFloor'
  | 'currentRangeCeiling'
  | 'hasPreviousPage'
  | 'hasNextPage'
  | 'totalItemCount'
  | 'goToNextPage'
  | 'goToPreviousPage'
>;
type Props = Pagination & {
  className?: string;
  propTestId?: string;
  propTestIds?: { info?: string; buttonPrevious?: string; buttonNext?: string };
};

const DEFAULT_TEST_IDS = {
  info: testIds.paginationInfo,
  buttonPrevious: testIds.paginationButtonPrevious,
  buttonNext: testIds.paginationButtonNext,
};

/** Takes what `usePagination` gives. */
export function PaginationControls({
  currentRangeFloor,
  currentRangeCeiling,
  hasPreviousPage,
  hasNextPage,
  totalItemCount,
  goToNextPage,
  goToPreviousPage,
  className,
  propTestId = testIds.paginationControls,
  propTestIds = DEFAULT_TEST_IDS,
}: Props) {
  const { formatMessage } = useIntl();
  const currentRange = `${currentRangeFloor + 1}-${currentRangeCeiling + 1}`;
  return (
    <div {...testIdProps(propTestId)} className={classNames(styles.controls, className)}>
      <IconButton
        data-testid={propTestIds.buttonPrevious}
        size="small"
        colorScheme="black"
        aria-label={formatMessage({ id: 'Pagination.previous_page' })}
        disabled={!hasPreviousPage}
        onClick={goToPreviousPage}
      >
        <glyphs.CHEVRON_LEFT />
      </IconButton>
      <span {...testIdProps(propTestIds.info)} className={styles.info}>
        {formatMessage({ id: 'Pagination.info' }, { currentRange, totalItemCount })}
      </span>
      <IconButton
        data-testid={propTestIds.buttonNext}
        size="small"
        colorScheme="black"
        aria-label={formatMessage({ id: 'Pagination.next_page' })}
        disabled={!hasNextPage}
        onClick={goToNextPage}
      >
        <glyphs.CHEVRON_RIGHT />
      </IconButton>
    </div>
  );
}
