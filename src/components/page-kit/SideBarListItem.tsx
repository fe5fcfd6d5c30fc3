import type { ComponentProps, ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { selectIsNumberBlocked } from '#core/contacts/privacy/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { AvatarCommon } from '../avatar/AvatarCommon.tsx';
import { SearchHighlightedText } from './SearchHighlightedText.tsx';
import styles from './SideBarListItem.module.css';
import { SideBarListItemType } from './SideBarListItemType.ts';

type Props = {
  searchTerm: string;
  /** The other party's number, as it is stored. */
  phoneNumber: string;
  avatarProps?: ComponentProps<typeof AvatarCommon>;
  /** Something in it is new to the user. */
  hasNotification?: boolean;
  isActive?: boolean;
  time?: string;
  title?: string;
  type?: SideBarListItemType;
  onClick?: () => void;
  /** The second line: texts and icons, nothing that can be pressed by itself. */
  children?: ReactNode;
};

/** A call, a conversation or a voicemail in the `VirtualList` on the left, which gives it the focus. */
export function SideBarListItem({
  searchTerm,
  phoneNumber,
  avatarProps = {},
  hasNotification = false,
  isActive = false,
  time = '',
  title = '',
  type,
  onClick,
  children,
}: Props) {
  const { formatMessage } = useIntl();
  const isNumberBlocked = useAppSelector(selectIsNumberBlocked(phoneNumber));
  return (
    <button
      type="button"
      tabIndex={-1}
      className={styles.item}
      aria-current={isActive}
      data-missed={type === SideBarListItemType.CALLS_MISSED}
      data-new={hasNotification}
      onClick={onClick}
    >
      <AvatarCommon {...avatarProps} hasBlockedIcon={isNumberBlocked || avatarProps.hasBlockedIcon} />
      <span className={styles.content}>
        <span className={styles.line}>
          <span className={styles.title}>
            <SearchHighlightedText text={title} searchTerm={searchTerm} canPartiallyHighlight />
          </span>
          <span className={styles.time}>{time}</span>
        </span>
        <span className={styles.line}>
          <span className={styles.body}>{children}</span>
          {hasNotification && (
            <span
              className={styles.dot}
              role="img"
              aria-label={formatMessage({ id: 'Components.SideBarListItem.new' })}
            />
          )}
        </span>
      </span>
    </button>
  );
}
