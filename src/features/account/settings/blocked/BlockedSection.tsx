/*
 * Renders one section of blocked entries according to the status of the request that loads them.
 * The entries, the status and the unblocking flag belong to the parent; this component keeps only
 * the page position and the id of the row pressed last. A press goes from the row through unblock
 * to the parent's onUnblock. A status other than loading, failed or succeeded leaves just the
 * title on the screen.
 */
import { useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { AvatarCommon } from '#components/avatar/AvatarCommon.tsx';
import { AvatarSize } from '#components/avatar/AvatarSize.ts';
import { Illustration } from '#components/illustrations/Illustration.tsx';
import { LoadingSkeleton } from '#components/loading-skeleton/LoadingSkeleton.tsx';
import { PageSettingsRetryWarning } from '#components/page-settings/PageSettingsRetryWarning.tsx';
import { PaginationControls } from '#components/pagination/PaginationControls.tsx';
import { usePagination } from '#components/pagination/usePagination.ts';
import type { MessageId } from '#core/intl.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { Button } from '#ui/button/Button.tsx';
import { classNames } from '#ui/classNames.ts';
import { SettingsSection } from '../SettingsSection.tsx';
import styles from './BlockedSection.module.css';

type BlockedEntry = { id: string; name: string };

type Props = {
  anchor: string;
  titleId: MessageId;
  /**
   * The message for a list that has loaded without entries; a failed request shows a different
   * text, so the two cases are not confused.
   */
  emptyId: MessageId;
  /** The status of the request that loads the entries. */
  status: RequestStatus;
  entries: BlockedEntry[];
  /**
   * One flag for the whole list: while it is true, the buttons of all visible rows are disabled.
   */
  isUnblocking: boolean;
  onRetry: () => void;
  onUnblock: (id: string) => void;
};

/** A list of who is blocked, five at a time. */
export function BlockedSection({ anchor, titleId, emptyId, status, entries, isUnblocking, onRetry, onUnblock }: Props) {
  // The ceiling is the index of the last visible entry, while slice excludes its end, hence the +
  // 1 below. On the second page the range 5 to 9 becomes slice(5, 10), which gives five entries.
  const pagination = usePagination({ totalItemCount: entries.length });
  // Not cleared when the request ends, so it means something only together with isUnblocking: the
  // row shows its loading state when both match.
  const [pressedId, setPressedId] = useState<string>();
  const isLoaded = status === RequestStatus.SUCCEEDED;
  const unblock = (id: string) => {
    // Stored before the parent is called, so that the right row is known once isUnblocking turns
    // true.
    setPressedId(id);
    onUnblock(id);
  };

  return (
    <SettingsSection anchor={anchor} title={<FormattedMessage id={titleId} />}>
      {status === RequestStatus.LOADING && <LoadingSkeleton className={styles.skeleton} />}
      {status === RequestStatus.FAILED && (
        <>
          <PageSettingsRetryWarning onClickRetry={onRetry} />
          <p className={styles.empty}>
            <FormattedMessage id="Settings.DataError.no_data_label" />
          </p>
        </>
      )}
      {isLoaded && entries.length === 0 && (
        <div className={styles.empty}>
          <Illustration name="BLOCKING_EMPTY" />
          <FormattedMessage id={emptyId} />
        </div>
      )}
      {isLoaded && entries.length > 0 && (
        <>
          <ul className={classNames(styles.rows, pagination.hasMoreThanOnePage && styles.fullPage)}>
            {entries.slice(pagination.currentRangeFloor, pagination.currentRangeCeiling + 1).map(({ id, name }) => (
              <BlockedRow
                key={id}
                name={name}
                isDisabled={isUnblocking}
                isLoading={isUnblocking && id === pressedId}
                onUnblock={() => unblock(id)}
              />
            ))}
          </ul>
          <PaginationControls {...pagination} className={styles.pager} />
        </>
      )}
    </SettingsSection>
  );
}

type RowProps = { name: string; isDisabled: boolean; isLoading: boolean; onUnblock: () => void };

function BlockedRow({ name, isDisabled, isLoading, onUnblock }: RowProps) {
  // Used twice: as the visible text, and followed by the name as the accessible label. With the
  // label "Unblock" and the name "Front desk", a screen reader gets "Unblock Front desk" and can
  // tell the rows apart.
  const label = useIntl().formatMessage({ id: 'Settings.Blocked.unblock' });
  return (
    <li className={styles.row}>
      <AvatarCommon size={AvatarSize.SMALL} />
      <span className={styles.name}>{name}</span>
      <Button
        variant="outline"
        size="small"
        aria-label={`${label} ${name}`}
        disabled={isDisabled}
        loading={isLoading}
        onClick={onUnblock}
      >
        {label}
      </Button>
    </li>
  );
}
