import { FormattedMessage } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import type { MessageId } from '#core/intl.ts';
import { MenuItem } from '#ui/menu/MenuItem.tsx';

type Props = {
  labelId: MessageId;
  iconName: IconName;
  propTestId: string;
  onClick: () => void;
  opensDialog?: boolean;
  /** A disabled item keeps the focus. */
  isDisabled?: boolean;
};

export const InfoTopBarActionsDropdownItem = ({
  labelId,
  iconName,
  propTestId,
  onClick,
  opensDialog,
  isDisabled,
}: Props) => (
  <MenuItem
    role="menuitem"
    aria-haspopup={opensDialog ? 'dialog' : undefined}
    aria-disabled={isDisabled}
    tabIndex={-1}
    size="small"
    colorScheme={iconName === IconName.DELETE ? 'destructive' : 'default'}
    icon={<IconCommon name={iconName} size={IconSize.TINY} />}
    testId={propTestId}
    // The dropdown stays open, so the second click of a double click would undo the first.
    onClick={({ detail }) => !isDisabled && detail < 2 && onClick()}
  >
    <FormattedMessage id={labelId} />
  </MenuItem>
);
